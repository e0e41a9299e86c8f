import type { Facts } from '@/components/facts/fact-list/facts'
import type { OrderCodes, OrderHead } from '@/components/orders/order-page/order-page'
import { apiPrefixes } from '@/core/config'
import { EnjoyOrderStatus, enjoyOrderStatusOptions, PayStatus } from '@/core/enums/enjoy-order'
import { payTimeLeft, payWindows } from '@/core/orders/pay-time'
import { formatSum } from '@/core/utils/format'
import { readList, readRecord } from '@/core/utils/json'
import { countFact, paymentFacts } from '../orders/order-facts'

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

const { ToBePay, ToBeDrawn, ToBeUsed, Canceled, Refunded, Ended } = EnjoyOrderStatus

/** What the cinema's machine gives the tickets for. */
export function codesOf({ status, movieAttribute, productName: title, movieSession: time }: FilmOrder): OrderCodes | undefined {
  const codes = (movieAttribute?.ticketCodeVOS ?? []).map(({ imgCode, ticket_code: numbers = [] }) => ({
    picture: imgCode && `data:image/png;base64,${imgCode}`,
    numbers: numbers.map(({ name: label = '', value }) => ({ label, value })),
  }))
  if (!codes.length) return undefined
  const isOver = status === Ended
  const tip = 'tips：若影城仅退款，可正常扫码取票，若影城退票退款，则扫码后无法取票！'
  return {
    title,
    time: time?.slice(0, 16),
    hint: status === ToBeUsed ? '请扫描下方二维码取票' : isOver ? undefined : tip,
    groups: [{ codes }],
    over: isOver ? { stamp: `${apiPrefixes.obs}/enjoy/seal-finished.png` } : undefined,
  }
}

const hints: Readonly<Record<number, string | undefined>> = { [ToBeDrawn]: '票务系统出票中，请耐心等待！', [Canceled]: '订单已取消，期待您再次光临！' }

export function headOf(order: FilmOrder): OrderHead {
  const { status = NaN, paidPrice, orderTime, sysTime, movieOrderRefundApply } = order
  return {
    status: filmStatusText(status),
    tone: status === Canceled || status === Refunded || status === Ended ? 'over' : 'active',
    hint: status === Refunded && !codesOf(order) ? `退款原因：${movieOrderRefundApply?.reason || '-'}` : hints[status],
    amount: status === ToBePay || status === Refunded ? paidPrice : undefined,
    payTime: status === ToBePay ? payTimeLeft(orderTime, sysTime, payWindows.movie) : undefined,
  }
}

export function movieOrderInfoRows(order: FilmOrder): Facts {
  const isPaid = order.payStatus === PayStatus.PaySuccess
  return [
    countFact(order.quantity),
    { label: '商品总价：', text: formatSum(order.currentPrice) },
    ...(order.orderCouponList ?? []).map(({ name = '', actualDiscountAmount }) => ({ label: `${name}：`, text: `-${formatSum(actualDiscountAmount)}` })),
    order.status !== Canceled && { label: isPaid ? '实付金额：' : '应付金额：', text: formatSum(order.paidPrice) },
    { label: '订单编号：', text: order.orderNo, copies: true },
    { label: '下单时间：', text: order.orderTime },
    ...paymentFacts(order),
  ]
}
