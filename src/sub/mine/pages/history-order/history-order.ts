/*
 * Words orders of the former system for the list card and for the order's page. Both go by the
 * order's kind, read as a number by `kindOf`. `historySections` picks the sections for that kind
 * and leaves the longer ones to `productSection` and `guestSection`, while `when` adds or drops
 * single facts. Money comes in fen and is worded by `historyMoney`, which gives an empty text for
 * what isn't a number.
 */
import dayjs from 'dayjs'
import type { OldOrder } from '@/core/apis/old-orders'
import { makeEnum } from '@/core/enums/make-enum'
import { OrderStatus } from '@/core/enums/order-status'
import { byCode } from '@/core/enums/tables'
import { formatSum } from '@/core/utils/format'
import { maskPhone } from '@/core/utils/mask'
import { phrase } from '@/core/utils/phrase'

/** How orders of the former system read. */
const HistoryBusinessType = makeEnum({ Ticket: 1, Coupons: 3, Hotel: 4, Commodity: 5 })
const { Ticket, Coupons, Hotel, Commodity } = HistoryBusinessType

/**
 * The id may come as text, "4" for a hotel, while the comparisons below are strict. An absent id
 * becomes NaN and matches no kind.
 */
const kindOf = ({ businessTypeId }: OldOrder) => Number(businessTypeId)

const kindLabels = byCode({ [Ticket]: '票务', [Coupons]: '券类', [Hotel]: '酒店', [Commodity]: '实物' })

/** Whole fen, rounded down. */
export const historyMoney = (fen?: number | string) =>
  fen === undefined || fen === '' || !Number.isFinite(Number(fen)) ? '' : formatSum(Math.floor(Number(fen)))

const shortDate = (date?: string) => (date ? dayjs(date).format('MM月DD日') : '')

/**
 * Equal dates are told once. With one date absent, its side of 至 stays empty.
 */
function validity({ orderProductAttribute: attribute }: OldOrder): string {
  if (!attribute) return ''
  const { validityStartTime: start, validityEndTime: end = '' } = attribute
  return start === end ? end : `${start ?? ''} 至 ${end}`
}

export function historyCardLines(order: OldOrder): string[] {
  const kind = kindOf(order)
  return [
    `类型：${kindLabels[kind] ?? ''}`,
    ...(kind === Hotel ? [phrase`规格：${order.quantity}间 ${order.hotelSpecification}晚`] : []),
    ...(kind === Ticket ? [`游玩日期：${order.useStartTime ?? ''}`] : []),
  ]
}

/**
 * Hotels have no count here, since their card line already tells rooms and nights.
 */
export const historyCount = (order: OldOrder) => (kindOf(order) === Hotel ? undefined : order.quantity)

/**
 * The type admits undefined so that `includes` accepts an order without a status.
 */
const reds: (number | undefined)[] = [
  OrderStatus.PayFail,
  OrderStatus.ToBeRefund,
  OrderStatus.Refunding,
  OrderStatus.RefundFail,
  OrderStatus.ToBeDraft,
  OrderStatus.ToBeConfirm,
  OrderStatus.ToBeSent,
]
export const isRedStatus = ({ status }: OldOrder) => reds.includes(status)

type Fact = readonly [label: string, text?: string]

interface Section {
  title?: string
  /** Under the title. */
  note?: string
  facts: Fact[]
}

/**
 * The facts are built before the condition is looked at, so they must be able to stand for any
 * kind of order, even where they are then dropped.
 */
const when = (condition: unknown, ...facts: Fact[]): Fact[] => (condition ? facts : [])

