// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useFoodList } from './use-food-list'

const area = ref<{ regionCode: string }>()
/**
 * Holds the resolver of the promise last handed out by `found()`, so the test picks the moment
 * when the area counts as found. The mock reads `area` and `find` only inside its functions, which
 * matters because `vi.mock` is hoisted above these declarations.
 */
let find = () => {}
vi.mock('./use-food-area', () => ({
  useFoodArea: () => ({ area, isComing: ref(false), found: () => new Promise<void>((resolve) => (find = resolve)) }),
}))

const settled = () => new Promise((resolve) => setTimeout(resolve))

it.each([
  ['stays with what there is in the area that is found during the first load', 'guide', false],
  ['says that there is nothing once the area is known', undefined, true],
])('%s', async (_, guide, isEmpty) => {
  area.value = undefined
  const asked: (string | undefined)[] = []
  const told = vi.fn()
  const list = effectScope().run(() =>
    useFoodList(
      async () => {
        const code = area.value?.regionCode
        asked.push(code)
        await settled()
        // Without a code the load brings one record. With a code it brings the guide, or an empty
        // list when `guide` is undefined.
        return { records: code ? [guide].filter(Boolean) : ['elsewhere'], total: 1 }
      },
      () => 0,
    ),
  )!
  list.whenEmpty(told)
  // Changes the region while the first load is still pending, so the list has to reload.
  area.value = { regionCode: '520100' }
  find()
  await vi.waitFor(() => expect(list.view.value.loading).toBe(false))
  // One more turn of the timer queue lets a late or repeated call of `told` show up in the count.
  await settled()
  expect(asked).toEqual([undefined, '520100'])
  expect(told).toHaveBeenCalledTimes(Number(isEmpty))
})
