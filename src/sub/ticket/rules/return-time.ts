import type { BuyTicketDescription } from '@/core/apis/ticket/product-record'
import { ReturnTimeFlag } from '@/core/enums/scenic-refund'

type ReturnTime = Pick<BuyTicketDescription, 'returnTimeFlag' | 'returnDays' | 'returnTime'>

/** Until when a ticket goes back, counted from the day of the visit. */
export function dayReturnRuleText({ returnDays, returnTime }: ReturnTime): string {
  const time = returnTime ? `${returnTime}前` : ''
  return returnDays ? `距离游玩日${returnDays}天${time}可退，游玩日当日不可退` : `游玩日当日${time}可退`
}

/** Until when a refundable ticket goes back; empty when its record doesn't say. */
export function returnTimeText(rules: ReturnTime): string {
  if (rules.returnTimeFlag === ReturnTimeFlag.day) return dayReturnRuleText(rules)
  if (rules.returnTimeFlag === ReturnTimeFlag.start) return '所选游玩日期及场次开始前可退'
  return rules.returnTimeFlag === ReturnTimeFlag.end ? '所选游玩日期及场次结束前可退' : ''
}
