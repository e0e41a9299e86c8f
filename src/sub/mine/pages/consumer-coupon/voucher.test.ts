// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { voucherTime } from './voucher'

// The start in 2999 stays ahead of the real clock, which isn't replaced here. The last row shows
// that no dash is left when both dates are absent.
test.each([
  [{ couponEndTime: '2026-05-01 18:00:00' }, false, '有效期至2026/05/01 18:00'],
  [{ couponStartTime: '2999-05-01 08:00:00' }, false, '2999/05/01 08:00生效'],
  [{}, false, '长期有效'],
  [{ couponStartTime: '2026-04-01', couponEndTime: '2026-05-01' }, true, '2026/04/01-2026/05/01'],
  [{}, true, ''],
])('a voucher with %o reads as long as it is good, over: %s', (voucher, isOver, text) => {
  expect(voucherTime(voucher, isOver)).toBe(text)
})
