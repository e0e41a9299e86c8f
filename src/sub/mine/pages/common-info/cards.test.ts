import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { travellerCard } from './cards'

const day = (fromToday: number) => dayjs().add(fromToday, 'day').format('YYYY-MM-DD')

it.each([
  ['3', 'E1234567', day(-1), 'E***************7', '证件已过期'],
  ['3', 'E1234567', day(0), 'E***************7', undefined],
  ['1', '52263419900130533X', day(-1), '5***************X', undefined],
])('covers a number and tells a document that has run out (%s, %s, %s)', (cardType, cardId, validateDateEnd, covered, warning) => {
  const card = travellerCard({ id: '1', name: '安娜', phone: '', cardType, cardId, validateDateEnd })
  expect(card.lines[1].covered).toBe(covered)
  expect(card.lines[2].covered).toBe('')
  expect(card.warning).toBe(warning)
})
