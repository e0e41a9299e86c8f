import { pageUrl } from '@/platform/pages'
import { queryScenicOrderDetail } from '@/core/apis/ticket/orders'
import { signedInUserId } from '@/core/storage'
import { keepCodes } from '../order-page/kept-codes'
import { entryCodesOf } from './entry-codes'
import { headOf } from './ticket-order-head'

/** Keeps the codes of a ticket without its page. Answers whether there are any. */
export async function keepTicket(orderId: string): Promise<boolean> {
  const userId = signedInUserId()
  const order = await queryScenicOrderDetail(orderId)
  const codes = order && entryCodesOf(order)
  if (codes) await keepCodes(pageUrl('/sub/ticket/pages/order-detail/index', { orderId }), headOf(order), codes, userId)
  return Boolean(codes)
}
