/*
 * Words refunds for their list and their progress. For `TXFC` the state is told by the app's own
 * labels, for other types by the service's `statusName`, save for the step of applying;
 * `statusText` makes that choice, and `recordStatusText` and `progressSteps` build on it. Sums are
 * in fen, and a dash stands where there is none to tell.
 */
import type { ThirdRefundRecord, ThirdRefundStep } from '@/core/apis/hotel/orders'
import { HotelOrderType } from '@/core/enums/hotel'
import {
  HotelRefundInitiator,
  hotelRefundInitiatorLabels,
  hotelRefundInitiatorVerbs,
  HotelRefundRecordStatus as Status,
  hotelRefundStatusLabels,
} from '@/core/enums/hotel-after-sales'
import { formatSum } from '@/core/utils/format'

/** What refunds say of themselves; `type` is a `HotelOrderType`. */
const { TXFC, PMS_DINGDANLL } = HotelOrderType

export function initiatorText(type: number, { initiateRefundType = 0 }: ThirdRefundRecord): string {
  // The shared label for an operator is 系统, which stays for the other types.
  const isPlatform = type === TXFC && initiateRefundType === HotelRefundInitiator.OPERATOR
  return isPlatform ? '平台' : (hotelRefundInitiatorLabels[initiateRefundType] ?? '')
}

/** The state of a step, or of the record itself. */
export function statusText(type: number, { initiateRefundType = 0 }: ThirdRefundRecord, { status, statusName = '' }: ThirdRefundStep): string {
  const isApplied = status === Status.REFUND_APPLY
  // The label of an applied refund is just 退款, so the prefix makes it 平台发起退款. A missing status
  // gives an empty text.
  if (type === TXFC) return (isApplied ? '平台发起' : '') + (hotelRefundStatusLabels[status ?? ''] ?? '')
  if (!isApplied) return statusName
  // Put together from initiator and verb: 用户, 申请 and 退款 for a user.
  return `${hotelRefundInitiatorLabels[initiateRefundType] ?? ''}${hotelRefundInitiatorVerbs[initiateRefundType] ?? ''}退款`
}

/**
 * Unlike `statusText`, this keeps the service's word for an applied refund of the other types.
 */
export const recordStatusText = (type: number, record: ThirdRefundRecord) =>
  type === TXFC ? statusText(type, record, record) : (record.statusName ?? '')

export const orderNumberLabel = (type: number) => (type === PMS_DINGDANLL ? 'Varnelo订单号' : '订单编号')

/**
 * A sum of 0 is a sum and is formatted; only undefined gives the dash.
 */
const sumText = (fen?: number) => (fen === undefined ? ' - ' : formatSum(fen))

const failed: (number | undefined)[] = [Status.REFUND_REJECT, Status.REFUND_FAIL]
export const isRefundFailed = ({ status }: ThirdRefundRecord) => failed.includes(status)

/** Of a refund that was refused nothing comes back. */
export function amountRows(type: number, { initiateRefundType, status = 0, shouldRefundAmount, refundAmount }: ThirdRefundRecord) {
  const returned = sumText(status === Status.REFUND_REJECT ? undefined : refundAmount)
  // What is due and what came back are told apart only when the user himself asked on a
  // `PMS_DINGDANLL` order.
  if (type !== PMS_DINGDANLL || initiateRefundType !== HotelRefundInitiator.USER) return [{ label: '退款金额', text: returned }]
  // The comparison below relies on the numeric order of the states: at 0 the returned sum is still
  // a dash, at 10 it is shown.
  return [
    { label: '应退金额', text: sumText(shouldRefundAmount) },
    { label: '实退金额', text: status >= Status.REFUNDING ? returned : ' - ' },
  ]
}

/**
 * A status without an entry leaves its line undefined; `progressSteps` looks a missing status up
 * as -1 for the same result.
 */
const descriptions: Readonly<Record<number, ((step: ThirdRefundStep) => string | undefined) | undefined>> = {
  [Status.REFUNDING]: () => '正在处理退款，支付付渠道退款中，请注意查收！',
  [Status.REFUND_SUCCESS]: () => '退款成功',
  [Status.REFUND_FAIL]: ({ refuseDesc }) => refuseDesc,
  [Status.REFUND_REJECT]: ({ refuseDesc }) => refuseDesc,
  [Status.REFUND_APPLY]: ({ reason = '' }) => `${reason}。支付渠道退款中，请注意查收！`,
}

/** For `refund-progress`. */
export const progressSteps = (type: number, record: ThirdRefundRecord, steps: ThirdRefundStep[]) =>
  steps.map((step) => ({ title: statusText(type, record, step), lines: [descriptions[step.status ?? -1]?.(step)], time: step.operateTime }))
