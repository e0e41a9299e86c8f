import { makeEnum } from './make-enum'
import { byCode } from './tables'

/** Whether the user can have a place in a session of a free visit. */
export const SessionStatus = makeEnum({ open: '1', over: '2', full: '3', booked: '4' })

export const sessionStatusTexts = byCode({
  [SessionStatus.open]: '可预约',
  [SessionStatus.over]: '已过期',
  [SessionStatus.full]: '已满员',
  [SessionStatus.booked]: '已预约',
})
