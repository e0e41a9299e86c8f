import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { useStay } from './use-stay'

const page = vi.hoisted(() => ({ show: () => {} }))
vi.mock('@/platform/pages', () => ({ onLoad: () => {}, onShow: (look: () => void) => (page.show = look) }))
vi.mock('@/core/composables/on-new-day')

it('keeps the night that has begun until its morning', () => {
  setActivePinia(createPinia())
  vi.useFakeTimers({ now: provinceTime('2026-12-27 00:30') })
  const stay = useStay({ earliest: -1 })
  const lastNight = (stay.value = ['2026-12-26', '2026-12-27'])
  page.show()
  expect(stay.value).toEqual(lastNight)
  vi.setSystemTime(provinceTime('2026-12-27 09:00'))
  page.show()
  expect(stay.value).toEqual(['2026-12-27', '2026-12-28'])
  vi.useRealTimers()
})
