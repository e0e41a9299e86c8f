import type { UserOrderRow } from '@/core/apis/user-order-rows'
import { dateUtils } from '@/core/utils/date'
import { fenToYuan } from '@/core/utils/format'

/** An order as the partner travel platform tells it. */
export interface SameCityOrder {
  uniqueId?: string
  id?: string
  kid?: string
  /** 4: goods, 9: can be deleted. */
  order_type?: number
  /** The kind of page that shows it. */
  page?: string
  type?: number
  name?: string
  detail?: string
  num?: number | string
  status?: number
  statusContent?: string | number
  price?: string
  pBtn?: boolean
  cBtn?: boolean
  dBtn?: boolean
  orderStatusDesc?: string
  imageUrl?: string
  productName?: string
  payAmount?: string | number
  qty?: number
  buttonList?: { buttonId?: number; buttonDesc?: string; canShow?: boolean }[]
}

const statusLabels = [
  '预订失败',
  '支付失败',
  '待付款',
  '订单已取消',
  '等待景区确认',
  '预订成功',
  '已出行',
  '退款中',
  '退款失败',
  '退款成功',
]
const waitsForPayment = 2
const settled = [0, 1, 3, 6, 9]

/** A ticket order of the common list in the partner's words. */
export function toSameCityOrderRow(row: UserOrderRow): SameCityOrder {
  const { initStatus = NaN, price = 0, playTime, num = 0 } = row
  const day = playTime ? dateUtils.format(dateUtils.parse(playTime), 'MM月dd日') : ''
  return {
    ...(row as object),
    id: row.orderNo,
    kid: row.id,
    page: 'scene',
    type: 2,
    name: row.storeName,
    num,
    detail: `${num}张 ${day}（出游）`,
    price: price > 0 ? fenToYuan(price) : '',
    dBtn: settled.includes(initStatus),
    pBtn: initStatus === waitsForPayment,
    status: initStatus,
    statusContent: statusLabels[initStatus] ?? initStatus,
  }
}
