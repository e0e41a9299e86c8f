import type { OrderFact } from '../orders/order-facts'
import { paymentFacts, yuanText } from '../orders/order-facts'
import { EnjoyOrderStatus, enjoyOrderStatusOptions, PayStatus } from '@/core/enums/enjoy-order'
import { readList, readRecord } from '@/core/utils/json'

/** An order of film tickets. Money is fen. */
export interface FilmOrder {
  status?: number
  payStatus?: number
  /** The service's clock. */
  sysTime?: string
  orderTime?: string
  orderNo?: string
  payTime?: string
  payNo?: string
  productId?: string
  productName?: string
  theatreName?: string
  hallName?: string
  movieSession?: string
  quantity?: number
  currentPrice?: number
  paidPrice?: number
  orderCouponList?: { name?: string; actualDiscountAmount?: number }[]
  purchaserPhone?: string
  /** HTML. */
  ticketPolicy?: string
  movieOrderRefundApply?: { reason?: string }
  movieAttribute?: {
    posterUrl?: string
    duration?: number
    /** JSON. */
    chooseSeats?: string
    theatre?: string
    ticketCodeVOS?: { imgCode?: string; ticket_code?: { name?: string; value?: string }[] }[]
    autoSeatAdjust?: boolean
  }
}

/** Two of the states read otherwise than for shows. */
const ownTexts: Readonly<Record<number, string | undefined>> = { [EnjoyOrderStatus.ToBeDrawn]: '出票中', [EnjoyOrderStatus.Ended]: '已完成' }

export const filmStatusText = (status = NaN) => ownTexts[status] ?? enjoyOrderStatusOptions.find(({ value }) => value === status)?.label

export const seatsOf = ({ movieAttribute }: FilmOrder) => readList<{ seat: string }>(movieAttribute?.chooseSeats ?? '').map(({ seat }) => seat)

export const formatOf = ({ movieAttribute }: FilmOrder) => readRecord<{ showType: string }>(movieAttribute?.theatre).showType

export const filmCodes = ({ movieAttribute }: FilmOrder) =>
  (movieAttribute?.ticketCodeVOS ?? []).map(({ imgCode, ticket_code: numbers = [] }) => ({
    code: imgCode && `data:image/png;base64,${imgCode}`,
    numbers,
  }))

export function movieOrderInfoRows(order: FilmOrder): OrderFact[] {
  const isPaid = order.payStatus === PayStatus.PaySuccess
  return [
    { label: '商品数量', text: `×${order.quantity ?? 0}` },
    { label: '商品总价', text: yuanText(order.currentPrice) },
    ...(order.orderCouponList ?? []).map(({ name = '', actualDiscountAmount }) => ({ label: name, text: `-${yuanText(actualDiscountAmount)}` })),
    { label: isPaid ? '实付金额' : '应付金额', text: yuanText(order.paidPrice) },
    { label: '订单编号', text: order.orderNo, copies: true },
    { label: '下单时间', text: order.orderTime },
    ...paymentFacts(order),
  ]
}
