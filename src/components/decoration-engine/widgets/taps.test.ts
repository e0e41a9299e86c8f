// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { getCurrentPages, navigateTo, startPages } from '@/platform/pages'
import { routes } from '@/core/config/routes'
import { DecorationJumpType } from '@/core/enums/decoration-jump-type'
import { followJump } from './taps'

test('a jump whose code comes late opens nothing over the page that the user went on to', async () => {
  startPages({ routes })
  const top = () => getCurrentPages().slice(-1)[0].path
  const article = { jumpType: DecorationJumpType.FORWARD_ESSAY, jumpContent: '1' }

  // Not awaited, so the user moves on while the jump still waits for its code; `watchStay` then
  // tells it to stop.
  const late = followJump(article)
  await navigateTo('/sub/message/pages/index')
  await late
  expect(top()).toBe('/sub/message/pages/index')

  // The same target leads again, since its key left `underWay` when the first attempt ended.
  await followJump(article)
  expect(top()).toBe('/sub/mine/pages/article/index')
})
