/*
 * Describes entertainment orders: the codes of their states, refunds and payments, and the texts
 * and tabs that go with them. A status has meaning only together with its order type, since 2 is
 * Canceled for an activity order but Agree for a refund. `enjoyOrderStatusText` therefore picks a
 * lookup by type first: activity and refund orders search their option lists, while venue orders
 * borrow the title of the tab that lists their status. The tab table thus serves both as filter
 * and as wording.
 */
import { ParkEntryStatus } from './order-status'
import { makeEnum, type EnumValue } from './make-enum'
import { byCode, type Options } from './tables'

/**
 * Movie has no row in `enjoyOrderTabs` or `statusTexts`, so `enjoyOrderStatusText(4, 19)` gives
 * back 19.
 */
export const EnjoyOrderType = makeEnum({ Activity: 1, Venue: 2, Refund: 3, Movie: 4 })
export type EnjoyOrderType = EnumValue<typeof EnjoyOrderType>

/** Of activity orders; not the codes of `OrderStatus`, though many look alike. */
export const EnjoyOrderStatus = makeEnum({
  ToBePay: 1,
  ToBeDrawn: 23,
  ToBeUsed: 19,
  Ended: 20,
  Expired: 22,
  Canceled: 2,
  Refunding: 7,
  ToBeRefund: 8,
  Refunded: 9,
  RefundFail: 10,
  ToBeEvaluate: 30,
})
export type EnjoyOrderStatus = EnumValue<typeof EnjoyOrderStatus>

/**
 * Refunding (7) and RefundFail (10) both read '退款中', so the label does not tell them apart;
 * compare the codes where the difference matters.
 */
export const enjoyOrderStatusOptions: Options = [
  { value: EnjoyOrderStatus.ToBePay, label: '待付款' },
  { value: EnjoyOrderStatus.ToBeDrawn, label: '待出票' },
  { value: EnjoyOrderStatus.ToBeUsed, label: '待使用' },
  { value: EnjoyOrderStatus.Ended, label: '已结束' },
  { value: EnjoyOrderStatus.Expired, label: '已过期' },
  { value: EnjoyOrderStatus.Canceled, label: '已取消' },
  { value: EnjoyOrderStatus.Refunding, label: '退款中' },
  { value: EnjoyOrderStatus.ToBeRefund, label: '待退款' },
  { value: EnjoyOrderStatus.Refunded, label: '已退款' },
  { value: EnjoyOrderStatus.RefundFail, label: '退款中' },
  { value: EnjoyOrderStatus.ToBeEvaluate, label: '待评价' },
]

/**
 * Apply is 0, a real state, so a missing status must be told by `undefined` and not by a falsy
 * test. PqmFail is presented just like Agree: same text, same badge, same tab.
 */
export const EnjoyRefundStatus = makeEnum({
  Apply: 0,
  Reject: 1,
  Agree: 2,
  Canceled: 3,
  Fail: 4,
  PqmFail: 5,
  Success: 6,
})
export type EnjoyRefundStatus = EnumValue<typeof EnjoyRefundStatus>

/** The badge names the look of the status tag. */
export const enjoyRefundStatusOptions: readonly {
  readonly value: EnjoyRefundStatus
  readonly label: string
  readonly badge: '' | 'warning' | 'danger' | 'primary' | 'success'
}[] = [
  { value: EnjoyRefundStatus.Apply, label: '待退款', badge: 'warning' },
  { value: EnjoyRefundStatus.Reject, label: '退款失败-商家拒绝', badge: 'danger' },
  { value: EnjoyRefundStatus.Agree, label: '退款中', badge: 'primary' },
  { value: EnjoyRefundStatus.Canceled, label: '已取消', badge: '' },
  { value: EnjoyRefundStatus.Fail, label: '退款失败-第三方退款失败', badge: 'primary' },
  { value: EnjoyRefundStatus.PqmFail, label: '退款中', badge: 'primary' },
  { value: EnjoyRefundStatus.Success, label: '已退款', badge: 'success' },
]

/**
 * The letter in front keeps keys apart across order types: 'a1', 'v1' and 'r1' are the second tabs
 * of three different lists. Titles can't serve as keys, because each list has its own '全部'.
 */
export const EnjoyOrderTab = makeEnum({
  ActivityAll: 'a0',
  ActivityToBePay: 'a1',
  ActivityToBeUse: 'a2',
  ActivityEnded: 'a3',
  ActivityExpired: 'a4',
  ActivityCanceled: 'a5',
  VenueAll: 'v0',
  VenueToBeUse: 'v1',
  VenueEnded: 'v2',
  VenueExpired: 'v3',
  VenueCanceled: 'v4',
  RefundAll: 'r0',
  RefundRefunding: 'r1',
  RefundRefunded: 'r2',
  RefundRejected: 'r3',
  RefundCanceled: 'r4',
  RefundRefundFail: 'r5',
})
export type EnjoyOrderTab = EnumValue<typeof EnjoyOrderTab>

/**
 * The states are plain numbers because they come from three enums: EnjoyOrderStatus,
 * ParkEntryStatus and EnjoyRefundStatus. Which one applies follows from the order type that the
 * list is stored under.
 */
export interface EnjoyOrderTabEntry {
  readonly key: EnjoyOrderTab
  /**
   * For venue orders this is also the status text of the order, so rewording a tab rewords the
   * orders in it.
   */
  readonly title: string
  /** The states that the tab lists; none means all. */
  readonly comboStatus: readonly number[]
}

