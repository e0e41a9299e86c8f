import { ok } from './lib/answers'
import { bodyOf, service } from './lib/service'

/** The customer-service platform: one answer waits for everybody who ever asked something. */
export const customerService = service()

customerService.post('/visitor/api/v1/init', async (call) => {
  const { visitorUid = '' } = await bodyOf<{ visitorUid: string }>(call)
  return ok(call, { uid: `visitor-${visitorUid}` })
})

customerService.get('/visitor/api/v1/message/unread/count', (call) => ok(call, call.req.query('uid') ? 1 : 0))
