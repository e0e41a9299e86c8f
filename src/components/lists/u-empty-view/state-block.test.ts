// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { feedback } from '@/platform/feedback'
import { passOnMessage, showServerMessage } from '@/core/service/server-message'
import StateBlock from './state-block.vue'

// The last number is how often `onAct` is expected, and it also decides whether the button is
// tapped. With 0 the test shows only that mounting doesn't ask again by itself.
test.each([
  ['订单不存在', '返回', 0],
  ['当前访问人数较多，请稍后再试', '重试', 1],
])('says "%s" once, with the way on that helps', (refusal, way, asked) => {
  const onAct = vi.fn()
  const view = document.createElement('div')
  passOnMessage(refusal)
  const app = createApp(StateBlock, { failed: true, refusal, onAct })
  app.mount(view)
  expect(view.querySelector('p')?.textContent).toBe(refusal)
  // The same refusal arrives before and after the mount; in neither order may a notice repeat what
  // the block already says.
  passOnMessage(refusal)
  expect(feedback.notice).toBeUndefined()
  const button = view.querySelector('button')!
  expect(button.textContent).toBe(way)
  if (asked) button.click()
  expect(onAct).toHaveBeenCalledTimes(asked)
  app.unmount()
})

test('a page that offers to ask again needs no message over it, unless that says more', () => {
  const view = document.createElement('div')
  passOnMessage('系统繁忙，请稍后再试')
  const app = createApp(StateBlock, { failed: true })
  app.mount(view)
  expect(feedback.notice).toBeUndefined()
  // A text that says something else must still become a notice, even while the block is mounted.
  passOnMessage('您的账号已被冻结')
  expect(feedback.notice?.title).toBe('您的账号已被冻结')
  app.unmount()
})

test('why a tap failed stays, though what loads beside it fails too', () => {
  // The order counts: the message shown for the tap comes first, and neither the later one nor the
  // mounted block may replace it.
  showServerMessage('下单人数较多，请稍后再试')
  passOnMessage('系统繁忙，请稍后再试')
  const app = createApp(StateBlock, { failed: true })
  app.mount(document.createElement('div'))
  expect(feedback.notice?.title).toBe('下单人数较多，请稍后再试')
  app.unmount()
})

test('says what has to be read once, however many calls are refused with it', () => {
  const refusal = '您购买的场次与已有订单的观演时间冲突，请重新选择场次'
  passOnMessage(refusal)
  passOnMessage(refusal)
  showServerMessage(refusal)
  expect(feedback.modals.map(({ content }) => content)).toEqual([refusal])
  // `feedback` is shared by the tests here, so the open modal is answered before this one ends.
  feedback.modals[0]!.answer(true)
})
