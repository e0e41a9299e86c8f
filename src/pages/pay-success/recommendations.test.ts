// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { BusinessType } from '@/core/enums/business-type'
import { allBusinessGroups, sideLabelGroups } from './recommendations'

test('prices goods of every line of business', () => {
  // Hotel prices are looked up by the current day, so the clock has to stand on the day that the
  // first two hotels have a price for.
  vi.useFakeTimers({ now: new Date('2026-03-05T10:00:00') })
  const groups = allBusinessGroups({
    hotelList: [
      { id: '1', datePrice: { '2026-03-05': 46_850 } },
      { id: '2', datePrice: { '2026-03-05': 0 } },
      { id: '3', datePrice: { '2026-03-06': 100 } },
    ],
    commodityList: [{ id: '4', price: 9900 }],
    foodList: [{ id: '5', price: 0, url: '/a.jpg,/b.jpg' }],
  })
  vi.useRealTimers()
  const prices = groups.map(({ labelName, productEntityList }) => [labelName, ...productEntityList.map(({ price }) => price)])
  // 46,850 fen become 468.50. A price of 0 shows nothing, while a day without a price shows the
  // text. The commodity follows the hotels in the same group.
  expect(prices).toEqual([['景区门票'], ['酒店/民宿', '468.50', '', '暂无报价', '99.00'], ['路线/定制'], ['团购', ''], ['购物'], ['文娱']])
  expect(groups[3].productEntityList[0].url).toMatch(/\/a\.jpg$/)
})

test('puts the bus to the spot first', () => {
  // Both lists are filled so that the prices tell which one was read: 15,000 gives 150 for
  // tickets, 990 gives 9.9 for other goods.
  const group = (labelName: string, businessType: number) => ({
    labelName,
    businessType,
    productEntityList: [{ id: '1', isSpecial: false, currentPrice: 15_000 }],
    businessProductList: [{ id: '2', minPrice: 990 }, { id: '3' }],
  })
  // The bus stands last, behind a label that only starts like it, so just the exact name may move
  // up.
  const groups = sideLabelGroups([
    group('门票', BusinessType.Scenic),
    group('直通车专线', BusinessType.Travel),
    group('直通车', BusinessType.Travel),
  ])
  expect(groups.map(({ labelName, productEntityList }) => [labelName, ...productEntityList.map(({ price }) => price)])).toEqual([
    ['景区直达', '9.9', '暂无报价'],
    ['门票', '150'],
    ['直通车专线', '9.9', '暂无报价'],
  ])
})