/** The tabs of the order page by `EnjoyOrderType`. */
export const enjoyOrderTabs = byCode<readonly EnjoyOrderTabEntry[]>({
  [EnjoyOrderType.Activity]: [
    { key: EnjoyOrderTab.ActivityAll, title: '全部', comboStatus: [] },
    { key: EnjoyOrderTab.ActivityToBePay, title: '待付款', comboStatus: [EnjoyOrderStatus.ToBePay] },
    { key: EnjoyOrderTab.ActivityToBeUse, title: '待使用', comboStatus: [EnjoyOrderStatus.ToBeUsed] },
    { key: EnjoyOrderTab.ActivityEnded, title: '已结束', comboStatus: [EnjoyOrderStatus.Ended] },
    { key: EnjoyOrderTab.ActivityExpired, title: '已过期', comboStatus: [EnjoyOrderStatus.Expired] },
    { key: EnjoyOrderTab.ActivityCanceled, title: '已取消', comboStatus: [EnjoyOrderStatus.Canceled] },
  ],
  [EnjoyOrderType.Venue]: [
    { key: EnjoyOrderTab.VenueAll, title: '全部', comboStatus: [] },
    { key: EnjoyOrderTab.VenueToBeUse, title: '待使用', comboStatus: [ParkEntryStatus.waitToPark] },
    { key: EnjoyOrderTab.VenueEnded, title: '已结束', comboStatus: [ParkEntryStatus.enteredPark, ParkEntryStatus.ended] },
    { key: EnjoyOrderTab.VenueExpired, title: '已过期', comboStatus: [ParkEntryStatus.expired] },
    { key: EnjoyOrderTab.VenueCanceled, title: '已取消', comboStatus: [ParkEntryStatus.canceled] },
  ],
  [EnjoyOrderType.Refund]: [
    { key: EnjoyOrderTab.RefundAll, title: '全部', comboStatus: [] },
    { key: EnjoyOrderTab.RefundRefunding, title: '退款中', comboStatus: [EnjoyRefundStatus.Agree, EnjoyRefundStatus.PqmFail] },
    { key: EnjoyOrderTab.RefundRefunded, title: '已退款', comboStatus: [EnjoyRefundStatus.Success] },
    { key: EnjoyOrderTab.RefundRejected, title: '已拒绝', comboStatus: [EnjoyRefundStatus.Reject] },
    { key: EnjoyOrderTab.RefundRefundFail, title: '退款失败', comboStatus: [EnjoyRefundStatus.Fail] },
  ],
})

/**
 * Shares only 1 and 2 with EnjoyOrderStatus; 3 to 5 do not exist there, so a payment state can't
 * stand in for an order state.
 */
export const PayStatus = makeEnum({ ToBePay: 1, Canceled: 2, Paying: 3, PayFail: 4, PaySuccess: 5 })
export type PayStatus = EnumValue<typeof PayStatus>

export const RefundInitiator = makeEnum({ User: 1, Merchant: 2, Platform: 3 })
export type RefundInitiator = EnumValue<typeof RefundInitiator>

export const refundInitiatorOptions: Options = [
  { value: RefundInitiator.User, label: '用户' },
  { value: RefundInitiator.Merchant, label: '商家' },
  { value: RefundInitiator.Platform, label: '平台' },
]

/** `returnSet` of goods: `NonRefundable` and `NonSupportFree` offer no refund. */
export const RefundRule = makeEnum({ NonRefundable: 0, NeedToAudit: 1, NotToAudit: 2, NonSupportFree: 3 })
/**
 * The refusals sit at both ends of the range, so a test such as `> 0` would take NonSupportFree
 * (3) for refundable. Compare with the members.
 */
export type RefundRule = EnumValue<typeof RefundRule>

/** What is kept of a ticket that goes back: a percentage, or one that depends on the time. */
export const RefundChargeModel = makeEnum({ Uniform: 0, Tiered: 1 })
export type RefundChargeModel = EnumValue<typeof RefundChargeModel>

/**
 * NotAllowedRefund is a refusal and not a fee, so handle it before working out an amount.
 */
export const RefundFeeKind = makeEnum({ Free: 0, Rechargeable: 1, NotAllowedRefund: 2 })
export type RefundFeeKind = EnumValue<typeof RefundFeeKind>

export const RefundStepType = makeEnum({ Minutes: 0, FixedTime: 1 })
export type RefundStepType = EnumValue<typeof RefundStepType>

export const EnjoyRefundReasonType = makeEnum({ Business: 0, Personal: 1 })
export type EnjoyRefundReasonType = EnumValue<typeof EnjoyRefundReasonType>

/** Where a film ticket was bought. */
export const PurchaseScenario = makeEnum({ Mp: 1, MpWeixin: 2, App: 3, MpAlipay: 4 })
export type PurchaseScenario = EnumValue<typeof PurchaseScenario>

/**
 * Keyed by plain number with `undefined` among the values, which makes the caller allow for types
 * that have no lookup.
 */
const statusTexts: Readonly<Record<number, ((status: number) => string | undefined) | undefined>> = {
  // Compares strictly, so the number 19 gives '待使用' but the text '19' would match nothing.
  [EnjoyOrderType.Activity]: (status) => enjoyOrderStatusOptions.find(({ value }) => value === status)?.label,
  // The first tab that lists the status wins. The '全部' tab comes first but its list is empty, so
  // `includes` is false for it and it never hides the others. Both enteredPark and ended give
  // '已结束'.
  [EnjoyOrderType.Venue]: (status) =>
    enjoyOrderTabs[EnjoyOrderType.Venue]?.find(({ comboStatus }) => comboStatus.includes(status))?.title,
  // Status 5 gives '退款中' and 0 gives '待退款'.
  [EnjoyOrderType.Refund]: (status) => enjoyRefundStatusOptions.find(({ value }) => value === status)?.label,
}

/** The status of an `EnjoyOrderType` order in words; a code without words stays a code. */
export const enjoyOrderStatusText = (type: number, status: number) => statusTexts[type]?.(status) ?? status
