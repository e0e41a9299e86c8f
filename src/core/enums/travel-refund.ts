import type { Options } from './tables'

/** The side that asked for a refund. */
export const refundApplyPlatformOptions: Options = [
  { value: 5, label: '用户' },
  { value: 9, label: '商家' },
  { value: 10, label: '平台' },
]

/** Of a refund that waits or was refused. */
export const notReturned = 0
export const returned = 1

export const travelRefundStatusOptions: Options = [
  { value: notReturned, label: '未退款' },
  { value: returned, label: '已退款' },
  { value: 3, label: '退款中' },
  { value: 4, label: '退款中' },
]

/** The step after which no money comes. */
export const refusedRefundStep = 8

/** A step of a refund. */
export const travelRefundRecordStatusOptions: Options = [
  { value: 1, label: '退款成功' },
  { value: 3, label: '退款中' },
  { value: 4, label: '退款中' },
  { value: 5, label: '提交申请' },
  { value: 6, label: '等待审核' },
  { value: 7, label: '退款审核通过' },
  { value: refusedRefundStep, label: '退款审核驳回' },
  { value: 9, label: '商家发起退款' },
  { value: 10, label: '平台发起退款' },
]

const onItsWay = '支付渠道退款中，请注意查收！'

/** What is said under a step. */
export const travelRefundProgressTexts = (status: number | undefined, reason: string): string[] =>
  ({
    3: [`退款重试，${onItsWay}`],
    4: [onItsWay],
    5: [`${reason}，申请退款`],
    9: [`商家发起退款，${reason}`, onItsWay],
    10: [`平台发起退款，${reason}`, onItsWay],
  })[status ?? 0] ?? []
