/*
 * Checks the masks for personal data against literal results, then the Base64 that carries an
 * address in a URL.
 */
import { expect, test } from 'vitest'
import { base64UrlDecode, base64UrlEncode } from './base64-url'
import { maskIdCardNumber, maskMiddle, maskName, maskNumber, maskOrderPhone, maskPhone, maskPurchaserName } from './mask'

// The masks run while the table is built, so a row holds finished text. Eleven digits meet 3 + 4
// shown characters and four stars.
test.each([
  [maskPhone('13812345678'), '138****5678'],
  [maskPhone(13812345678), '138****5678'],
  [maskOrderPhone(13812345678), '138****5678'],
  [maskNumber(13812345678, 4, 4), '138****5678'],
  [maskName('欧阳芳'), '**芳'],
  [maskName(''), ''],
  [maskMiddle('欧阳芳'), '欧*芳'],
  [maskMiddle('芳'), '芳'],
  [maskPurchaserName('欧阳小芳'), '欧*芳'],
  [maskPurchaserName('杨芳'), '杨*'],
  [maskPurchaserName('芳'), '芳'],
  [maskIdCardNumber('52010219900307123X'), '5***************X'],
  [maskIdCardNumber('E1234A678'), 'E1234A678'],
  [maskNumber('52010219900307123X'), '520********123X'],
  [maskNumber('E123'), 'E**3'],
])('shows %s', (text, expected) => {
  expect(text).toBe(expected)
})

test('an address travels as URL-safe text', () => {
  const address = '/订单?name=黄&x=1~?>'
  expect(base64UrlEncode(address)).toMatch(/^[\w-]+$/)
  expect(base64UrlDecode(base64UrlEncode(address))).toBe(address)
  // A space and an exclamation mark are no Base64: the decoder answers with empty text instead of
  // throwing.
  expect(base64UrlDecode('not base64!')).toBe('')
})
