// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { toggleFavourite } from '.'
import type { FavouriteItem } from './requests'

const apiRequest = vi.hoisted(() => vi.fn())
vi.mock('@/core/apis/request', () => ({ apiRequest }))

const { hotel, shopping, ticket } = apiPrefixes
const extInfo = { id: 'h&1', type: 'pms' }

test.each<[FavouriteItem, string, string, unknown]>([
  [
    { businessType: BusinessType.Scenic, spuId: 1 },
    'POST',
    `${ticket}/scenic-travel-api/userCollect/userFavorite`,
    { collectType: 0, status: 1, collectId: 1 },
  ],
  [{ bizType: 2, spuId: 1, extInfo }, 'POST', `${hotel}/favorite/storeSeller`, 'sellerId=h%261&type=11'],
  [
    { bizType: '2', spuId: 1, collected: true, extInfo },
    'DELETE',
    `${hotel}/favorite/delete?sellerId=h%261&type=11`,
    { sellerId: 'h&1', type: 11 },
  ],
  [{ bizType: 3, extInfo: { id: 5 } }, 'POST', `${hotel}/favorite/storeHotItem`, 'itemId=5&type=3'],
  [{ bizType: 7, spuId: 1, collected: true }, 'POST', `${shopping}/wsc/api-vuser/favourite/outDelAddItem?itemId=1`, undefined],
])('the heart of %o sends %s %s', async (item, method, url, data) => {
  apiRequest.mockResolvedValue({ code: 200 })
  expect(await toggleFavourite(item)).toBe(true)
  expect(apiRequest).toHaveBeenCalledWith(expect.objectContaining({ method, url, data }))
})

test('a refused change, and a business without favourites, keep the old state', async () => {
  apiRequest.mockResolvedValue({ code: 500 })
  expect(await toggleFavourite({ businessType: BusinessType.Route, spuId: 1 })).toBe(false)
  expect(await toggleFavourite({ businessType: BusinessType.Travel, spuId: 1 })).toBe(false)
})
