/*
 * Checks that 0 is a fact, while undefined or empty text blanks the whole phrase.
 */
import { expect, test } from 'vitest'
import { phrase } from './phrase'

test.each<[nights: string | number | undefined, text: string]>([
  [2, '共2晚可退'],
  [0, '共0晚可退'],
  [undefined, ''],
  ['', ''],
])('a text around %s', (nights, text) => expect(phrase`共${nights}晚可退`).toBe(text))
