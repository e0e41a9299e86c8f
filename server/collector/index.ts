/*
 * Takes in batches of tracking records, keeps the accepted ones apart for each world and hands
 * them back on request. Both posting routes run through `accept`, which is told the list to fill
 * and the field that holds the time. A batch is stored only after the project, the presence of a
 * first record and the keyed digest have been checked, in that order.
 */
import { createHmac } from 'node:crypto'
import { ciphers } from '../../src/core/config/ciphers'
import { sampleCodes } from '../../build/settings'
import { fail, ok } from '../lib/answers'
import { bodyOf, service, type Call } from '../lib/service'
import { perWorld } from '../lib/world'

interface Batch {
  projectId: string
  anonymousId: string
  dataAbstract: string
  data: TrackRecord[]
}

type TrackRecord = Record<string, unknown>

/** Everything that was accepted, in order of arrival. */
const received = perWorld(() => ({ events: [] as TrackRecord[], pageViews: [] as TrackRecord[] }))

export const collector = service()

collector.get('/api/server/time', (call) => call.json({ code: 200, time: Date.now() }))

collector.post('/client/api/event', (call) => accept(call, 'events', 'triggerTime'))
collector.post('/client/api/track', (call) => accept(call, 'pageViews', 'visitTime'))

collector.get('/received', (call) => ok(call, received(call.var.world)))

/** An accepted batch is answered without a body. */
async function accept(call: Call, kind: 'events' | 'pageViews', timeField: string) {
  const batch = await bodyOf<Batch>(call)
  const token = sampleCodes.COLLECTOR_TOKEN
  const isOurs = batch.projectId === token && call.req.header('appKey') === token && call.req.header('projectId') === token
  if (!isOurs) return fail(call, 'unknown project', 403)
  const first = batch.data?.[0]
  // This has to come before the digest, which reads values from the first record; missing or empty
  // `data` ends here.
  if (!first) return fail(call, 'empty batch', 400)
  // The sender must join the same parts in the same order. An event with trackId 7 and triggerTime
  // 1000 ends in `&trackId=7&triggerTime=1000`.
  const signed = `projectId=${token}&anonymousId=${batch.anonymousId}&trackId=${first.trackId}&${timeField}=${first[timeField]}`
  const digest = createHmac(ciphers.keyedDigest, sampleCodes.COLLECTOR_KEY).update(signed).digest('hex')
  if (batch.dataAbstract !== digest) return fail(call, 'wrong digest', 403)
  received(call.var.world)[kind].push(...(batch.data ?? []))
  return call.body(null, 200)
}
