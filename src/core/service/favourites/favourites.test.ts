// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { toggleFavourite, type FavouriteItem } from '.'
import { useFavourite } from './use-favourite'

/**
 * Vitest lifts the `vi.mock` calls above the imports. Made with `vi.hoisted`, these functions
 * exist by the time the mock factories ask for them.
 */
const apiRequest = vi.hoisted(() => vi.fn())
const session = vi.hoisted(() => ({ isLoggedIn: vi.fn(), goSignIn: vi.fn() }))
vi.mock('@/core/apis/request', () => ({ apiRequest }))
vi.mock('../auth/auth', () => session)
vi.mock('../auth/session', () => session)

beforeEach(() => {
  // `turnMark` frees a heart by a timer, in a set that outlives a single test. The function
  // returned below runs after each test and lets those timers fire; without it, route 1 would
  // still be held when the next test taps it.
  vi.useFakeTimers()
  apiRequest.mockReset().mockResolvedValue({ code: 200 })
  session.isLoggedIn.mockReturnValue(true)
  return () => vi.runAllTimersAsync()
})

const { hotel, shopping, ticket } = apiPrefixes
/**
 * The `&` shows where an id gets escaped: `h%261` in a form body or a query, but plain `h&1` in a
 * data object.
 */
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
  expect(await toggleFavourite(item)).toBe(true)
  expect(apiRequest).toHaveBeenCalledWith(expect.objectContaining({ method, url, data }))
})

test('a refused change, and a business without favourites, keep the old state', async () => {
  apiRequest.mockResolvedValue({ code: 500 })
  expect(await toggleFavourite({ businessType: BusinessType.Route, spuId: 1 })).toBe(false)
  expect(await toggleFavourite({ businessType: BusinessType.Travel, spuId: 1 })).toBe(false)
})

test('a second tap counts once the first is answered and the thumb has rested; other hearts count at once', async () => {
  const route = { businessType: BusinessType.Route, spuId: 1 }
  // All three start before any is answered. The first holds route 1 at once, so the second is
  // turned away, while `spuId` 2 makes another heart with a hold of its own.
  const taps = [toggleFavourite(route), toggleFavourite(route), toggleFavourite({ ...route, spuId: 2 })]
  expect(await Promise.all(taps)).toEqual([true, false, true])
  // The answer is in, but the clock hasn't moved, so the heart is still held.
  expect(await toggleFavourite(route)).toBe(false)
  await vi.advanceTimersByTimeAsync(500)
  expect(await toggleFavourite(route)).toBe(true)
})

test('every place that shows a heart follows it, under whichever line of business it stands', async () => {
  // `onHeartTurned` signs off through `onScopeDispose`, so each heart gets a scope, as it would
  // have in a component.
  const heartOf = (item: FavouriteItem) => effectScope().run(() => useFavourite(() => item))!
  // Both this and `onPage` come down to the same url and data for 2001, which makes them one
  // heart; 2002 differs in its data alone.
  const inList = heartOf({ bizType: '2', spuId: 2001 })
  const onPage = heartOf({ businessType: BusinessType.Homestay, extInfo: { type: 'hotel', id: '2001' } })
  const other = heartOf({ businessType: BusinessType.Homestay, extInfo: { type: 'hotel', id: '2002' } })
  expect(await onPage.turn()).toBe(true)
  expect([inList, onPage, other].map(({ isKept }) => isKept.value)).toEqual([true, true, false])
})

test('a guest is sent to sign in, and nothing is asked for', async () => {
  session.isLoggedIn.mockReturnValue(false)
  expect(await toggleFavourite({ businessType: BusinessType.Route, spuId: 1 })).toBe(false)
  expect(session.goSignIn).toHaveBeenCalledOnce()
  expect(apiRequest).not.toHaveBeenCalled()
})
