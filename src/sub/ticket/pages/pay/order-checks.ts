/*
 * Finds the first reason why a ticket order can't be placed yet, and words it for the user. The
 * checks run in the order in which the form is filled in: day, session, booker, then tourists if
 * the ticket needs them. Later checks lean on earlier ones, so their order matters. A plain text
 * is a short hint, while an object carries the texts of a dialog.
 */
import type { CanUseDate, ScenicProductDetail, TicketSession } from '@/core/apis/ticket/products'
import { CertificateType } from '@/core/enums/person'
import { AppointType } from '@/core/enums/scenic'
import { TicketPlatform, TicketResourceSku } from '@/core/enums/scenic-order'
import { needsTourists } from '@/components/orders/ticket-orders/visitors'
import { isValidOn, type GuestOption } from '@/components/forms/guests/guests'
import type { Obstacle } from '@/components/orders/order-form/use-order-form'

/** All that the user has chosen. */
export interface TicketChoice {
  detail: ScenicProductDetail
  quantity: number
  dates: CanUseDate[]
  /**
   * Empty while no day is chosen.
   */
  day: string
  session?: TicketSession
  reserver?: GuestOption
  tourists: GuestOption[]
}

/** The first thing that keeps the order from being placed. */
export function obstacleTo(choice: TicketChoice): Obstacle | undefined {
  const { detail, dates, day, session, reserver } = choice
  // Comes before the check of the day, since asking for a day is no help where none is on offer.
  if (dates.length === 0) return '没有可游玩的日期'
  if (!day) return '请选择游玩日期'
  if (detail.appointType === AppointType.timeSession && !session) return '请选择场次'
  if (!reserver) return '请选择预订人'
  return needsTourists(detail) ? obstacleInTourists(choice) : undefined
}

function obstacleInTourists({ detail, quantity, day, tourists }: TicketChoice): Obstacle | undefined {
  const { length: count } = tourists
  if (count === 0) return '请选择游客'
  // Three tickets and two tourists ask for 3 - 2 = 1 more. Past the next line both numbers are
  // equal.
  if (quantity > count) return `还需选择 ${quantity - count} 位游客`
  if (quantity < count) return `最多选择 ${quantity} 位游客`

  const isCombined = detail.resourcesSkuId === TicketResourceSku.zwyTp && detail.channelType === TicketPlatform.zwy
  // The count equals the quantity here, so this also stops an order for two combined tickets with
  // two tourists.
  if (isCombined && count > 1) {
    return { content: '当前票型为联票，联票商品一个订单仅能选择一个游客。多个游客请分别下单。' }
  }
  // Either flag lets other documents in. Their dates are then compared below, which is not done
  // for tickets sold on the identity card alone.
  const takesOthers = Boolean(detail.specialDocumentFlag || detail.hmtAndOtherFlag)
  if (!takesOthers && tourists.some(({ cardType }) => Number(cardType) !== CertificateType.IDCard)) {
    return { title: '请使用【身份证】购买景区门票', content: '', confirmText: '好的' }
  }
  // Measured on the visiting day, not today: a document valid now may have run out by then, and
  // another day can solve it.
  const expired = takesOthers ? tourists.filter((tourist) => !isValidOn(tourist, day)) : []
  if (expired.length === 0) return undefined
  // Names everybody concerned in one message, so the user needn't find them one after another.
  const whose = expired.map(({ name = '', validateDateEnd = '' }) => `游客【${name}】的证件有效期为【${validateDateEnd}】`).join('、')
  return {
    title: '购票提示',
    content: `当前游玩日期为【${day}】，${whose}，在游玩日当日已过期，不可购票。\n\n请更换游玩日期，或重新选择游客。`,
    confirmText: '关闭',
  }
}
