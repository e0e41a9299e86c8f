/*
 * Checks how an order is matched to the people of a request when names repeat and document numbers
 * are masked, missing or in another case.
 */
import { expect, it } from 'vitest'
import { isForPeople, peopleKey } from './people'

/**
 * Namesakes, so only the numbers tell them apart; the small x has to match a capital one.
 */
const [elder, younger] = [
  { name: '杨秀英', cardId: '520102198805124227' },
  { name: '杨秀英', cardId: '52010220050909046x' },
]

// Each person of the order is used up once matched, so the elder twice leaves nobody for the
// younger.
it.each([
  ['the same two, the other way round', [{ name: '杨秀英', cardNo: '52010220050909046X' }, { name: '杨秀英', cardNo: elder.cardId }], true],
  ['the same two behind masks', [{ name: '杨秀英', cardNo: '5****7' }, { name: '杨秀英', cardNo: '520***********046X' }], true],
  ['two of whom it tells the names alone', [{ name: '杨秀英' }, { name: '杨秀英', cardNo: '' }], true],
  ['one of them twice', [elder, elder], false],
  ['one of them', [elder], false],
  ['somebody else', [elder, { name: '杨小满' }], false],
])('an order for %s is for both: %s', (_, order, isSame) => {
  expect(isForPeople(order, [elder, younger])).toBe(isSame)
})

it('knows two of one name apart, in whatever sequence they come', () => {
  expect(peopleKey([elder])).not.toBe(peopleKey([younger]))
  expect(peopleKey([elder, younger])).toBe(peopleKey([younger, elder]))
})
