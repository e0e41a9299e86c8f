// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { useLocationStore } from '@/core/stores/location'
import { useStartOfDrive } from './drive'

const zunyi = { latitude: 27.7, longitude: 106.93 }
/**
 * Vitest moves `vi.mock` above the imports, so its factory can only use a variable that
 * `vi.hoisted` has moved up as well.
 */
const findsPhoneAt = vi.hoisted(() => vi.fn())
vi.mock('../phone-place', () => ({ findPhoneUnasked: findsPhoneAt }))

// The second place is 0.0001 degrees off each way, some 15 metres and far below the 500 that
// count; the first is many kilometres away.
it.each([
  ['once more where the phone is found elsewhere', zunyi, 1],
  ['once where it has hardly moved', { latitude: 26.5726, longitude: 106.7186 }, 0],
  ['once where nobody may know', undefined, 0],
])('reckons a drive %s', async (_, found, times) => {
  setActivePinia(createPinia())
  void useLocationStore().setLocation({ latitude: 26.5725, longitude: 106.7186 })
  findsPhoneAt.mockResolvedValue(found)
  const stack = startPages({ routes })
  await navigateTo('/sub/hotel/pages/home/details/index?id=2001')
  const again = vi.fn()
  const setup = () => {
    // The returned function is called at once because it records the start; without a start, the
    // load hook has nothing to compare and never calls `again`.
    useStartOfDrive(again)()
    return () => null
  }
  createApp({ setup }).provide(pageKey, stack.top.value!).mount(document.createElement('div'))
  // The hook is registered during setup, so loading has to come after mounting.
  stack.top.value!.load()
  // A timer runs after the pending promises, so the mocked search has been dealt with before the
  // calls are counted.
  await new Promise((resolve) => setTimeout(resolve))
  expect(again).toHaveBeenCalledTimes(times)
})
