/*
 * Holds the codes and texts for travel orders, which come from two services with separate
 * numbering. TravelOrderSource tells which one applies: FCX orders go with TravelOrderType and
 * FcxClientStatus, SW orders with SwOrderType and swClientStatusLabels. Choose the tables by
 * source before reading a type, because the type codes overlap. The client status codes don't: SW
 * ones end at 212 and FCX ones start at 800, so looking in the wrong table finds nothing instead
 * of a wrong text.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode, type Options } from './tables'

/** The service that takes a travel order: a supplier of many kinds of travel, or the app's own charters and transfers. */
export const TravelOrderSource = makeEnum({ SW: 'SW', FCX: 'FCX' })
/**
 * The source has to travel along with an order's type code. 6 is a transfer for SW and unknown to
 * TravelOrderType, while 61 is PlanePick there and unknown to SwOrderType.
 */
export type TravelOrderSource = EnumValue<typeof TravelOrderSource>

/** Of the app's own orders: all but `Charter` are handled as transfers. */
export const TravelOrderType = makeEnum({
  Charter: 1,
  Lease: 2,
  OnlineCar: 3,
  TrainTicket: 4,
  PlaneTicket: 5,
  PlanePick: 61,
  PlaneDrop: 62,
  TrainPick: 71,
  TrainDrop: 72,
})
/**
 * The two-digit codes form pairs: 61 and 62 are pick and drop for planes, 71 and 72 for trains.
 * Since a transfer is whatever isn't Charter, a member added here is handled as one unless the
 * code that branches on Charter is changed too.
 */
export type TravelOrderType = EnumValue<typeof TravelOrderType>

/** `clientStatus` of the app's own orders. */
export const FcxClientStatus = makeEnum({
  ToBeRefund: 800,
  RefundSuccess: 801,
  PartialRefund: 802,
  RefundFail: 803,
  Refunding: 804,
  ToBeSent: 805,
  ToBeReceiving: 806,
  Received: 807,
  Progress: 808,
  Completed: 809,
  ToBePay: 8010,
  Canceled: 8011,
})
/**
 * Don't sort or compare these by size. ToBePay is 8010 and Canceled 8011, so an unpaid order has a
 * higher number than a Completed one at 809, and a test such as "at least 809" would mix finished,
 * unpaid and cancelled orders.
 */
export type FcxClientStatus = EnumValue<typeof FcxClientStatus>

/**
 * A list of options, not a table by code, so it is searched and not indexed:
 * fcxClientStatusLabels[800] is undefined. labelOf in tables.ts does the search and accepts texts
 * too: '805' becomes 805 and gives 待派单, while an unknown or absent code gives undefined.
 * RefundFail and Refunding share a text, so code that must tell them apart needs the status
 * itself.
 */
export const fcxClientStatusLabels: Options = [
  { value: FcxClientStatus.ToBeRefund, label: '待退款' },
  { value: FcxClientStatus.RefundSuccess, label: '已退款' },
  { value: FcxClientStatus.PartialRefund, label: '部分退款' },
  // The platform tries again: to the user the refund is still on its way.
  { value: FcxClientStatus.RefundFail, label: '退款中' },
  { value: FcxClientStatus.Refunding, label: '退款中' },
  { value: FcxClientStatus.ToBeSent, label: '待派单' },
  { value: FcxClientStatus.ToBeReceiving, label: '待接单' },
  { value: FcxClientStatus.Received, label: '已接单' },
  { value: FcxClientStatus.Progress, label: '行程中' },
  { value: FcxClientStatus.Completed, label: '已完成' },
  { value: FcxClientStatus.ToBePay, label: '待付款' },
  { value: FcxClientStatus.Canceled, label: '已取消' },
]

/** Of the supplier's orders. */
export const SwOrderType = makeEnum({ CHARTER_CAR: 1, RENT_CAR: 2, NETWORK_CAR: 3, TRAIN: 4, PLANE: 5, TRANSFER: 6 })
/**
 * swOrderTypes below has a label and an icon for each of these six. A member added without an
 * entry there yields undefined, and reading its label or icon would then throw, so callers need a
 * fallback for codes that the table doesn't know. The same holds for swClientStatusLabels, where 0
 * is a real status, awaiting payment, and must not be treated as absent.
 */
export type SwOrderType = EnumValue<typeof SwOrderType>

