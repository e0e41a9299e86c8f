/*
 * Tests how the legs of a route come about and how the map is fitted to points. The planner is
 * replaced by a mock that is set up before each test and reset after it, so the number of ways
 * asked for can be counted per case.
 */
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest'
import type { ClockPoint } from '@/core/apis/trekla/activities'
import { planLegs } from './legs'
import { fitZoomLevel, mapCentreOf } from './map-fit'

/**
 * vi.mock is lifted above the imports, so the mock it hands out has to be hoisted too.
 */
const plan = vi.hoisted(() => vi.fn())
vi.mock('@/core/apis/trekla/activities', () => ({ planWalkingRoute: plan }))

// Vitest runs a function returned from beforeEach as a cleanup; void keeps the mock, itself a
// function, from being returned.
beforeEach(() => void plan.mockImplementation(async ({ origin }: { origin: string }) => ({ distance: 700, duration: 600, points: [origin] })))
afterEach(() => void plan.mockReset())

const places = (count: number): ClockPoint[] => Array.from({ length: count }, (_, at) => ({ id: String(at), longitude: 106 + at, latitude: 26 }))
const ways = (count: number) => Array.from({ length: count }, () => ({ distance: 500, duration: 400, points: [{ lng: 106, lat: 26 }] }))

// Known ways count 500 m each, planned ones 700. With 3 ways for 5 places the known ones are
// dropped altogether and 4 are planned: 4 * 700 = 2800.
test.each([
  [1, 0, 0, 0],
  [5, 4, 0, 2000],
  [5, 3, 4, 2800],
  [5, 0, 4, 2800],
])('%i places with %i known ways ask for %i more and make %i m', async (count, known, asked, distance) => {
  const { legs } = await planLegs({ id: '1', locationList: places(count), routePlanningInfoList: known ? ways(known) : undefined })
  expect(plan).toHaveBeenCalledTimes(asked)
  expect(legs.reduce((sum, { distance = 0 }) => sum + distance, 0)).toBe(distance)
  expect(legs[0]).toMatchObject({ distance: 0, duration: 0, points: [] })
})

// The neighbours of the lost place are joined directly, by one way instead of two.
it('leads past a place whose position is missing', async () => {
  const [first, , last] = places(3)
  const lost = { id: 'lost' } as ClockPoint
  const { legs } = await planLegs({ id: '1', locationList: [first!, lost, last!] })
  expect(legs.map(({ id }) => id)).toEqual(['0', '2'])
  expect(plan).toHaveBeenCalledExactlyOnceWith({ origin: '106,26', destination: '108,26' })
})

it('shows no way when one of its parts fails', async () => {
  plan.mockRejectedValueOnce(new Error('no way'))
  await expect(planLegs({ id: '1', locationList: places(3) })).rejects.toThrow('no way')
})

// No span fits even at zoom 20, which gives 19. For 0.05 degrees zoom 13 takes 291 pixels and 14
// takes 583, hence 12.
test.each([
  [0, 19],
  [0.05, 12],
  [1, 7],
  [400, -1],
])('a span of %f degrees needs the level %i', (span, zoom) => {
  const points = [
    { latitude: 26, longitude: 106 },
    { latitude: 26, longitude: 106 + span },
  ]
  expect(fitZoomLevel(points)).toBe(zoom)
  expect(mapCentreOf(points)).toEqual({ latitude: 26, longitude: 106 + span / 2 })
})
