// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { base64UrlEncode } from '@/core/utils/base64-url'
import { digest } from '@/core/utils/digest'
import { setting } from '@/core/config/settings'
import { partnerSignature } from './partner-platform'

// An "&" belongs to the entry before it: `a=1` keeps its own although `b` adds nothing, while a
// skipped first entry leaves none.
test.each([
  [{ b: 1, a: true }, 'a=true&b=1'],
  [{ a: 1, b: {} }, 'a=1&'],
  [{ a: [], b: 1, c: null }, 'b=1&'],
])('signs %o as the partner reads it', async (body, text) => {
  const expected = base64UrlEncode(await digest(base64UrlEncode(text) + setting('PARTNER_SECRET')))
  expect(await partnerSignature(body)).toBe(expected)
})
