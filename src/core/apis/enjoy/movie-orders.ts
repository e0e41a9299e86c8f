import { quiet } from '../calls'
import { askEncrypted } from './call'

/** Orders of films, which have calls of their own. Each rejects with the service's reason. */
interface MovieAsyncOrder {
  cvo?: { cashStageUrl?: string }
  flag?: number
  message?: string
}

/** How far an order is that is placed in the background; for `useOrderPayment`. */
export async function queryMovieAsyncOrder(query: { orderId: string; callbackUrl: string }) {
  const order = { ...query, paymentResource: 0 }
  const answer = await askEncrypted<MovieAsyncOrder | undefined>('/order/client/movie/pay/queryAsyncOrderEncrypt', order)
  const { cvo, flag, message } = answer ?? {}
  return { ...cvo, flag, message }
}

export const queryMovieOrderDetail = <Detail>(orderId: string) =>
  askEncrypted<Detail>('/order/client/movie/order/queryOrderDetailEncrypt', { orderId }, quiet)

export const cancelMovieOrder = (orderId: string) => askEncrypted('/order/client/movie/order/cancelOrderEncrypt', { orderId })
