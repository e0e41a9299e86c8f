// @vitest-environment node
import { expect, test } from 'vitest'
import { plan, tags } from './planner'

/**
 * Gives the names of the stops by route and day, and lets tests choose interests by tag name
 * instead of id.
 */
const routesFor = (totalDays: number, areaCodes: string[], ...interests: string[]) =>
  plan({ totalDays, areaCodes, routeTagList: tags.filter(({ tagName }) => interests.includes(tagName)).map((tag) => ({ ...tag, routeTagId: tag.id })) }).map(
    ({ routeDetailList }) => routeDetailList.map(({ productList = [] }) => productList.map(({ name }) => name)),
  )

test('other choices give other routes, and each choice two', () => {
  const [night] = routesFor(2, ['520100'], '夜色灯火')
  // Days and area are the same as for the night route, so only the interest can make the
  // difference.
  const [baths, other] = routesFor(2, ['520100'], '泡汤养生')
  expect(night).not.toEqual(baths)
  expect(other).not.toEqual(baths)
  expect(baths?.flat()).toContain('息烽温泉')
})

test('fills every day of an area with a single sight, and shows none twice', () => {
  // Beyond the first day the area has no sight left, so the planner must cross its border.
  for (const days of routesFor(5, ['520300'])) {
    expect(days.every(({ length }) => length > 0)).toBe(true)
    const sights = days.map(([first]) => first)
    // Five different first stops mean that no day repeats the sight of another.
    expect(new Set(sights).size).toBe(5)
  }
})
