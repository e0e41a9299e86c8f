/*
 * Sends batches of events and page views to the collector and answers whether they were accepted.
 * Both senders wait for the clock offset, strip local fields and correct the times, then hand the
 * batch to `post`, which adds the client's description and a keyed digest. A batch needs at least
 * one record, because the digest uses the first one's time and `trackId`.
 */
import { httpRequest } from '@/platform/http'
import { store } from '@/platform/storage'
import { appConfig } from '@/core/config'
import { setting } from '@/core/config/settings'
import { digest, keyedDigest } from '@/core/utils/digest'
import { describeClient } from './client'
import { createClock } from './clock'
import { readTrackTime, shortId, trackTime, type CustomEventRecord, type PageViewRecord } from './records'
import { trackedUserId } from './user-id'

const kitVersion = '2.0.7-alpha.4'
const timeout = 10_000

/**
 * Both senders share this clock, and so one measurement; a failed request counts as an offset of
 * 0.
 */
const clockOffset = createClock(async () => {
  const { data } = await httpRequest({ url: `${appConfig.collector}/api/server/time`, timeout })
  return data
})

/** Made once for an installation. */
function anonymousId(): string {
  const key = 'v_anonId'
  // The stored id wins; a new one is made only when there is none, and is then kept.
  const id = store.get(key) || shortId()
  store.set(key, id)
  return id
}

/**
 * An offset of -9000 turns 09:05:07 into 09:04:58; with 0 the text stays untouched and isn't
 * parsed.
 */
const corrected = (time: string, offset: number) => (offset ? trackTime(readTrackTime(time) + offset) : time)

export async function sendEvents(records: CustomEventRecord[]): Promise<boolean> {
  const offset = await clockOffset()
  // The digests are awaited together, and `Promise.all` keeps the order of the records, so
  // `data[0]` is still the first one.
  const data = await Promise.all(
    records.map(async ({ key: _key, ...record }) => ({
      ...record,
      triggerTime: corrected(record.triggerTime, offset),
      page: { ...record.page, pageId: await digest(record.page.path) },
    })),
  )
  // Taken from `data`, after the correction, so that the signed time equals the one in the body.
  return post('/client/api/event', data, `triggerTime=${data[0].triggerTime}`)
}

export async function sendPageViews(records: PageViewRecord[]): Promise<boolean> {
  const offset = await clockOffset()
  const data = records.map(({ key: _key, uid: _uid, ...record }) => ({
    ...record,
    visitTime: corrected(record.visitTime, offset),
  }))
  return post('/client/api/track', data, `visitTime=${data[0].visitTime}`)
}

/** Whether the collector has accepted the batch; false too when no answer came. */
async function post(path: string, data: { trackId: string }[], signedTime: string): Promise<boolean> {
  const projectId = setting('COLLECTOR_TOKEN')
  // The id is read once here, so the signed text and the body carry the same one.
  const client = { ...describeClient(), anonymousId: anonymousId() }
  const signed = `projectId=${projectId}&anonymousId=${client.anonymousId}&trackId=${data[0].trackId}&${signedTime}`
  try {
    const answer = await httpRequest({
      url: appConfig.collector + path,
      method: 'POST',
      headers: { appKey: projectId, projectId },
      data: {
        ...client,
        data,
        lsi: `${setting('COLLECTOR_SIGNATURE')}#${kitVersion}`,
        projectId,
        userId: trackedUserId(),
        dataAbstract: await keyedDigest(signed, setting('COLLECTOR_KEY')),
      },
      timeout,
    })
    return answer.statusCode >= 200 && answer.statusCode < 300 && isAcceptance(answer.data)
  } catch {
    return false
  }
}

/**
 * An empty body counts as acceptance and an object needs the code 200. Text that isn't empty, such
 * as an HTML page, is a refusal even with status 200.
 */
const isAcceptance = (body: unknown) => !body || (typeof body === 'object' && 'code' in body && body.code === 200)
