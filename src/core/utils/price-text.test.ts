/*
 * Feeds listing items to `priceText` and compares its whole answer: fen come back as yuan, while
 * unpriced kinds and absent prices share one fixed text.
 */
import { expect, test } from 'vitest'
import { BusinessType } from '@/core/enums/business-type'
import { priceText, type PricedItem } from './price-text'

/**
 * `priceText` looks for its rules two levels down: in the item's `extInfo`, then in the JSON text
 * under that record's own `extInfo`.
 */
const rules = (record: object) => ({ extInfo: JSON.stringify(record) })

test.each<[PricedItem, string]>([
  [{ bizType: BusinessType.Scenic, minPrice: 1990 }, '19.90'],
  [{ bizType: BusinessType.Scenic, minPrice: 1990, extInfo: rules({ reservationType: 5 }) }, '暂无报价'],
  [{ bizType: BusinessType.Entertainment, productType: 2, minPrice: 1990 }, '暂无报价'],
  [{ businessType: '4', minPrice: 1990, extInfo: rules({ repertoryType: 5, reportUserDate: '2020-01-01' }) }, '暂无报价'],
  [{ businessType: '4', minPrice: 1990, extInfo: rules({ repertoryType: 5, reportUserDate: '2999-01-01' }) }, '19.90'],
  [{ minPrice: 0 }, '0'],
  [{}, '暂无报价'],
])('%o costs %s', (item, text) => {
  expect(priceText(item)).toBe(text)
})
