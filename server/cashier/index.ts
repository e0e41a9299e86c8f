/*
 * Shows a bill by the id in its address and settles it with the result that the phone posts. Only
 * the status "success" runs the bill's own pay; any other status just ends the attempt and takes
 * no money.
 */
import { Refusal } from '../lib/answers'
import { bodyOf, service } from '../lib/service'
import { bills, type Bill } from './bills'

/** The payment platform's cashier, which a phone shows in a plug-in of its own. */
export const cashier = service()

/**
 * 7550 fen become "75.50".
 */
const yuan = (fen: number) => (fen / 100).toFixed(2)

cashier.get('/pqmv2/cashier', (call) => {
  const bill = bills(call.var.world).get(call.req.query('bill') ?? '')
  return bill ? call.json({ subject: bill.subject, amount: yuan(bill.amount) }) : call.json({}, 404)
})

cashier.post('/pqmv2/cashier', async (call) => {
  const { status } = await bodyOf<{ status: string }>(call)
  const bill = bills(call.var.world).get(call.req.query('bill') ?? '')
  return call.json({ payResult: status === 'success' ? take(bill) : ended(status) })
})

/**
 * A missing status counts as "back"; a text goes with "fail" alone.
 */
const ended = (status = 'back') => ({ status, msg: status === 'fail' ? '支付失败，请更换支付方式后重试' : '', redirectUrl: '' })

/**
 * A Refusal becomes a failed payment with its message, while other errors go on up. pay has to
 * throw before it returns, because its result isn't awaited.
 */
function take(bill: Bill | undefined) {
  try {
    if (!bill) throw new Refusal('支付已超时，请重新下单')
    bill.pay()
    return { status: 'success', msg: '', redirectUrl: bill.callbackUrl }
  } catch (error) {
    if (error instanceof Refusal) return { status: 'fail', msg: error.message, redirectUrl: '' }
    throw error
  }
}
