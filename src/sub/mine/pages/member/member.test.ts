/*
 * Checks the sign-in strip against fixed days and the grade memory against a run of visits. The
 * visits share the phone's storage, so their order matters: each one is compared with what the one
 * before it left there.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { store } from '@/platform/storage'
import { handleMemberGrade } from './grade-memory'
import { weekOf } from './week'

const week = (...signed: number[]) => signed.map((isSign) => ({ isSign, points: 2 }))

// The first day is a Wednesday, so index 2 is today. The second is a Sunday: its week reaches back
// to 23 February, and nothing is ahead.
test.each([
  ['2026-03-04', week(1, 0, 0, 0, 0, 0, 0), ['signed', 'missed', 'due', 'ahead', 'ahead', 'ahead', 'ahead'], ['3.2', '3.3', '今天', '3.5', '3.6', '3.7', '3.8']],
  ['2026-03-01', week(1, 1, 1, 1, 1, 0, 1), ['signed', 'signed', 'signed', 'signed', 'signed', 'missed', 'signed'], ['2.23', '2.24', '2.25', '2.26', '2.27', '2.28', '今天']],
])('shows the week of %s', (today, records, states, dates) => {
  const days = weekOf(records, dayjs(today))
  expect(days.map(({ state }) => state)).toEqual(states)
  expect(days.map(({ date }) => date)).toEqual(dates)
})

test('congratulates a member once for each grade that he reaches, and nobody else', () => {
  const visits: [id: string, grade: number, rose: boolean][] = [
    ['a', 2, false],
    ['a', 3, true],
    ['a', 3, false],
    ['b', 4, false],
    ['b', 5, true],
  ]
  for (const [id, grade, rose] of visits) expect(handleMemberGrade({ id, grade })).toBe(rose)

  store.clear()
  // A missing grade is stored as "0", which counts as no memory, so grade 1 on the next visit is
  // no rise.
  expect(handleMemberGrade({ id: 'a' })).toBe(false)
  expect(handleMemberGrade({ id: 'a', grade: 1 })).toBe(false)
})
