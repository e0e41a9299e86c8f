import { showModal } from '@/platform/feedback'
import { provinceTime } from '@/core/utils/date'

const minute = 60_000
const day = 86_400_000

/** Whether the night can still be booked, by default until its morning; a time that begins with 0 is one of the next day. */
export function isInTime(latest = '06:00', checkIn: string, now = Date.now()): boolean {
  const deadline = provinceTime(`${checkIn} ${latest}`) + (latest.startsWith('0') ? day : 0)
  return now < deadline + minute
}

/** The same, and says so where it is too late. */
export function askInTime(latest: string | undefined, checkIn: string): boolean {
  const inTime = isInTime(latest, checkIn)
  if (!inTime) void showModal({ title: '温馨提示', content: '已超过该房型当晚最晚预订时间，试试下单其他房型吧~', showCancel: false, confirmText: '确 定' })
  return inTime
}
