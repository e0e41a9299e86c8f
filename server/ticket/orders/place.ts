/*
 * Turns a request for tickets into a stored order, or throws a Refusal with the message for the
 * buyer. orderTickets first looks for an order that the same request has already made, then fixes
 * the price and checks product, quantity, visitors, day and session, stock, coupons and limits, in
 * that order. The check functions return nothing when content, so the first one to object decides
 * the message. The order is placed after they have all passed.
 */
import { AppointType, TicketFlag } from '../../../src/core/enums/scenic'
import { CertificateType } from '../../../src/core/enums/person'
import { validationRules } from '../../../src/core/utils/validation'
import { deductionsFor, sumOf } from '../../coupons/wallet'
import { Refusal } from '../../lib/answers'
import { dateTime } from '../../lib/dates'
import type { Call } from '../../lib/service'
import type { World } from '../../lib/world'
import type { Person } from '../../people'
import { tabOf } from '../../user-orders/status'
import { ordersOf, placeOrder } from '../../user-orders/store'
import { isOver, openDays, sessionsOf, type Session } from '../calendar'
import type { Product } from '../product'
import { merchantOf } from '../spots.data'
import { hasBought, unusedStatus } from './bought'
import { checkLimits } from './limits'
import { ticket, type TicketOrder } from './line'
import { goodsOf, ticketsOf } from './pieces'
import { priceOf, raisePrice } from './prices'
import type { PlaceOrder } from './request'
import { left } from './stock'

function checkProduct(world: World, person: Person, product: Product): void {
  if (product.status !== 0) throw new Refusal('该产品已下架')
  // The two times are compared as text, which works as long as both are written in the same format
  // from year down to second.
  if (product.saltBeginTime && product.saltBeginTime > dateTime()) throw new Refusal('该商品未到销售时间')
  if (product.isMiniProgramOnly) throw new Refusal('当前商品仅限小程序下单')
  if (product.needs && !hasBought(world, person, product.needs)) throw new Refusal('请先购买前置商品')
  if (product.oneAtATime && unusedStatus(world, person, product.id)) throw new Refusal('您有未使用的本商品订单，使用后可再次购买')
  if (product.purchaserSetting?.needRealName && !person.identityAuthVO.serialNo) {
    throw new Refusal('该商品为实名制购票，请先在“我的”完成实名认证')
  }
}

/**
 * Returns undefined for products without time sessions, and the caller then counts the stock of
 * the whole day. A missing or finished session is refused instead, so undefined never stands for a
 * failed search.
 */
function sessionFor(product: Product, day: string, id: string): Session | undefined {
  if (!openDays(product).includes(day)) throw new Refusal('所选游玩日期不可预订，请重新选择')
  if (product.appointType !== AppointType.timeSession) return undefined
  const session = sessionsOf(product, day).find(({ sessionId }) => sessionId === id)
  if (!session || isOver(day, session)) throw new Refusal('所选场次已结束，请重新选择')
  return session
}

/**
 * Without a purchaseQuantiyAtMost the last comparison is false, which leaves 999 as the upper
 * bound.
 */
function checkQuantity({ purchaseQuantiyAtLeast = 1, purchaseQuantiyAtMost }: Product, quantity: number): void {
  // A quantity that is missing from the request arrives as NaN and is stopped here, before it can
  // reach the sums.
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > 999) throw new Refusal('购买数量错误')
  if (quantity < purchaseQuantiyAtLeast) throw new Refusal(`该商品${purchaseQuantiyAtLeast}份起购`)
  if (quantity > purchaseQuantiyAtMost) throw new Refusal(`每单限购${purchaseQuantiyAtMost}份`)
}

function checkVisitors(product: Product, { quantity, orderPersonList }: PlaceOrder): void {
  // For this flag visitors are not looked at, so the list may be empty.
  if (product.visitorRequiredFlag === TicketFlag.yes) return
  if (orderPersonList.length !== quantity) throw new Refusal('游客人数与购买数量不一致')
  // The list has exactly quantity entries by now, so a smaller set means that some card number
  // occurs twice.
  if (new Set(orderPersonList.map(({ cardId }) => cardId)).size < quantity) throw new Refusal('同一游客不能重复选择')
  for (const { name, cardId, cardType } of orderPersonList) {
    const isIdCard = Number(cardType) === CertificateType.IDCard
    // With hmtAndOtherFlag set identity cards are refused; without it everything but identity
    // cards is.
    if (isIdCard === Boolean(product.hmtAndOtherFlag)) throw new Refusal(`${name}的证件类型不能购买此票`)
    // Other documents just need a number; the pattern is for identity cards.
    if (!cardId || (isIdCard && !validationRules['id-card'].reg.test(cardId))) throw new Refusal(`${name}的证件号码有误`)
  }
}

/** Where answers get lost the order that waits to be paid is found again when the same is asked for once more. */
const samePlaced = (known: TicketOrder[], person: Person, request: PlaceOrder) =>
  known.find((order) => order.userId === person.userId && tabOf(order) === 1 && JSON.stringify(order.request) === JSON.stringify(request))

export function orderTickets(call: Call, offered: Product, request: PlaceOrder): { order: TicketOrder; isNew: boolean } {
  const { world, person } = call.var
  const known = ordersOf(world, ticket)
  // Comes before the checks, since the order found may itself have used up the stock or the limit
  // that a repeat would be measured against.
  const placed = offered.trouble === 'answerLost' ? samePlaced(known, person, request) : undefined
  if (placed) return { order: placed, isNew: false }

  const { quantity, couponInfos } = request
  const day = request.useStartTime.slice(0, 10)
  // A copy with today's price. Coupons, sum and stored order use this copy, so they agree even if
  // the price goes up later.
  const product = { ...offered, currentPrice: priceOf(world, offered) }
  checkProduct(world, person, product)
  checkQuantity(product, quantity)
  checkVisitors(product, request)
  const session = sessionFor(product, day, request.periodId)
  if (left(world, product, day, session?.sessionId) < quantity) {
    throw new Refusal(session ? '所选场次余票不足，请选择其他场次' : '所选日期余票不足，请选择其他日期')
  }

  const deductions = deductionsFor(world, person, [commodity(product, quantity)], couponInfos)
  const purchase = { product, day, session, request }
  // Earlier orders of other products do not count towards the limit.
  checkLimits({ ...purchase, userId: person.userId }, known.filter((earlier) => earlier.product.id === product.id))
  // Raises the price for later orders, after the checks, so that a refused request leaves it
  // alone. This order keeps the old price and is marked as outdated. The mark is true just for the
  // first such order, because the price rises once.
  const isOutdated = product.trouble === 'dearer' && raisePrice(world, product)
  // Two tickets at 15000 fen with 2000 off come to 28000.
  const toPay = product.currentPrice * quantity - sumOf(deductions)
  const order = placeOrder(call, ticket, { ...goodsOf(product, quantity), toPay, deductions }, { ...purchase, isOutdated, people: ticketsOf(request) })
  return { order, isNew: true }
}

const commodity = ({ id, categoryId, spot, currentPrice: price }: Product, number: number) => ({
  businessId: '1',
  categoryId,
  shopId: merchantOf(spot).subMchId,
  spuId: id,
  number,
  price,
})
