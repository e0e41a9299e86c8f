/*
 * Checks a new order against the limits of its goods and throws a refusal at the first one broken.
 * The account's total comes first, then the buyer, then each visitor, the last two only where the
 * product asks for real names. Buyer and visitors are recognised by card number across all
 * accounts, so a second account does not give them a fresh allowance.
 */
import { CertificateType } from '../../../src/core/enums/person'
import { TicketGenderLimit } from '../../../src/core/enums/scenic'
import { ageFromIdNumber } from '../../../src/core/utils/id-number'
import { Refusal } from '../../lib/answers'
import { dateTime, dayFromToday } from '../../lib/dates'
import { livingPieces } from '../../user-orders/store'
import type { PersonSetting } from '../product'
import type { TicketOrder } from './line'

interface Someone {
  name: string
  cardId: string
  cardType: string
}

/**
 * Compares beginnings, so a short code covers a wide area: 52 fits every card number that starts
 * with 52.
 */
const inAreas = (cardId: string, areas: { areaCode: string }[]) => areas.some(({ areaCode }) => cardId.startsWith(areaCode))

/** Sex, age and home as an identity card tells them; other documents are looked at by hand. */
function checkIdentity({ name, cardId, cardType }: Someone, setting: PersonSetting): void {
  if (Number(cardType) !== CertificateType.IDCard) return
  const { limitSex, limitAgeRanges = [], canAreaCodes = [], limitAreaCodes = [] } = setting
  // The 17th digit of an identity card number tells the sex: odd for men, even for women.
  const sex = Number(cardId[16]) % 2 === 1 ? TicketGenderLimit.man : TicketGenderLimit.woman
  if (limitSex && limitSex !== sex) throw new Refusal(`${name}不符合购票的性别要求`)
  const age = ageFromIdNumber(cardId)
  // Both ends of a range count as inside, and fitting one of several ranges is enough.
  if (limitAgeRanges.length > 0 && !limitAgeRanges.some(({ min, max }) => age >= min && age <= max)) {
    throw new Refusal(`${name}不符合购票的年龄要求`)
  }
  // An empty list of permitted areas permits all, while an empty list of barred areas bars none. A
  // card in both lists is refused.
  const isOutside = canAreaCodes.length > 0 && !inAreas(cardId, canAreaCodes)
  if (isOutside || inAreas(cardId, limitAreaCodes)) throw new Refusal(`${name}的身份证归属地受到购买限制`)
}

/** How many tickets somebody may have, per day of the visit and within some days of buying. */
interface Caps {
  perVisit?: number
  days?: number
  withinDays?: number
}

function checkCaps(who: string, wanted: number, bought: TicketOrder[], count: (order: TicketOrder) => number, day: string, caps: Caps): void {
  // The sum starts from the tickets wanted now. With a cap of 5 and 3 bought, 2 more make 5 and
  // pass, 3 more make 6 and are refused. A cap that is missing or 0 sets no limit.
  const sum = (orders: TicketOrder[]) => orders.reduce((total, order) => total + count(order), wanted)
  const { perVisit, days, withinDays } = caps
  if (perVisit && sum(bought.filter((order) => order.day === day)) > perVisit) {
    throw new Refusal(`${who}每个游玩日限购${perVisit}份，已超出限购数量`)
  }
  // Today counts as one of the days: 1 starts today, 7 starts six days ago. The comparison is of
  // text, and a time on the first day sorts after the bare date, so that whole day is included.
  const since = dayFromToday(1 - (days ?? 0))
  if (days && withinDays && sum(bought.filter(({ placedAt }) => dateTime(placedAt) >= since)) > withinDays) {
    throw new Refusal(`${who}每${days}天限购${withinDays}份，已超出限购数量`)
  }
}

const capsOf = ({ limitTripMaxNum, limitCardDays, limitCardNum }: PersonSetting): Caps => ({
  perVisit: limitTripMaxNum,
  days: limitCardDays,
  withinDays: limitCardNum,
})

/** Refuses an order that breaks a limit of its goods. `earlier` are all orders of these goods. */
export function checkLimits({ product, userId, day, request }: Pick<TicketOrder, 'product' | 'userId' | 'day' | 'request'>, earlier: TicketOrder[]): void {
  const { purchaserSetting, visitorSetting, idMaxNumber, limitIdDays, limitIdNum } = product
  const { quantity, purchaserName: name, purchaserCardNo: cardId, purchaserIdentifyType: cardType } = request

  const own = earlier.filter((order) => order.userId === userId)
  const allTickets = (order: TicketOrder) => livingPieces(order).length
  checkCaps('每人', quantity, own, allTickets, day, { perVisit: idMaxNumber, days: limitIdDays, withinDays: limitIdNum })

  if (purchaserSetting?.needRealName) {
    checkIdentity({ name, cardId, cardType }, purchaserSetting)
    const sameBuyer = earlier.filter((order) => order.request.purchaserCardNo === cardId)
    checkCaps(`预订人${name}`, quantity, sameBuyer, allTickets, day, capsOf(purchaserSetting))
  }
  if (!visitorSetting?.needRealName) return
  for (const visitor of request.orderPersonList) {
    checkIdentity(visitor, visitorSetting)
    // Counts only the tickets in this visitor's name, so each visitor is checked with 1 wanted,
    // whatever the quantity of the order.
    const hisTickets = (order: TicketOrder) => livingPieces(order).filter((ticket) => ticket.visitor?.cardId === visitor.cardId).length
    checkCaps(`游客${visitor.name}`, 1, earlier, hisTickets, day, capsOf(visitorSetting))
  }
}
