/*
 * Answers two calls of the partner platform: one hands out the fixed sample member, the other
 * deletes an order. Deletion decrypts openId with plain and looks the order up under that user id
 * before removing it.
 */
import { createDecipheriv } from 'node:crypto'
import { sampleCodes } from '../build/settings'
import { Refusal } from './lib/answers'
import { bodyOf, service } from './lib/service'
import { member } from './user-orders/samples'
import { findOrder, removeOrder } from './user-orders/store'

/** The partner travel platform. It knows nothing of sessions; identifiers come encrypted. */
export const partner = service()

partner.get('/manageassistant/openapi/jump/tokenAndMemberId', (call) => call.json({ code: '0000', body: { openId: member } }))

/** What the app has encrypted for the partner. */
export function plain(text = ''): string {
  try {
    const decipher = createDecipheriv('aes-128-cbc', sampleCodes.PARTNER_KEY, sampleCodes.PARTNER_VECTOR)
    // final throws when the last block is cut short or its padding does not fit; the catch turns
    // that into a Refusal.
    return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8')
  } catch {
    throw new Refusal('用户信息有误')
  }
}

partner.post('/holistictourism/miniprogram_order_del/', async (call) => {
  const { openId, id } = await bodyOf<{ openId: string; id: string }>(call)
  const { world } = call.var
  removeOrder(world, findOrder(world, { userId: plain(openId) }, id))
  return call.json({ code: '0000', body: {} })
})
