/*
 * Pins down how a text is cut around a keyword: plain and marked parts take turns, beginning with
 * a plain one, so a match at an end or beside another leaves an empty string.
 */
import { expect, it } from 'vitest'
import { markedParts } from './marked-parts'

// Signs such as the dot match only themselves.
it.each([
  ['黄果树瀑布', '果树', false, ['黄', '果树', '瀑布']],
  ['黄果树瀑布', '布果', true, ['黄', '果', '树瀑', '布', '']],
  ['axb and a.b', 'a.b', false, ['axb and ', 'a.b', '']],
  ['价格-(1)*[2]\\', '-(1)*[2]\\', true, ['价格', '-', '', '(', '', '1', '', ')', '', '*', '', '[', '', '2', '', ']', '', '\\', '']],
  ['<b>天河潭</b>', '', false, ['<b>天河潭</b>']],
])('%s, marked by %s', (text, keyword, byCharacter, parts) => {
  expect(markedParts(text, keyword, byCharacter)).toEqual(parts)
})

it('keeps the letters as the text writes them where case is ignored', () => {
  expect(markedParts('VR看天眼 vr', 'vr', false, true)).toEqual(['', 'VR', '看天眼 ', 'vr', ''])
})
