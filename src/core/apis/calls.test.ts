// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import { feedback } from '@/platform/feedback'
import { wasDone } from './calls'

// The notice outlives a test: without this reset, one raised by an earlier row would still be
// there when the refused row expects none.
beforeEach(() => {
  feedback.notice = undefined
})

test.each([
  ['done', { code: 200, data: true }, true, undefined],
  ['heard but not done', { code: 200, msg: 'success', data: false }, false, '请求异常'],
  ['heard, with nothing said', { code: 200 }, false, '请求异常'],
  ['refused, which was told on its way', { code: 500, msg: '系统繁忙' }, false, undefined],
])('what was asked for is %s', (_, answer, isDone, told) => {
  expect(wasDone(answer)).toBe(isDone)
  // A code of 500 leaves it undefined.
  expect(feedback.notice?.title).toBe(told)
})
