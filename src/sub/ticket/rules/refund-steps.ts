import type { RefundFeeRuleRow } from '@/core/apis/ticket/product-record'
import { TicketFlag } from '@/core/enums/scenic'
import { RefundFeeType, RefundRuleTimeType } from '@/core/enums/scenic-refund'

/** What a refund costs, of a ticket or of an order. */
export interface RefundStepRules {
  /** Room above the block. */
  needTop?: boolean
  /** A `RefundFeeType`. */
  refundFeeType?: number
  /** The sentence for one fee, where the service has worded it. */
  feeRule?: string
  /** Per cent. */
  uniformFeeRate?: number
  /** Tickets bought on the day of the visit have rules of their own. */
  enableSameDayRules?: number
  refundFeeRuleDTOS?: RefundFeeRuleRow[]
}

export interface RefundTable {
  title?: string
  rows: RefundFeeRuleRow[]
}

/** One sentence where there is one fee for all. */
export const refundFeeSentence = ({ refundFeeType, feeRule, uniformFeeRate }: RefundStepRules): string =>
  refundFeeType === RefundFeeType.unifiedCharging ? feeRule || (uniformFeeRate === undefined ? '' : `退票统一收取订单实付金额的${uniformFeeRate}%手续费`) : ''

export function refundTables({ enableSameDayRules, refundFeeRuleDTOS = [] }: RefundStepRules): RefundTable[] {
  const isSameDay = ({ ruleTimeType }: RefundFeeRuleRow) => ruleTimeType === RefundRuleTimeType.buyTime
  const early = refundFeeRuleDTOS.filter((row) => !isSameDay(row))
  if (enableSameDayRules !== TicketFlag.yes) return [{ rows: early }]
  return [
    { title: '非游玩日当日购票', rows: early },
    { title: '游玩日当日购票', rows: refundFeeRuleDTOS.filter(isSameDay) },
  ]
}
