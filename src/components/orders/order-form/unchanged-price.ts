import { showModal } from '@/platform/feedback'
import { OrderDroppedError } from '@/core/service/order-placer'

/** For orders that name no sum: one that costs something else by now takes another tap. */
export async function requireUnchangedPrice(shown: number, now: number): Promise<void> {
  if (now === shown) return
  await showModal({ content: '价格刚刚有变动，请确认应付金额后再次提交。', showCancel: false })
  throw new OrderDroppedError()
}
