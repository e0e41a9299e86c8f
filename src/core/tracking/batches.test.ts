// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { localKeys } from '../../../build/local-keys'
import { createServices } from '~server/app'
import { sendEvents, sendPageViews } from './batches'
import { eventRecord, pageViewRecord } from './records'

/**
 * Months count from 0, so this is 3 March 2026, 09:05:07 local time.
 */
const moment = { time: new Date(2026, 2, 3, 9, 5, 7).getTime(), route: 'pages/index/index', routeBelow: '' }

test('the collector accepts what the app sends, and gets none of the marks of the phone', async () => {
  const services = createServices(localKeys())
  // Requests of the app go straight to the services in this process, without a network.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => services.fetch(new Request(url, init)))
  // The segment 0 shows that a falsy value still reaches the collector.
  const event = eventRecord({ $event_code: 'tap', $busSegment: 0 }, moment, '17')
  const view = pageViewRecord({ title: '首页' }, moment, { trackId: '17', domain: 'app', visitPage: 1 })

  // `key` is added here to show that the sender strips it.
  expect(await sendEvents([{ ...event, key: 'k' }])).toBe(true)
  expect(await sendPageViews([{ ...view, key: 'k' }])).toBe(true)

  const answer = await services.fetch(new Request('http://local/-/collector/received'))
  const { data } = await answer.json()
  expect(data.events).toMatchObject([{ event: 'tap', busSegment: 0, module: '', page: { path: 'pages/index/index' } }])
  // The time arrives as it was recorded, which it does only with a clock offset of 0.
  expect(data.pageViews).toMatchObject([{ title: '首页', visitTime: '2026-03-03 09:05:07', circulation: 1 }])
  expect(data.events[0]).not.toHaveProperty('key')
  // `uid` is taken out of page views by `sendPageViews`, together with `key`.
  expect(data.pageViews[0]).not.toHaveProperty('uid')
})
