/*
 * Takes an order for a route from the form to the stored order. The day decides the prices, the
 * identity numbers decide who pays which, and coupons are then taken off and spread over the
 * travellers. Every check throws a Refusal before placeOrder runs, so a refused form creates no
 * order. The list of known travellers, from which the form is filled, is answered here as well.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { CertificateType } from '../../src/core/enums/person'
import { RouteTicketType } from '../../src/core/enums/route'
import { isAdultByIdCard } from '../../src/core/utils/id-number'
import { bookOf } from '../contacts/records'
import { deductionsFor, sumOf as discountOf, type ChosenCoupon } from '../coupons/wallet'
import { okErrorCode, Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { shares } from '../user-orders/new-order'
import { placeOrder } from '../user-orders/store'
import { childPriceOf, departuresOf } from './facts'
import { route as routeLine, type Traveller } from './line'
import { routeGoods } from './listing'
import { findRoute, type TourRoute } from './routes.data'

/** Buying a route for people who are known. */
export const placingCalls = service()

/** This number is somebody else's: a traveller with it must put it right before he is verified. */
const doubtfulPhone = '13908510004'

// cardType is turned into a number here, the form in which orders compare it. isVerify is false
// for the doubtful number, which travellersOf refuses as well.
placingCalls.post('/fundamental/common/contract/getUserList', signedIn, (call) =>
  okErrorCode(
    call,
    bookOf(call.var.world, call.var.person).travellers.map(({ id, name, phone, cardId, cardType }) => ({
      id,
      name,
      phone,
      cardId,
      cardType: Number(cardType),
      isVerify: phone !== doubtfulPhone,
    })),
  ),
)

interface PlaceOrder {
  productId: string
  quantity: number
  purchaserName: string
  purchaserPhone: string
  /** "YYYY-MM-DD 00:00:00". */
  useStartTime: string
  orderPersonList: { name: string; phone: string; cardNo: string; cardType: number; isVerify?: boolean }[]
  currentSecondPriceQuantity: number
  couponInfos: ChosenCoupon[]
}

/**
 * Finds the adult and child price for a day or refuses the day. The keys adult and child are read
 * again when the coupon lines are built, so they must keep their names.
 */
function pricesOn(route: TourRoute, day: string) {
  if (route.special === 'withoutDates') {
    // Days as "YYYY-MM-DD" sort as text in the order of the calendar; an empty day comes before
    // all others and is refused too.
    if (day < dayFromToday()) throw new Refusal('使用日期已过')
    return { adult: route.price, child: childPriceOf(route.price) }
  }
  // A day outside the calendar finds nothing and a sold-out day has no price, so both end in the
  // same refusal. At a price of 1000, a Saturday gives 1200 for adults and 720 for children.
  const { currentPrice, currentSecondPrice } = departuresOf(route).find(({ canUseDate }) => canUseDate === day) ?? {}
  if (currentPrice === undefined) throw new Refusal('所选日期已售罄，请重新选择')
  return { adult: currentPrice, child: currentSecondPrice ?? 0 }
}

/**
 * Checks the people and gives each one a type and a price. The count must equal quantity as a
 * number, since the comparison is strict.
 */
function travellersOf({ orderPersonList = [], quantity, currentSecondPriceQuantity }: Partial<PlaceOrder>, prices: { adult: number; child: number }) {
  if (!orderPersonList.length || orderPersonList.length !== quantity) throw new Refusal('出行人数与购买数量不符')
  if (orderPersonList.some(({ cardType }) => Number(cardType) !== CertificateType.IDCard)) throw new Refusal('仅支持使用身份证购买')
  if (orderPersonList.some(({ phone }) => phone === doubtfulPhone)) throw new Refusal('出行人未实名认证')
  const travellers = orderPersonList.map(({ name, phone, cardNo, cardType }): Traveller => {
    // Age is read from the identity number, not from what the form says, so nobody gets the child
    // price by claiming it.
    const isAdult = isAdultByIdCard(cardNo, cardType)
    const orderType = isAdult ? RouteTicketType.adult : RouteTicketType.child
    return { name, phone, cardNo, cardType: Number(cardType), orderType, currentPrice: isAdult ? prices.adult : prices.child }
  })
  const children = travellers.filter(({ orderType }) => orderType === RouteTicketType.child)
  // The form's own count of children must agree, otherwise the buyer would have seen another sum
  // than the one charged.
  if (children.length !== currentSecondPriceQuantity) throw new Refusal('儿童人数不符，请重新下单')
  return travellers
}

/** What the form of an order sends. */
const orderFields = [
  'purchaserOpenId', 'productId', 'saleMerchantId', 'quantity', 'purchaserName', 'purchaserPhone', 'purchaserCardNo',
  'useStartTime', 'orderPersonList', 'currentSecondPriceQuantity', 'couponInfos',
]

placingCalls.post('/order/client/route/order/v2/placeOrder', signedIn, encrypted, needs(...orderFields), async (call) => {
  const { world, person } = call.var
  const request = await bodyOf<PlaceOrder>(call)
  const { useStartTime = '', purchaserName: name = '', purchaserPhone: phone = '', couponInfos = [] } = request
  const route = findRoute(request.productId)
  if (!route) throw new Refusal('商品不存在或已下架')
  if (!name || !phone) throw new Refusal('请选择预订人')
  const day = useStartTime.slice(0, 10)
  const prices = pricesOn(route, day)
  const travellers = travellersOf(request, prices)

  const line = { businessId: String(BusinessType.Route), categoryId: '1', shopId: route.agency.subMchId, spuId: route.id }
  // Makes one line for adults and one for children, as their prices differ. A group without
  // children still has a child line, with number 0.
  const lines = Object.entries(prices).map(([kind, price]) => ({
    ...line,
    price,
    number: travellers.filter(({ orderType }) => (orderType === RouteTicketType.adult) === (kind === 'adult')).length,
  }))
  const deductions = deductionsFor(world, person, lines, couponInfos)
  // For an adult at 100000 fen, a child at 60000 and 10000 off, 150000 remain to be paid.
  const toPay = travellers.reduce((sum, { currentPrice }) => sum + currentPrice, 0) - discountOf(deductions)
  // Splits the discount into one share per traveller, matched by position below. Each paidPrice is
  // thus known on its own, which matters when a single traveller gives the trip back.
  const off = shares(discountOf(deductions), travellers.length)
  const order = placeOrder(
    call,
    routeLine,
    { goods: routeGoods.find(({ id }) => id === route.id)!, quantity: travellers.length, toPay, deductions, row: { playTime: day } },
    { route, day, buyer: { name, phone }, people: travellers.map((one, at) => ({ ...one, paidPrice: one.currentPrice - off[at]! })) },
  )
  return okErrorCode(call, order.orderId)
})
