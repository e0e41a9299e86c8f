import dayjs from 'dayjs'
import { showModal } from '@/platform/feedback'

/** Whether the night can still be booked; a time that begins with 0 is one of the next day. */
export function isInTime(latest: string | undefined, checkIn: string, now = new Date()): boolean {
  if (!latest) return true
  const deadline = dayjs(`${checkIn} ${latest}`).add(latest.startsWith('0') ? 1 : 0, 'day')
  return !deadline.isBefore(now, 'minute')
}

/** The same, and says so where it is too late. */
export function askInTime(latest: string | undefined, checkIn: string): boolean {
  const inTime = isInTime(latest, checkIn)
  if (!inTime) void showModal({ title: '温馨提示', content: '已超过该房型当晚最晚预订时间，试试下单其他房型吧~', showCancel: false, confirmText: '确 定' })
  return inTime
}
