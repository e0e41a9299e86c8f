// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { useHomeStore } from './home'

// The second answer matters because an emptied block must still count as a block: [] is truthy,
// while '' and false keep the banner's fields out.
test('an answer fills the content blocks, again after one that lacked them, and nothing else', () => {
  setActivePinia(createPinia())
  const home = useHomeStore()
  home.setHomeData({ activityList: null, liveStreamVO: null, regionName: '遵义', checkTips: true })
  expect(home.$state).toMatchObject({ activityList: [], liveStreamVO: { nextInterval: 4 }, regionName: '', checkTips: false })
  home.setHomeData({ activityList: [{ id: 1 }] })
  expect(home.activityList).toEqual([{ id: 1 }])
})
