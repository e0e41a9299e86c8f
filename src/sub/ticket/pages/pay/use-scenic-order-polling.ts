import { showLoading } from '@/platform/feedback'
import { onUnload, usePageTimeout } from '@/platform/pages'
import { queryScenicAsynOrder } from '@/core/apis/scenic/orders'
import { progressOf, type OrderProgress } from './order-progress'

const queries = 60
const pause = 1000

/** Asks for an order until it can be paid or can't be had; ends with its page. */
export function useScenicOrderPolling() {
  let isOpen = true
  let endLoading = () => {}
  const delay = usePageTimeout()
  onUnload(() => {
    isOpen = false
    endLoading()
  })

  async function ask(order: { orderId: string; callbackUrl: string }): Promise<OrderProgress | undefined> {
    for (let asked = 0; asked < queries && isOpen; asked++) {
      const progress = progressOf(await queryScenicAsynOrder(order))
      if (progress) return progress
      if (isOpen) await new Promise<void>((resolve) => delay(resolve, pause))
    }
    return undefined
  }

  /** Nothing when the time was up. Never answers once the page has closed. */
  async function circlePaying(order: { orderId: string; callbackUrl: string }): Promise<OrderProgress | undefined> {
    endLoading = showLoading('正在生成订单...', false)
    try {
      const progress = await ask(order)
      return isOpen ? progress : await new Promise<never>(() => {})
    } finally {
      endLoading()
    }
  }

  return { circlePaying }
}
