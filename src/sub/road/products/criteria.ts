import type { PageQuery } from '@/platform/pages'
import type { RouteProductQuery } from '@/core/apis/road/products'
import { RouteSortType } from '@/core/enums/route'
import { pricePresets, type PriceRange } from '@/components/lists/filter-bar/filters'

/** What a list of routes is narrowed to. */
export type RouteCriteria = Omit<RouteProductQuery, 'pageNo' | 'pageSize' | 'lowestPriceMin' | 'lowestPriceMax' | 'priceRange'> & {
  /** Yuan; an open end is absent. */
  priceRange: PriceRange
  /** The number of a user who wants a small car. */
  mobile?: string
}

export const withoutFilter = (): Pick<RouteCriteria, 'sortType' | 'priceRange'> => ({ sortType: RouteSortType.intelligence, priceRange: [] })

const limits = [500, 1000, 1500, 2000, 3000, 4000, 5000] as const
export const highestPrice = 20_000
export const routePricePresets = pricePresets(limits, highestPrice)

/** The lowest and the highest preset have an open end. */
export function openEnds([low, high]: [low: number, high: number]): PriceRange {
  if (low === 0 && high === limits[0]) return [undefined, high]
  return low === limits[limits.length - 1] && high === highestPrice ? [low, undefined] : [low, high]
}

const inFen = (yuan?: number) => (yuan === undefined ? undefined : yuan * 100)

/** The criteria as the service takes them; absent ones are not sent. */
export const routeQuery = ({ travelDays, ...criteria }: RouteCriteria) => ({
  ...criteria,
  travelDays: travelDays?.length ? travelDays : undefined,
  lowestPriceMin: inFen(criteria.priceRange[0]),
  lowestPriceMax: inFen(criteria.priceRange[1]),
})

/** What the query of a page asks for; days of travel stand in it with "," between them. */
export const criteriaOf = ({ categoryId, category, categoryType, name = '', planDate, travelDays = '', travelPersonNum }: PageQuery): Partial<RouteCriteria> => ({
  categoryId,
  category,
  categoryType,
  name,
  planDate,
  travelDays: travelDays.split(',').filter(Boolean).map(Number),
  travelPersonNum,
})
