import { showModal, showToast } from '@/platform/feedback'
import { getCurrentPages, navigateTo, openAddress, parsePageUrl, quietly } from '@/platform/pages'
import { getStorage, removeStorage, StorageKey } from '@/core/storage'
import { formatDate } from '@/core/utils/date'

/** An order that was placed, but not paid. */
export interface WaitingOrder {
  /** Of its page. */
  url: string
  /** The phone's time at which nobody waits any longer. */
  until?: number
}

function isInFront(url: string): boolean {
  const { path, query } = parsePageUrl(url)
  const front = getCurrentPages().pop()
  return front?.path === path && Object.entries(query).every(([name, value]) => front.query[name] === value)
}

/**
 * A user who has left the cashier or the form would else order again, without the coupon that this order holds.
 * After a `failure` it may no longer wait: somebody else may have paid or canceled it.
 */
export async function remindOfOrder({ url, until }: WaitingOrder, failure?: string): Promise<void> {
  // The order's own page says how it stands.
  if (isInFront(url)) {
    if (failure !== undefined) showToast(failure || '支付失败')
    return
  }
  const time = until ? `在${formatDate(new Date(until), 'hh:mm')}前` : '尽快'
  const waiting = { title: '订单还在等您付款', content: `您的订单已提交，请${time}完成支付，过时会自动取消。` }
  const said = failure === undefined ? waiting : { title: '没有付款成功', content: `${failure || '支付失败'}。请到订单页查看，也可以在那里再次支付。` }
  if (await showModal({ ...said, cancelText: '稍后再说', confirmText: '查看订单' })) quietly(navigateTo(url))
}

/**
 * A small phone ends the app behind its cashier. The next start leads to the order, which knows whether it
 * was paid, and not the form that would order a second time.
 */
export function openOrderLeftAtCashier(): void {
  const order = getStorage<WaitingOrder>(StorageKey.orderAtCashier)
  removeStorage({ key: StorageKey.orderAtCashier })
  if (!order?.until || order.until < Date.now()) return
  openAddress(order.url, { replace: getCurrentPages().length > 1 })
}
