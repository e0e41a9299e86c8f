// @vitest-environment happy-dom
import { afterEach, expect, it, test, vi } from 'vitest'
import { maskRankingNick, rankingTimeWindow } from '@/core/apis/trekla/ranking'
import { clockPointLabel, formatDurationHours, formatHms, groupThousands } from './formatters'
import { timeText } from './pages/achievement/activity-record/record-actions'
import { amountOf } from './pages/achievement/points/amount'
import { standingOf } from './pages/rank/standing'

// Brings back the real clock even after a failed test, so a faked date doesn't reach the next one.
afterEach(() => void vi.useRealTimers())

// The texts are computed while the table is built; the test body only compares them. 3725 seconds
// are 1 hour, 2 minutes and 5 seconds, and 45 seconds don't fill a minute, so nothing is left of
// them. In the points rows a sign in the amount wins over the operation, and type 3 drops it. The
// rank rows show that place 57 counts with a value of 25 000 but not with 5000. A number beginning
// with 139 is masked, one beginning with 120 is left as it is.
test.each<[unknown, string]>([
  [formatHms(3725), '01:02:05'],
  [formatHms(360_000), '100:00:00'],
  [formatDurationHours(90, true), '1小时30分钟'],
  [formatDurationHours('3600'), '1小时'],
  [formatDurationHours(45), '0小时'],
  [groupThousands(1_234_567.5), '1,234,567.5'],
  [groupThousands('-1234'), '-1,234'],
  [groupThousands('许多'), '0'],
  [clockPointLabel({ id: '1', longitude: 0, latitude: 0, locationName: '金顶', mustClockFlag: true, rewardPoints: 5 }), '金顶 (必打卡，可获5积分)'],
  [clockPointLabel({ id: '1', longitude: 0, latitude: 0, locationName: '金顶', rewardPoints: 0 }), '金顶'],
  [timeText({ userActivityId: '1', activityId: '1', hikingStatus: 0, timeSpent: 3725 }), '已用时1小时2分钟'],
  [timeText({ userActivityId: '1', activityId: '1', hikingStatus: 2, timeSpent: 3725 }), '用时0小时'],
  [amountOf({ changePoints: '100', type: 1, operation: 2 }), '- 100'],
  [amountOf({ changePoints: '-1500', type: 1, operation: 2 }), ' -1,500'],
  [amountOf({ changePoints: '-200', type: 3 }), ' 200'],
  [standingOf({ userId: '1', sort: 57, value: 25_000 }), '第57名'],
  [standingOf({ userId: '1', sort: 57, value: 5000 }), '未上榜'],
  [standingOf({ userId: '1', sort: 150, value: 25_000 }), '未上榜（第150名）'],
  [standingOf({ userId: '1' }), '未上榜'],
  [maskRankingNick({ userId: '1', userNick: '小周13985010077' }).userNick, '小周139****0077'],
  [maskRankingNick({ userId: '1', userNick: '12085010077' }).userNick, '12085010077'],
  [maskRankingNick({ userId: '1' }).userNick, 'Varnelo用户'],
])('%s reads %s', (text, expected) => {
  expect(text).toBe(expected)
})

it('counts a board from the first to the last second of its time', () => {
  // Months count from 0, so 4 is May, which lies in the second quarter: range 3 therefore runs
  // from April to June. Only Date is faked, real timers go on.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 15, 12) })
  // Object.values follows the order of the keys, so the start must come before the end in the
  // returned object.
  const windows = [1, 2, 3, 4].map((range) => Object.values(rankingTimeWindow(range)).join(' – '))
  expect(windows).toEqual([
    '2026-05-15 00:00:00 – 2026-05-15 23:59:59',
    '2026-05-01 00:00:00 – 2026-05-31 23:59:59',
    '2026-04-01 00:00:00 – 2026-06-30 23:59:59',
    '2026-01-01 00:00:00 – 2026-12-31 23:59:59',
  ])
  // A range outside 1 to 4 must throw instead of falling back to some default time.
  expect(() => rankingTimeWindow(5)).toThrow('range type error')
})
