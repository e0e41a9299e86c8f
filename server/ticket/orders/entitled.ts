/*
 * Decides whether the people named in an order may have a ticket at its price, and throws a
 * refusal if not. The kind of product picks one rule: staff buy for themselves, relatives come
 * along with a staff visit, and discount tickets need certificates. Other products pass unchecked.
 */
import { TicketFlag, TicketProductType } from '../../../src/core/enums/scenic'
import { agencyAsked, mayAct } from '../../agencies/agencies'
import { bookAsked, employedBy, isPassed, isValidOn } from '../../certificates/records'
import { Refusal } from '../../lib/answers'
import type { Call } from '../../lib/service'
import type { Product } from '../product'
import type { PlaceOrder } from './request'
import { visitOf } from './bought'

function checkAgency(call: Call, id: string): void {
  if (!mayAct(agencyAsked(call, id), call.var.person)) throw new Refusal('当前旅行社不可购票')
}

/** Visitors of discount tickets are named by a certificate of the buyer: the user, or his agency. */
function checkCertificates(call: Call, { specialDocumentCodesMap = {} }: Product, { orderPersonList, travelAgencyId, useStartTime }: PlaceOrder): void {
  // The agency is checked first, because its certificates are read in place of the buyer's own
  // right after.
  if (travelAgencyId) checkAgency(call, travelAgencyId)
  const valid = bookAsked(call, travelAgencyId ? { dataSource: 2, travelAgencyId } : {}).filter(
    (one) => isPassed(one) && isValidOn(useStartTime.slice(0, 10), one) && String(one.type) in specialDocumentCodesMap,
  )
  // Both the certificate's id and its card number must match the visitor. If the product accepts
  // no kinds, valid is empty and the first visitor is refused.
  const stranger = orderPersonList.find(({ id, cardId }) => !valid.some((one) => one.id === id && one.cardNo === cardId))
  if (stranger) throw new Refusal(`${stranger.name}没有在游玩日期有效的优惠证件`)
}

/** Whether these people may have the ticket at its price. */
export function checkEntitled(call: Call, product: Product, request: PlaceOrder): void {
  if (product.productType === TicketProductType.staff) {
    const employee = employedBy(call, product.specialDocumentType)
    // Every person on the order must have the employee's own card number, so a colleague or
    // relative cannot be added.
    if (!employee || request.orderPersonList.some(({ cardId }) => cardId !== employee.cardNo)) throw new Refusal('仅限认证职工本人购买')
  } else if (product.productType === TicketProductType.staffFamily) {
    const visit = visitOf(call.var.world, call.var.person, product.relationProductId)
    // Without a paid, unused staff order visit is undefined, the days differ and the purchase is
    // refused. The same day with another session is refused as well.
    const isTogether = visit?.day === request.useStartTime.slice(0, 10) && visit.session?.beginTime === request.periodStartTime
    if (!isTogether) throw new Refusal('家属须与职工同一日期、同一场次游玩')
  } else if (product.specialDocumentFlag === TicketFlag.yes) checkCertificates(call, product, request)
}
