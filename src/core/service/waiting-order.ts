import { showModal } from '@/platform/feedback'
import { navigateTo, quietly } from '@/platform/pages'
import { formatDate } from '@/core/utils/date'

/** An order that was placed, but not paid. */
export interface WaitingOrder {
  /** Of its page. */
  url: string
  /** The phone's time at which nobody waits any longer. */
  until?: number
}

/** Who has left the cashier or the form would else order again, without the coupon that this order holds. */
export async function remindOfOrder({ url, until }: WaitingOrder): Promise<void> {
  const time = until ? `在${formatDate(new Date(until), 'hh:mm')}前` : '尽快'
  const content = `您的订单已提交，请${time}完成支付，过时会自动取消。`
  if (await showModal({ title: '订单还在等您付款', content, cancelText: '稍后再说', confirmText: '查看订单' })) quietly(navigateTo(url))
}
