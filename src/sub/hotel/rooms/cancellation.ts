import dayjs from 'dayjs'
import type { PmsCancelRules } from '@/core/apis/hotel/pms'
import type { SupplierCancelRule } from '@/core/apis/hotel/supplier'
import { AllowCancel, AllowCancelAfter, DeductionScope } from '@/core/enums/hotel-room'
import { provinceTime } from '@/core/utils/date'

/** Whether a booking for these nights could still be taken back, in the words of the card, the form and its rules. */
export interface CancelTerms {
  isFinal: boolean
  text: string
}

const final: CancelTerms = { isFinal: true, text: '该订单不可被取消更改，若未入住费用将不予退还' }

export const cancelMark = ({ isFinal }: CancelTerms) => (isFinal ? '不可取消' : '可取消')

/** A supplier who names no time takes the room back until the evening of the first day. */
export function supplierTerms(rule: SupplierCancelRule = {}, checkIn: string, now = Date.now()): CancelTerms {
  const { cancelType, aheadCancelDate, aheadCancelHours = '' } = rule
  const until = aheadCancelDate && `${aheadCancelDate} ${aheadCancelHours}`.trim()
  if (cancelType === 0 || provinceTime(until || `${checkIn} 18:00`) < now) return final
  return { isFinal: false, text: until ? `${until}前可取消` : '入住日18:00前可以取消' }
}

const hoursInto = (day: string, hours: number) => provinceTime(day) + hours * 3_600_000

/** "入住日前1天18:00前可免费取消" */
function freeUntil({ dayBeforeCheckIn = 0, timeBeforeCheckIn = 0 }: PmsCancelRules) {
  return `入住日${dayBeforeCheckIn > 0 ? `前${dayBeforeCheckIn}天` : '当天'}${timeBeforeCheckIn}:00前可免费取消`
}

const penalty = ({ deductionScope, penaltyRatio = 0 }: PmsCancelRules) =>
  `扣除${deductionScope === DeductionScope.FirstNightRoomFee ? '首日房费' : '全部房费'}的${penaltyRatio}%`

/** Of a house that sells its rooms itself. */
export function ownTerms(rules: PmsCancelRules, checkIn: string, now = Date.now()): CancelTerms {
  const { isAllowCancel, dayBeforeCheckIn = 0, timeBeforeCheckIn = 0, isAllowCancelAfter, timeAfterCheckIn = Infinity } = rules
  if (isAllowCancel === AllowCancel.No) return final
  const lastFreeDay = dayjs(checkIn).subtract(dayBeforeCheckIn, 'day').format('YYYY-MM-DD')
  if (now <= hoursInto(lastFreeDay, timeBeforeCheckIn)) return { isFinal: false, text: freeUntil(rules) }
  if (isAllowCancelAfter === AllowCancelAfter.No || now > hoursInto(checkIn, timeAfterCheckIn)) return final
  return { isFinal: false, text: `已过免费取消时间，取消将${penalty(rules)}` }
}

/** What canceling costs, in full. */
export function cancelRuleTexts(rules: PmsCancelRules): string[] {
  if (rules.isAllowCancel === AllowCancel.No) return ['一经确认，不可取消修改']
  const { timeAfterCheckIn } = rules
  const free = `${freeUntil(rules)}，此后`
  if (rules.isAllowCancelAfter === AllowCancelAfter.No) return [`${free}不允许取消`]
  const end = timeAfterCheckIn === undefined ? [] : [`超过入住当天的${timeAfterCheckIn}:00将无法取消`]
  return [`${free}若取消${penalty(rules)}，作为违约金。`, ...end]
}
