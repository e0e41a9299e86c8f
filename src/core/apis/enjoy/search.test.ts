// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { ShowCategory } from '@/core/enums/enjoy'
import { setStorage, StorageKey } from '@/core/storage'
import { searchEnjoyGoods } from './search'

/**
 * `vi.mock` is moved above the imports, so the function its factory uses has to be hoisted too.
 */
const apiRequest = vi.hoisted(() => vi.fn())
vi.mock('../request', () => ({ apiRequest }))

const { ENT, Movie, TheatrePerformance, Venue } = ShowCategory
/**
 * One hit of each kind, with unreadable JSON, missing tags and empty tags among them.
 */
const hits = [
  { id: '1', type: TheatrePerformance, tags: '亲子,夜场', extendInfo: '{"mch":1955196417245425666}' },
  { id: '2', type: Venue, tags: '["免费","需预约"]', extendInfo: '{broken' },
  { id: '3', type: Movie },
  { id: '4', type: ENT, tags: '' },
]

beforeEach(() => {
  setStorage(StorageKey.token, 'token')
  // `productId` is a number here while the hit's id is text, so the match holds only if both are
  // compared as strings.
  apiRequest.mockImplementation(({ url }: { url: string }) =>
    Promise.resolve({ code: 200, data: url.endsWith('togetherSearch') ? { list: hits, total: 4 } : [{ productId: 4, isCollect: true }] }),
  )
})

test('hits of all kinds are read, odd ones too, and marked as favourites with one question', async () => {
  const { list } = await searchEnjoyGoods({ pageNum: 1, pageSize: 10 })
  expect(list.map(({ tags, isCollect }) => [tags, isCollect])).toEqual([
    [['亲子', '夜场'], false],
    [['免费', '需预约'], false],
    [[], false],
    [[], true],
  ])
  // The number lies above 9007199254740991, the largest safe integer; plain `JSON.parse` would
  // round it.
  expect(list[0]?.extendInfo).toEqual({ mch: '1955196417245425666' })
  // The film with id 3 is in neither group.
  expect(apiRequest).toHaveBeenLastCalledWith(
    expect.objectContaining({ data: { items: [{ businessType: 8, ids: ['1', '2'] }, { businessType: 6, ids: ['4'] }] } }),
  )
})
