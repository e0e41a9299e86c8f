/*
 * Checks that a traveller's card hides most of the document number and warns of an expired
 * document, with the clock set to a fixed moment.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { travellerCard } from './cards'

// The day before, in Europe.
beforeAll(() => void vi.setSystemTime(provinceTime('2026-03-05 06:00')))
afterAll(() => void vi.useRealTimers())

// A document still counts on its last day: on 5 March one dated the 4th has run out, one dated the
// 5th hasn't. An identity card gives no warning whatever its date.
it.each([
  ['3', 'E1234567', '2026-03-04', 'E***************7', '证件已过期'],
  ['3', 'E1234567', '2026-03-05', 'E***************7', undefined],
  ['1', '52263419900130533X', '2026-03-04', '5***************X', undefined],
])('covers a number and tells a document that has run out (%s, %s, %s)', (cardType, cardId, validateDateEnd, covered, warning) => {
  const card = travellerCard({ id: '1', name: '安娜', phone: '', cardType, cardId, validateDateEnd })
  expect(card.lines[1].covered).toBe(covered)
  expect(card.lines[2].covered).toBe('')
  expect(card.warning).toBe(warning)
})
