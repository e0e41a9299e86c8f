/*
 * Runs the keeper against a small service in memory, where a test decides whether a route is
 * stored and whether its answer comes back.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { SmartRouteDetail, SmartRouteDraft } from '@/core/apis/smart-route'
import { BusinessType } from '@/core/enums/business-type'
import { createRouteKeeper } from './route-keeper'

const kept: SmartRouteDetail[] = []
/**
 * Hoisted because the mock's factory, which itself moves above the imports, reads it as it runs;
 * `kept` is only read later, inside the calls.
 */
const addSmartRoute = vi.hoisted(() => vi.fn<(draft: SmartRouteDraft) => Promise<{ code: number } | undefined>>())
vi.mock('@/core/apis/smart-route', () => ({
  addSmartRoute,
  listSmartRoutes: async () => ({ records: kept, total: kept.length }),
  querySmartRouteDetail: async (id: string) => kept.find((one) => one.id === id),
}))

const day = (...productIds: string[]) => ({
  routeCode: '520100',
  productList: productIds.map((productId) => ({ productId, businessType: BusinessType.Scenic, name: productId })),
})
const draft = { title: '周末', totalDays: 1, routeDetailList: [day('1001', '1002')] }

beforeEach(() => {
  kept.length = 0
  addSmartRoute.mockReset()
})

test('finds a route whose answer was lost, and keeps it once', async () => {
  // Stores the route but answers undefined, so the first try reports false. The second finds the
  // same title and stops and sends nothing, which leaves one record.
  addSmartRoute.mockImplementation(async (route) => void kept.push({ ...route, id: '1' }))
  const keep = createRouteKeeper()
  expect(await keep(draft)).toBe(false)
  expect(await keep(draft)).toBe(true)
  expect(kept).toHaveLength(1)
})

test('sends what never arrived again, also beside a namesake with other stops', async () => {
  // Same title, but stop 1003 instead of 1001 and 1002: the title alone must not pass for the lost
  // route, so the second try sends again.
  kept.push({ ...draft, id: '1', routeDetailList: [day('1003')] })
  addSmartRoute.mockResolvedValueOnce(undefined).mockResolvedValue({ code: 200 })
  const keep = createRouteKeeper()
  expect(await keep(draft)).toBe(false)
  expect(await keep(draft)).toBe(true)
  expect(addSmartRoute).toHaveBeenCalledTimes(2)
})
