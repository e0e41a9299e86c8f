/*
 * Tests which nights `useStay` holds as time passes, and when `useNightsWanted` passes them on to
 * a search. The page hooks are replaced by ones that store their callback in `page`, so a test
 * opens or shows the page by calling it.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { stayText, type Stay } from './stay'
import { useNightsWanted, useStay } from './use-stay'

/**
 * Hoisted because `vi.mock` runs before the imports and its factory needs this object.
 */
const page = vi.hoisted(() => ({ show: () => {}, load: (_query: { date: string }) => {} }))
vi.mock('@/platform/pages', () => ({
  onLoad: (read: typeof page.load) => (page.load = read),
  onShow: (look: () => void) => (page.show = look),
}))
vi.mock('@/core/composables/on-new-day')

it('keeps the night that has begun until its morning', () => {
  setActivePinia(createPinia())
  vi.useFakeTimers({ now: provinceTime('2026-12-27 00:30') })
  // With -1 the night of the 26th is accepted although it is already the 27th; at 09:00 its limit
  // of 06:00 has passed and it is dropped.
  const stay = useStay({ earliest: -1 })
  const lastNight = (stay.value = ['2026-12-26', '2026-12-27'])
  page.show()
  expect(stay.value).toEqual(lastNight)
  vi.setSystemTime(provinceTime('2026-12-27 09:00'))
  page.show()
  expect(stay.value).toEqual(['2026-12-27', '2026-12-28'])
  vi.useRealTimers()
})

// A link with tonight's dates stores nothing, so the list stays whole. The same dates set by hand
// are stored and do narrow it.
it('narrows a list only to nights that somebody chose', () => {
  setActivePinia(createPinia())
  const stay = useStay()
  const nights = useNightsWanted(stay)
  const tonight = stay.value
  const open = (date: Stay) => page.load({ date: stayText(date) })
  open(tonight)
  expect(nights.value).toEqual({})
  open(['2099-05-01', '2099-05-03'])
  expect(nights.value).toEqual({ beginDate: '2099-05-01', endDate: '2099-05-03' })
  stay.value = tonight
  expect(nights.value).toEqual({ beginDate: tonight[0], endDate: tonight[1] })
})
