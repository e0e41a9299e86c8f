import { showActionSheet, showModal } from '@/platform/feedback'
import { formatDate } from '@/core/utils/date'
import { formatSum } from '@/core/utils/format'
import type { KnownOrder } from './order-placer'
import type { SentOrder } from './sent-orders'

/** `again`: the order that is there, whatever it differs in. `anew`: another one. `instead`: another one in its place. `look`: only its page. */
export type SentDecision = 'again' | 'anew' | 'instead' | 'look' | undefined

type Form = Pick<SentOrder, 'sum' | 'points'>

/** In which points an order isn't what the form shows by now, a line for each. */
function differencesOf(order: Form, form: Form): string[] {
  const told = ({ sum, points }: Form): Record<string, string | undefined> => ({ 应付: sum === undefined ? '' : formatSum(sum), ...points })
  const [before, now] = [told(order), told(form)]
  return Object.keys({ ...before, ...now }).flatMap((name) => {
    const [old = '', current = ''] = [before[name], now[name]]
    if (old === current) return []
    // Such a number is shown nowhere in full, and masked both would look the same.
    return name === '证件号' ? `${name}：与原来不同` : `${name}：原来${old || '未填'}，现在${current || '未填'}`
  })
}

/** The same was sent before: the user decides what becomes of that order. Nothing when he closes the question. */
export async function decideOnSent(order: KnownOrder, form: Form): Promise<SentDecision> {
  const { standing, isNew, sum } = order
  const time = formatDate(new Date(order.at), 'hh:mm')
  if (standing === 'awaited') {
    const content = `您${time}提交的订单，还没有收到下单结果，可能仍在处理。请稍后再次提交；一直查不到时，您可以重新下单。`
    await showModal({ content, showCancel: false })
    return undefined
  }
  if (standing === 'missing') {
    const content = `一直没有查到您${time}提交的订单。您可以重新下单；如果原订单稍后又出现，请在订单列表中取消。`
    return (await showModal({ content, cancelText: '稍后再试', confirmText: '重新下单' })) ? 'anew' : undefined
  }

  // What is paid has spent its coupons: that the same costs more by now makes it no other order.
  const differences = differencesOf(order, standing === 'done' ? { ...form, sum } : form)
  if (isNew && standing && !differences.length) return standing === 'done' ? 'look' : 'again'
  const state = standing === 'unpaid' ? '提交的订单还未支付' : standing ? '已下单成功' : '提交过订单，暂时查不到进展'
  const title = [`您${time}${state}，与现在填写的${differences.length ? '不同' : '相同'}`, ...differences].join('\n')
  const pay = `支付原订单${sum === undefined ? '' : ` ${formatSum(sum)}`}`
  const another = { 再下一单: 'anew' } as const
  const choices: Record<string, SentDecision> =
    standing === 'unpaid' ? { [pay]: 'again', ...(differences.length ? { '取消原订单，重新下单': 'instead' } : another) } : { 查看订单: 'look', ...another }
  const chosen = await showActionSheet({ title, items: Object.keys(choices), cancelText: '返回' })
  return Object.values(choices)[chosen]
}
