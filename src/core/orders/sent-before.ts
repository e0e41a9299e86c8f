import { showActionSheet, showModal } from '@/platform/feedback'
import { formatDate } from '@/core/utils/date'
import { formatSum } from '@/core/utils/format'
import { OrderUnknownError, type KnownOrder } from './order-placer'
import type { SentOrder } from './sent-orders'

/** `again`: the order that is there, whatever it differs in. `anew`: another one. `instead`: another one in its place. `look`: only its page. */
export type SentDecision = 'again' | 'anew' | 'instead' | 'look' | undefined

type Form = Pick<SentOrder, 'sum' | 'points'>

/** In which points an order isn't what the form shows by now. */
export function differencesOf(order: Form, form: Form): string[] {
  const names = Object.keys({ ...order.points, ...form.points })
  const changed = names.filter((name) => (order.points?.[name] ?? '') !== (form.points?.[name] ?? ''))
  return [
    ...(order.sum === undefined || form.sum === undefined || order.sum === form.sum ? [] : [`应付${formatSum(order.sum)}，现在是${formatSum(form.sum)}`]),
    ...changed.map((name) => `${name}是“${order.points?.[name] ?? ''}”，现在是“${form.points?.[name] ?? ''}”`),
  ]
}

/** Whoever asks for something that was sent before decides what becomes of it; nothing where he wants neither. */
export async function decideOnSent(order: KnownOrder, form: Form, canCancel: boolean): Promise<SentDecision> {
  const { standing, isNew, sum } = order
  const time = formatDate(new Date(order.at), 'hh:mm')
  if (standing === 'awaited') throw new OrderUnknownError()
  if (standing === 'missing') {
    const content = `一直没有查到您${time}提交的订单。您可以重新下单；如果原订单稍后又出现，请在订单列表中取消。`
    return (await showModal({ content, cancelText: '稍后再试', confirmText: '重新下单' })) ? 'anew' : undefined
  }

  const differences = differencesOf(order, form)
  if (isNew && standing && !differences.length) return standing === 'done' ? 'look' : 'again'
  const differs = `，与现在填写的不同：${differences.join('；')}。`
  if (standing === 'done') {
    const title = differences.length ? `您${time}已成功下单${differs}` : `您${time}已成功提交过相同的订单。`
    return (['look', 'anew'] as const)[await showActionSheet({ title, items: ['查看订单', '再下一单'] })]
  }
  if (!differences.length) {
    const title = `您有一笔相同的订单待付款${sum === undefined ? '' : `（${formatSum(sum)}）`}，直接去支付即可，无需重复下单。`
    return (['again', 'anew'] as const)[await showActionSheet({ title, items: ['去支付', '重新下单'] })]
  }
  const title = `您${time}提交的订单待付款${differs}`
  const items = ['支付原订单', canCancel ? '取消原订单，重新下单' : '重新下单']
  return (['again', canCancel ? 'instead' : 'anew'] as const)[await showActionSheet({ title, items })]
}