/** Icons lie in the object storage. */
export const swOrderTypes = byCode({
  [SwOrderType.CHARTER_CAR]: { label: '包车游', icon: '/travel/images/charter-car-icon.png' },
  [SwOrderType.RENT_CAR]: { label: '租车游', icon: '/travel/images/rent-car-icon.png' },
  [SwOrderType.NETWORK_CAR]: { label: '网约车', icon: '/travel/images/network-car-icon.png' },
  [SwOrderType.TRAIN]: { label: '火车票', icon: '/travel/images/train-icon.png' },
  [SwOrderType.PLANE]: { label: '飞机票', icon: '/travel/images/plane-icon.png' },
  [SwOrderType.TRANSFER]: { label: '接送机', icon: '/travel/images/transfer-icon.png' },
})

/** `clientStatus` of the supplier's orders; from 100 on those of its drivers, from 200 on of called cars. */
export const swClientStatusLabels = byCode<{ label: string; tone: 'active' | 'over' | 'failed' }>({
  0: { label: '待付款', tone: 'active' },
  1: { label: '待点评', tone: 'active' },
  2: { label: '出票中', tone: 'active' },
  3: { label: '已取消', tone: 'over' },
  4: { label: '出票失败', tone: 'over' },
  5: { label: '超时取消', tone: 'over' },
  6: { label: '已完成', tone: 'over' },
  7: { label: '已退款', tone: 'over' },
  8: { label: '待出行', tone: 'active' },
  9: { label: '已退票', tone: 'over' },
  10: { label: '行程中', tone: 'active' },
  11: { label: '等待出票', tone: 'active' },
  12: { label: '预订成功', tone: 'over' },
  13: { label: '预订失败', tone: 'failed' },
  14: { label: '待报价', tone: 'active' },
  15: { label: '已报价', tone: 'over' },
  16: { label: '待派单', tone: 'active' },
  17: { label: '待接单', tone: 'active' },
  18: { label: '司机已接单', tone: 'active' },
  19: { label: '司机已到达', tone: 'active' },
  20: { label: '行程结束', tone: 'over' },
  21: { label: '待发货', tone: 'active' },
  22: { label: '待收货', tone: 'active' },
  23: { label: '申请退货', tone: 'active' },
  24: { label: '商家同意退货', tone: 'active' },
  25: { label: '退货中', tone: 'active' },
  26: { label: '退货成功', tone: 'over' },
  27: { label: '退款中', tone: 'active' },
  28: { label: '退票中', tone: 'active' },
  29: { label: '已关闭', tone: 'over' },
  30: { label: '抢票中', tone: 'active' },
  31: { label: '抢票失败', tone: 'failed' },
  32: { label: '取消抢票', tone: 'over' },
  33: { label: '取消中', tone: 'active' },
  34: { label: '抢票成功', tone: 'over' },
  35: { label: '部分退票', tone: 'over' },
  36: { label: '取消预约', tone: 'over' },
  37: { label: '预约失败', tone: 'failed' },
  100: { label: '待接单', tone: 'active' },
  101: { label: '待处理', tone: 'active' },
  102: { label: '待审核', tone: 'active' },
  103: { label: '未支付', tone: 'active' },
  104: { label: '待派车', tone: 'active' },
  105: { label: '待发车', tone: 'active' },
  106: { label: '服务中', tone: 'active' },
  107: { label: '待终审', tone: 'active' },
  108: { label: '已退单', tone: 'over' },
  109: { label: '服务完成', tone: 'over' },
  110: { label: '待回签', tone: 'active' },
  111: { label: '待结算', tone: 'active' },
  112: { label: '待确认回签', tone: 'active' },
  113: { label: '已取消', tone: 'over' },
  200: { label: '等待应答', tone: 'active' },
  201: { label: '等待接驾', tone: 'active' },
  202: { label: '接驾中', tone: 'active' },
  203: { label: '待上车', tone: 'active' },
  204: { label: '行程中', tone: 'active' },
  205: { label: '确认费用', tone: 'active' },
  206: { label: '待付款', tone: 'active' },
  207: { label: '已完成', tone: 'over' },
  208: { label: '已关闭', tone: 'over' },
  209: { label: '已取消', tone: 'over' },
  210: { label: '已退款', tone: 'over' },
  211: { label: '取消待付款', tone: 'over' },
  212: { label: '未知状态', tone: 'over' },
})
