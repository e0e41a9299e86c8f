/*
 * Checks that one closing punctuation mark is dropped and that 201 characters are cut to 200.
 */
import { expect, it } from 'vitest'
import { heardText } from './heard-text'

it.each([
  ['黄果树瀑布。', '黄果树瀑布'],
  ['黄果树瀑布', '黄果树瀑布'],
  ['鱼', '鱼'],
  ['。', ''],
  ['山'.repeat(200), '山'.repeat(200)],
  [`${'山'.repeat(200)}。`, '山'.repeat(200)],
])('%s is searched as %s', (heard, text) => {
  expect(heardText(heard)).toBe(text)
})
