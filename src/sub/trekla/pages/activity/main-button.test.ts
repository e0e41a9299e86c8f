/*
 * Checks the clock-in window of an activity and the button that follows from it. The first half
 * drives computeClockWindow with fixed moments and with senseless times; the second passes the
 * window from clockWindowOf on to footerButton, along with the activity and the sign-in state.
 * Nearly all cases hand in the moment themselves, and one freezes the clock instead.
 */
import { afterEach, describe, expect, it, test, vi } from 'vitest'
import type { ActivityDetail } from '@/core/apis/trekla/activities'
import { clockWindowOf, computeClockWindow } from './clock-window'
import { footerButton } from './main-button'

// Undoes the console spy, the time zone and the frozen clock, which would otherwise reach into the
// tests that follow.
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

/**
 * Starts after the daily opening and ends before the daily closing, so the first and the last day
 * have shorter windows than the day between.
 */
const [start, end] = ['2026-05-01 10:00:00', '2026-05-03 12:00:00']

// Daily hours of 08:00 to 18:00 are cut to the activity: the first day opens at 10:00, the last
// closes at 12:00:00 sharp. A daily closing lasts through its minute, so 18:00:30 is still in
// time.
test.each([
  ['2026-05-01 09:00', ['2026-05-01 10:00:00', '2026-05-01 18:00:59'], '活动尚未开始'],
  ['2026-05-02 07:59:59', ['2026-05-02 08:00:00', '2026-05-02 18:00:59'], '打卡尚未开始'],
  ['2026-05-02 18:00:30', ['2026-05-02 08:00:00', '2026-05-02 18:00:59'], '可以打卡'],
  ['2026-05-02 18:30', ['2026-05-02 08:00:00', '2026-05-02 18:00:59'], '已过打卡时间'],
  ['2026-05-03 12:30', ['2026-05-03 08:00:00', '2026-05-03 12:00:00'], '活动已结束'],
])('at %s one may clock in within %s: %s', (now, actualRange, reason) => {
  expect(computeClockWindow(now, start, end, '08:00', '18:00')).toMatchObject({ actualRange, reason, canCheckIn: reason === '可以打卡' })
})

it('refuses times that make no sense, and a page goes on without a window', () => {
  expect(() => computeClockWindow('gestern', start, end, '08:00', '18:00')).toThrow('日期格式无效')
  expect(() => computeClockWindow(start, end, start, '08:00', '18:00')).toThrow('活动开始时间必须小于活动结束时间')
  expect(() => computeClockWindow(start, start, end, '18:00', '08:00')).toThrow('打卡开始时间必须小于结束时间')
  // Reversed seconds within one minute don't throw, unlike the reversed hours above.
  expect(computeClockWindow(start, start, end, '08:30:40', '08:30:10').existInite).toBe(false)
  vi.spyOn(console, 'warn').mockReturnValue()
  expect(clockWindowOf({ id: '1' })).toBeUndefined()
})

it('goes by the clocks of the province, wherever the phone stands', () => {
  vi.stubEnv('TZ', 'America/New_York')
  // This is 21:00 of the evening before in New York, past closing there, so reading the phone's
  // own clock would give false.
  vi.useFakeTimers({ now: new Date('2026-05-02T09:00:00+08:00') })
  const detail = { id: '1', startTime: start, endTime: end, clockStartTime: '08:00', clockEndTime: '18:00' }
  expect(clockWindowOf(detail)?.canCheckIn).toBe(true)
})

describe('the main button', () => {
  // Lays the fields over a running activity. Where there is no button, the empty object makes both
  // parts undefined.
  const button = (fields: Partial<ActivityDetail>, { now = '2026-05-02 09:00', isSignedIn = true } = {}) => {
    const detail: ActivityDetail = { id: '1', startTime: start, endTime: end, activityFormat: 'LINE', activityStatus: 1, ...fields }
    const { text, act } = footerButton(detail, clockWindowOf(detail, now), isSignedIn) ?? {}
    return [text, act]
  }

  // A row without a third entry expects a button that is off. A totalLimit of 0 sets no limit, so
  // 50 attempts still leave another; 2 of 2 leave none. Status 6 has no entry of its own and falls
  // back to the start.
  test.each<[Partial<ActivityDetail>, string, string?]>([
    [{}, '开始挑战', 'start'],
    [{ hikingStatus: 0 }, '继续完成', 'continue'],
    [{ hikingStatus: 1, totalLimit: 0, partakeCount: 50 }, '再次挑战', 'start'],
    [{ hikingStatus: 1, totalLimit: 2, partakeCount: 2 }, '已完成，查看成绩', 'results'],
    [{ hikingStatus: 2, totalLimit: 2, partakeCount: 1 }, '再次挑战', 'start'],
    [{ hikingStatus: 2, totalLimit: 2, partakeCount: 2 }, '超时未完成'],
    [{ hikingStatus: 6, totalLimit: 1, partakeCount: 1 }, '开始挑战', 'start'],
    [{ activityStatus: 2 }, '活动已结束'],
    [{ activityStatus: 2, hikingStatus: 1 }, '已完成，查看成绩', 'results'],
    [{ activityStatus: 3, hikingStatus: 1 }, '活动已终止'],
    [{ activityShelfStatus: false, hikingStatus: 0 }, '已下架'],
    [{ activityFormat: 'CUSTOM', unlockFlag: false, hikingStatus: 0 }, '购买解锁路线', 'buy'],
    [{ activityFormat: 'CUSTOM', unlockFlag: true }, '购买解锁路线', 'buy'],
    [{ activityFormat: 'CUSTOM', unlockFlag: true, hikingStatus: 0 }, '继续完成', 'continue'],
  ])('of %o says %s', (fields, ...expected) => {
    expect(button(fields)).toEqual([expected[0], expected[1]])
  })

  it('says when it begins, and sells to guests first', () => {
    expect(button({ activityStatus: 0 }, { now: '2026-04-28 09:00' })).toEqual(['2026-05-01 10:00 开始', undefined])
    expect(button({ activityStatus: 0 }, { now: '2026-05-01 09:00' })).toEqual(['10:00 开始', undefined])
    // Without a status the window decides: 4 May lies after the end.
    expect(button({ activityStatus: undefined }, { now: '2026-05-04 09:00' })).toEqual(['活动已结束', undefined])
    expect(button({ activityFormat: 'CUSTOM', activityStatus: 0 }, { isSignedIn: false })).toEqual(['购买解锁路线', 'buy'])
  })
})
