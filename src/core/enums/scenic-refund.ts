import { makeEnum, type EnumValue } from './make-enum'
import type { Options } from './tables'

export const RefundType = makeEnum({ all: '1', part: '2' })
export type RefundType = EnumValue<typeof RefundType>

/** `reasonType` as text: for `Business` the user must type a reason. */
export const RefundReasonType = makeEnum({ Business: '0', Personal: '1' })
export type RefundReasonType = EnumValue<typeof RefundReasonType>

/** `reasonType` as number, of scenic and travel refunds. */
export const RefundReasonCode = makeEnum({ Other: 0, Canceled: 1, ModifyDate: 2, Price: 3, NoWay: 4 })
export type RefundReasonCode = EnumValue<typeof RefundReasonCode>

export const refundReasonOptions: Options = [
  { value: RefundReasonCode.Canceled, label: '行程取消' },
  { value: RefundReasonCode.ModifyDate, label: '更改出行日期' },
  { value: RefundReasonCode.Price, label: '价格原因' },
  { value: RefundReasonCode.NoWay, label: '不可抗力因素' },
  { value: RefundReasonCode.Other, label: '其他' },
]

/** The same on the scenic refund page, whose codes are texts. */
export const ticketRefundReasonOptions: Options<string> = /* @__PURE__ */ refundReasonOptions.map(({ value, label }) => ({
  value: String(value),
  label,
}))

/** How a refund came about, in its record. */
export const scenicRefundTypeOptions: Options = [
  { value: 0, label: '全部退款' },
  { value: 1, label: '部分退款' },
  { value: 2, label: '取消预约' },
  { value: 3, label: '整单退款' },
  { value: 4, label: '自定义退款' },
  { value: 5, label: '门票未检过期自动退款' },
  { value: 6, label: '第三方票务系统异常退款' },
]

export const RefundRecordStatus = makeEnum({ apply: 0, reject: 1, success: 2 })
export type RefundRecordStatus = EnumValue<typeof RefundRecordStatus>

/** `returnTimeFlag`: until when tickets go back, by days or by the start or end of the chosen session. */
export const ReturnTimeFlag = makeEnum({ day: 1, start: 2, end: 3 })
export type ReturnTimeFlag = EnumValue<typeof ReturnTimeFlag>

/** `refundFeeType`: none, one rate, or steps by date or session. */
export const RefundFeeType = makeEnum({ noFee: 0, unifiedCharging: 1, stepsDate: 2, stepsSession: 3 })
export type RefundFeeType = EnumValue<typeof RefundFeeType>

export const RefundFeeAction = makeEnum({ noFee: 0, yes: 1 })
export type RefundFeeAction = EnumValue<typeof RefundFeeAction>

/** `yesButZero`: a fee rule holds, but nothing is charged. */
export const RefundFeeFlag = makeEnum({ noFee: 0, yes: 1, yesButZero: 2 })
export type RefundFeeFlag = EnumValue<typeof RefundFeeFlag>

/** What the time of a fee rule counts from. */
export const RefundRuleTimeType = makeEnum({
  dayBefore: 1,
  dayAfter: 2,
  sessionBefore: 3,
  sessionAfter: 4,
  buyTime: 5,
})
export type RefundRuleTimeType = EnumValue<typeof RefundRuleTimeType>