function productSection(order: OldOrder): Section {
  const kind = kindOf(order)
  // The defaults aren't for show alone: both period times are sliced below for every kind, as
  // arguments of `when`, and would throw if undefined. A null is not covered by them.
  const { quantity = 0, hotelSpecification: nights = 0, currentPrice, discountPrice = 0, orderProductAttribute: attribute = {} } = order
  const { periodStartTime = '', periodEndTime = '', hotelRoomType, hotelLabel } = attribute
  // A hotel is priced by room and night. 1 room for 2 nights at 90,000 fen gives 2 pieces and
  // 45,000 fen each. With 0 pieces the unit price stays empty, which avoids dividing by zero; an
  // absent price turns into NaN and ends up empty too.
  const pieces = kind === Hotel ? quantity * nights : quantity
  const facts = [
    ...when(true, ['商品数量', `x${quantity}`], ['商品单价', pieces ? historyMoney((currentPrice ?? NaN) / pieces) : '']),
    ...when(kind === Hotel, ['入住日期', shortDate(order.useStartTime)], ['离店日期', `${shortDate(order.useEndTime)} 共${quantity}间${nights}晚`]),
    ...when(true, ['订单金额', historyMoney(currentPrice)]),
    ...when(discountPrice > 0, ['优惠金额', historyMoney(discountPrice)]),
    ...when(discountPrice > 0 && kind !== Commodity, ['实付金额', historyMoney(order.paidPrice)]),
    ...when(kind === Ticket, ['游玩日期', order.useStartTime]),
    ...when(kind === Ticket && periodStartTime, ['游玩时段', `${periodStartTime.slice(0, 5)}-${periodEndTime.slice(0, 5)}`]),
    ...when(kind === Coupons, ['有效期', validity(order)]),
    ...when(kind === Coupons && order.returnSet, ['截止退款', attribute.returnableEndTime]),
  ]
  // Drops an absent part together with its divider. The note still needs the room type: a label
  // alone isn't shown.
  const room = [hotelRoomType, hotelLabel].filter(Boolean).join(' | ')
  return { title: order.productName, note: kind === Hotel && hotelRoomType ? room : '', facts }
}

function guestSection(order: OldOrder): Section {
  const guest = kindOf(order) === Hotel ? '入住人' : '游客'
  // Guests are numbered from 1 in the order of the list, so the labels stay distinct.
  return { title: `${guest}信息`, facts: (order.orderPersonList ?? []).map(({ name }, at) => [`${guest}${at + 1}`, name]) }
}

/** What the order's page shows, from top to bottom. Kinds that the app doesn't know show what all have. */
export function historySections(order: OldOrder): Section[] {
  const kind = kindOf(order)
  const { receiptInfo = {}, purchaserName = '', purchaserPhone, refundApply, orderProductAttribute, payNo, completeTime } = order
  const cost = orderProductAttribute?.costDescription
  // Pairs of a condition and a function. The function runs just for a section that is there,
  // unlike the arguments of `when`. The order of the pairs is the order on the page.
  const sections: [unknown, () => Section][] = [
    [kind in kindLabels, () => productSection(order)],
    [
      kind === Commodity,
      () => ({
        title: '收货信息',
        note: [receiptInfo.areaName, receiptInfo.address, `${purchaserName} ${maskPhone(purchaserPhone ?? '')}`].filter(Boolean).join('\n'),
        facts: [],
      }),
    ],
    [refundApply, () => ({ title: '退款进度', note: `${refundApply?.title ?? ''}\n${refundApply?.refundDelTime ?? ''}`, facts: [] })],
    [
      kind in kindLabels && kind !== Commodity,
      () => ({ title: '预订人信息', facts: [['预订人', purchaserName], ['手机号', maskPhone(purchaserPhone ?? '')]] }),
    ],
    [(kind === Ticket || kind === Hotel) && order.orderPersonList?.length, () => guestSection(order)],
    [cost, () => ({ title: '费用说明', note: phrase`费用包含：${cost}`, facts: [] })],
    [
      true,
      () => ({
        facts: [
          ['订单编号', order.orderId],
          ['下单时间', order.orderTime],
          ...when(payNo, ['支付编号', payNo], ['支付方式', '微信支付'], ['支付时间', order.payTime]),
          ...when(completeTime, ['完成时间', completeTime]),
          ...when(kind === Hotel, ['发票', '如需要发票，可向酒店索取']),
        ],
      }),
    ],
  ]
  // The conditions are judged by truthiness: an empty guest list has length 0 and gives no
  // section.
  return sections.flatMap(([isThere, section]) => (isThere ? [section()] : []))
}
