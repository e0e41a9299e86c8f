/*
 * Checks how addresses are compared, changed and read. Prefixes must match by parsed origin and
 * whole folders, not as text; merging must not alter the values it keeps; and the two query
 * readers differ in what they decode and convert.
 */
import { expect, test } from 'vitest'
import { buildQuery, parseDecodedQuery, parseQuery } from './query'
import { matchesPrefix, mergeUrlParams } from './url'

const shop = 'https://shop.example/#/'

// What stands before "@" is user information, so that address has the origin evil.example.
// `/assistant-old` fails because a slash must follow the folder, and a query before "#" plays no
// part.
test.each<[string, string | undefined, boolean]>([
  ['https://shop.example/#/goods?itemId=1', shop, true],
  ['https://shop.example/?from=app#/goods', shop, true],
  ['https://shop.example/', 'https://shop.example', true],
  ['https://shop.example/assistant#/x', 'https://shop.example/assistant/', true],
  ['https://evil.example/?a=https://shop.example/#/', shop, false],
  ['https://shop.example.evil.example/#/', shop, false],
  ['https://shop.example@evil.example/#/', shop, false],
  ['https://shop.example/assistant-old', 'https://shop.example/assistant', false],
  ['https://shop.example/#/pages/other', 'https://shop.example/#/pages/assistant', false],
  ['https://shop.example/', '', false],
  ['https://shop.example/', undefined, false],
  ['/pages/index/index', '', false],
])('%s lies below %s: %s', (url, prefix, expected) => {
  expect(matchesPrefix(url, prefix)).toBe(expected)
})

// Kept pairs come first and added ones last. A kept pair is shown decoded unless that would
// uncover a sign such as "&", "+" or "%": `a%2Bb` stays, since a bare plus can read as a blank.
test.each<[string, Record<string, unknown>, string]>([
  ['/a/b?x=1&y=2', { y: 3, z: null }, '/a/b?x=1&y=3'],
  ['/a/b?x=1&y=2', { x: null }, '/a/b?y=2'],
  ['/a/b', { list: [1, 2] }, '/a/b?list=[1,2]'],
  ['/a/b?name=%E9%BB%84', {}, '/a/b?name=黄'],
  ['https%3A%2F%2Fx%2F%3Fa%3D1', { b: 2 }, 'https://x/?a=1&b=2'],
  ['https://x/?back=https%3A%2F%2Fy%3Fa%3D1%26b%3D2', { c: 3 }, 'https://x/?back=https%3A%2F%2Fy%3Fa%3D1%26b%3D2&c=3'],
  ['https://x/?off=50%', { c: 3 }, 'https://x/?off=50%&c=3'],
  ['https://x/?sign=a%2Bb', {}, 'https://x/?sign=a%2Bb'],
  ['https://x/#/page?a=1', { b: 2 }, 'https://x/#/page?a=1&b=2'],
  ['https://x/?a=1#part', { b: 2 }, 'https://x/?a=1&b=2#part'],
  ['https://x/', { b: '1&admin=1', ticket: 'a%3D' }, 'https://x/?b=1%26admin=1&ticket=a%3D'],
])('%s with %o', (url, params, expected) => {
  expect(mergeUrlParams(url, params)).toBe(expected)
})

test('a query is written and read', () => {
  // Null drops the key, while an empty text keeps it.
  expect(buildQuery({ a: 1, b: null, c: '' })).toBe('?a=1&c=')
  expect(buildQuery({})).toBe('')
  expect(buildQuery({ url: 'https://x/?a=1' }, { encode: false })).toBe('?url=https://x/?a=1')
  // `007` is no valid JSON number and stays a text; a value ends at a second "=", and an escape
  // that can't be decoded stays as written.
  expect(parseQuery('/p?n=12&on=true&name=%E9%BB%84&id=007&x=a=b&bad=50%')).toEqual({
    n: 12,
    on: true,
    name: '黄',
    id: '007',
    x: 'a',
    bad: '50%',
  })
  // The address is decoded as a whole before it is split, and its values stay texts: '1', not 1.
  expect(parseDecodedQuery('https%3A%2F%2Fx%2Fqr%3Fext%3D1%26qrCode%3D2')).toEqual({ ext: '1', qrCode: '2' })
  // `%25E9` needs two rounds of decoding, while `%u9EC4` is turned into its character by its
  // hexadecimal code.
  expect(parseDecodedQuery('/p?name=%25E9%25BB%2584&old=%u9EC4')).toEqual({ name: '黄', old: '黄' })
})
