import dayjs from 'dayjs'
import type { ActivityDetail } from '@/core/apis/trekla/activities'
import { HikingRouteKind, TreklaActivityStatus, UserActivityStatus } from '@/core/enums/trekla'
import type { ClockWindow } from './clock-window'

/** What the button of an activity says and does; without an act it is off. */
export interface MainButton {
  text: string
  act?: 'start' | 'continue' | 'results' | 'buy'
}

const start: MainButton = { text: '开始挑战', act: 'start' }
const again: MainButton = { text: '再次挑战', act: 'start' }
const results: MainButton = { text: '已完成，查看成绩', act: 'results' }
const over: MainButton = { text: '活动已结束' }

/** By how the user's last attempt went; `left` when he may try once more. */
const whileItRuns: Readonly<Record<number, ((left: boolean) => MainButton) | undefined>> = {
  [UserActivityStatus.inProgress]: () => ({ text: '继续完成', act: 'continue' }),
  [UserActivityStatus.timeoutUncompleted]: (left) => (left ? again : { text: '超时未完成' }),
  [UserActivityStatus.completed]: (left) => (left ? again : results),
}

const opening = ({ actualRange: [opens], dailyCanCheckIn }: ClockWindow): MainButton => ({
  text: `${dayjs(opens).format(dailyCanCheckIn ? 'HH:mm' : 'YYYY-MM-DD HH:mm')} 开始`,
})

export function mainButton(detail: ActivityDetail, window: ClockWindow): MainButton {
  const { activityStatus, hikingStatus = -1, partakeCount = 0, totalLimit } = detail
  switch (activityStatus) {
    case TreklaActivityStatus.notStart:
      return opening(window)
    case TreklaActivityStatus.inProgress:
      return whileItRuns[hikingStatus]?.(!totalLimit || partakeCount < totalLimit) ?? start
    case TreklaActivityStatus.ended:
      return hikingStatus === UserActivityStatus.completed ? results : over
    case TreklaActivityStatus.terminated:
      return { text: '活动已终止' }
    default:
      if (window.target < window.actualRange[0]) return opening(window)
      return window.target > window.activityRange[1] ? over : start
  }
}

/** The route of a custom activity comes first: for guests always, for others until they have begun. */
export const needsRoute = ({ activityFormat, activityStatus, hikingStatus, unlockFlag }: ActivityDetail, isSignedIn: boolean) =>
  activityFormat === HikingRouteKind.custom &&
  (!isSignedIn || (activityStatus === TreklaActivityStatus.inProgress && (hikingStatus === undefined || !unlockFlag)))

/** Nothing until the activity and its times are known. */
export function footerButton(detail: ActivityDetail | undefined, window: ClockWindow | undefined, isSignedIn: boolean): MainButton | undefined {
  if (!detail) return undefined
  if (detail.activityShelfStatus === false) return { text: '已下架' }
  if (needsRoute(detail, isSignedIn)) return { text: '购买解锁路线', act: 'buy' }
  return window && mainButton(detail, window)
}
