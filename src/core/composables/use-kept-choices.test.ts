// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { createApp, ref, type Ref } from 'vue'
import { navigateTo, reLaunch, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { keepTokens } from '../session-token'
import { useKeptChoices } from './use-kept-choices'

const trip = '/sub/road/pages/order-pay/index?productId=4002'

/** Of the page on top, as somebody finds it. */
async function findChoice(stack: ReturnType<typeof startPages>): Promise<Ref<string | undefined>> {
  // Handed back only after the restore has settled, so a value that is still undefined means
  // nothing was found.
  const day = ref<string>()
  let isBack: Promise<void> | undefined
  const setup = () => {
    isBack = useKeptChoices({ day })
    return () => null
  }
  createApp({ setup }).provide(pageKey, stack.top.value!).mount(document.createElement('div'))
  await isBack
  return day
}

it('finds what was chosen again after a reload, for the same thing alone, and begins anew when the page is opened', async () => {
  keepTokens('token')
  const stack = startPages({ routes })
  await navigateTo(trip)
  const day = await findChoice(stack)
  day.value = '2026-05-01'
  const reload = async (productId: string) => {
    await reLaunch('/pages/index/index')
    // Puts the page back as restored instead of opened, which is what spares its draft.
    stack.restore([{ path: stack.top.value!.path, query: {} }, { path: '/sub/road/pages/order-pay/index', query: { productId } }])
    return (await findChoice(stack)).value
  }
  // A watcher writes the draft some time after the choice, so the first reload may come too early
  // and is repeated.
  await vi.waitFor(async () => expect(await reload('4002')).toBe('2026-05-01'))
  // The draft is bound to the whole query, so another product doesn't match. Nothing is chosen
  // here either, so the draft for 4002 isn't overwritten and the next line still finds it.
  expect(await reload('4001')).toBeUndefined()
  expect(await reload('4002')).toBe('2026-05-01')
  await reLaunch(trip)
  expect((await findChoice(stack)).value).toBeUndefined()
})
