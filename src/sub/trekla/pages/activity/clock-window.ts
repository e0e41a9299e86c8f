import dayjs, { type Dayjs } from 'dayjs'
import type { ActivityDetail } from '@/core/apis/trekla/activities'
import { provinceClock } from '@/core/utils/date'

/** When users may clock in: the hours of a day, within the time of the activity. */
export interface ClockWindow {
  target: string
  activityRange: [start: string, end: string]
  dailyRange: [start: string, end: string]
  /** The hours of the target's day that are left. */
  actualRange: [start: string, end: string]
  canCheckIn: boolean
  /** There are such hours on that day. */
  existInite: boolean
  /** The window opens on the target's own day. */
  dailyCanCheckIn: boolean
  /** For logs. */
  reason: string
}

type Instant = string | number | Date | Dayjs

const text = (time: Dayjs) => time.format('YYYY-MM-DD HH:mm:ss')
const later = (a: Dayjs, b: Dayjs) => (a.isAfter(b) ? a : b)
const earlier = (a: Dayjs, b: Dayjs) => (a.isBefore(b) ? a : b)

/** "08:00" or "08:00:30". */
const clockOf = (time: string, second: number) => {
  const [hour = 0, minute = 0, given = second] = time.split(':').map(Number)
  return { hour, minute, second: given }
}
const at = (day: Dayjs, { hour, minute, second }: ReturnType<typeof clockOf>) => day.startOf('day').hour(hour).minute(minute).second(second)

export function computeClockWindow(target: Instant, activityStart: Instant, activityEnd: Instant, dailyStart: string, dailyEnd: string): ClockWindow {
  const [now, from, to] = [dayjs(target), dayjs(activityStart), dayjs(activityEnd)]
  if (![now, from, to].every((time) => time.isValid())) throw new Error('日期格式无效')
  if (from.isAfter(to)) throw new Error('活动开始时间必须小于活动结束时间')
  const [opens, closes] = [clockOf(dailyStart, 0), clockOf(dailyEnd, 59)]
  if (opens.hour * 60 + opens.minute > closes.hour * 60 + closes.minute) throw new Error('打卡开始时间必须小于结束时间')

  const start = later(at(now, opens), from)
  const end = earlier(at(now, closes), to)
  const canCheckIn = !now.isBefore(start) && !now.isAfter(end)

  const reason = () => {
    if (canCheckIn) return '可以打卡'
    if (now.isBefore(from)) return '活动尚未开始'
    if (now.isBefore(start)) return '打卡尚未开始'
    return now.isAfter(to) ? '活动已结束' : '已过打卡时间'
  }
  return {
    target: text(now),
    activityRange: [text(from), text(to)],
    dailyRange: [dailyStart, dailyEnd],
    actualRange: [text(start), text(end)],
    canCheckIn,
    existInite: start.isBefore(end),
    dailyCanCheckIn: now.isSame(start, 'day'),
    reason: reason(),
  }
}

/** Nothing as long as the times of an activity make no sense. */
export function clockWindowOf(detail: ActivityDetail | undefined, now: Instant = provinceClock()): ClockWindow | undefined {
  if (!detail) return undefined
  const { startTime = '', endTime = '', clockStartTime, clockEndTime } = detail
  try {
    return computeClockWindow(now, startTime, endTime, clockStartTime || '00:00', clockEndTime || '23:59')
  } catch (error) {
    console.warn('no clock-in window', error)
    return undefined
  }
}
