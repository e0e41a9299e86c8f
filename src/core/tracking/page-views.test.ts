/*
 * Runs the page view timer on a fake clock and compares what it reports: a start, a heartbeat
 * every 11 seconds and an end. Each test gets new views and an empty list of reports.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createPageViews } from './page-views'
import type { PageViewRecord } from './records'

let reports: PageViewRecord[]
let views: ReturnType<typeof createPageViews>
const moment = (route = 'pages/index/index') => ({ time: Date.now(), route, routeBelow: '' })
const told = () => reports.map(({ visitPage, circulation, duration }) => [visitPage, circulation, duration])

beforeEach(() => {
  // The 400 ms matter: `visitTime` keeps whole seconds, so durations count from 09:05:07.000. A
  // look of 2800 ms is 3.2 s and rounds up to 4.
  vi.useFakeTimers({ now: new Date(2026, 2, 3, 9, 5, 7, 400) })
  reports = []
  views = createPageViews({ trackId: '1', domain: 'app', report: (record) => reports.push(record) })
})
afterEach(() => vi.useRealTimers())

test.each([
  ['a glance', 300, [[1, 3, 1]]],
  ['a look', 2800, [[1, 3, 4]]],
  ['a read', 25_000, [[1, 2, 11], [1, 2, 22], [1, 3, 26]]],
])('%s of %i ms', (_, duration, expected) => {
  views.start({}, moment())
  vi.advanceTimersByTime(duration)
  views.end(moment())
  // Another minute must add no heartbeat, which shows that the end has cleared the interval.
  vi.advanceTimersByTime(60_000)
  expect(told()).toEqual([[1, 1, 0], ...expected])
  expect(reports[0].visitTime).toBe('2026-03-03 09:05:07')
})

test('a page left open for ten minutes falls silent, without an end', () => {
  views.start({}, moment())
  vi.advanceTimersByTime(700_000)
  views.pause()
  // One start and 54 heartbeats, the last at 54 * 11 = 594 s. The next would be 605, over the
  // limit of 600, so the view is dropped and `pause` finds nothing to end.
  expect(reports).toHaveLength(55)
  expect(reports[54]).toMatchObject({ circulation: 2, duration: 594 })
})

test('the next page ends the view of the last; only a view that the app interrupted is resumed', () => {
  views.start({ title: 'A' }, moment('a'))
  views.start({ title: 'B' }, moment('b'))
  views.pause()
  views.resume(moment('b'))
  // Does nothing, as the view is running again already.
  views.resume(moment('b'))
  views.end(moment('b'))
  // Does nothing either: `end` has forgotten the options that `pause` keeps.
  views.resume(moment('b'))
  expect(reports.map(({ title, circulation }) => title + circulation)).toEqual(['A1', 'A3', 'B1', 'B3', 'B1', 'B3'])
  expect(new Set(reports.map(({ uid }) => uid)).size).toBe(3)
})
