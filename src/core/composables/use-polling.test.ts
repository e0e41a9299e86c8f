/*
 * Checks that polling begun after its scope has ended shows no loading notice.
 */
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { feedback } from '@/platform/feedback'
import { usePolling } from './use-polling'

vi.mock('@/platform/pages', () => ({ onUnload: vi.fn(), usePagePause: () => () => Promise.resolve() }))

test('a page that was left before the first question waits for nothing', () => {
  const scope = effectScope()
  const poll = scope.run(usePolling)!
  scope.stop()
  // Not awaited: once closed, `poll` returns a promise that never settles.
  void poll(async () => 'an answer', { loading: '请稍等...' })
  expect(feedback.notice).toBeUndefined()
})
