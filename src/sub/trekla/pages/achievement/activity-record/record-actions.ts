import type { ActivityRecord } from '@/core/apis/trekla/user'
import { UserActivityStatus } from '@/core/enums/trekla'
import { formatDurationHours } from '../../../formatters'

/** What the card of an attempt offers; without an act it only says how it ended. */
export interface RecordAction {
  text?: string
  act?: 'continue' | 'poster'
  plain?: boolean
}

const { inProgress, completed, timeoutUncompleted, ended, terminated, refunded } = UserActivityStatus

const actions: Readonly<Record<number, RecordAction | undefined>> = {
  [inProgress]: { text: '继续完成', act: 'continue' },
  [completed]: { text: '查看成就', act: 'poster', plain: true },
  [timeoutUncompleted]: { text: '超时未完成' },
  [ended]: { text: '活动已结束' },
  [terminated]: { text: '活动已终止' },
  [refunded]: { text: '已退款' },
}

export function actionOf({ hikingStatus, activityShelfStatus }: ActivityRecord): RecordAction {
  if (hikingStatus === inProgress && !activityShelfStatus) return { text: '活动已下架' }
  return actions[hikingStatus ?? -1] ?? {}
}

/** Only a hike that is under way or completed has used time. */
export function timeText({ hikingStatus, timeSpent }: ActivityRecord): string {
  const counts = hikingStatus === inProgress || hikingStatus === completed
  return `${hikingStatus === inProgress ? '已' : ''}用时${formatDurationHours(counts ? timeSpent : 0)}`
}
