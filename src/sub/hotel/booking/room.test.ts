import { expect, it } from 'vitest'
import { ownRoom, stayPrice } from './room'

const nights = (...prices: (number | undefined)[]) => prices.map((price) => ({ price })) as { price: number }[]

it('sells no night without a price', () => {
  const roomOf = (...prices: (number | undefined)[]) => ownRoom({ id: '1', priceDetailList: nights(...prices) }, '2999-05-01')
  expect(stayPrice(roomOf(30_000, 32_000)!)).toBe(62_000)
  expect(roomOf(30_000, undefined)).toBeUndefined()
  expect(roomOf()).toBeUndefined()
})
