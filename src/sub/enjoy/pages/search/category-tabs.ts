import type { EnjoyCategory, EnjoyCategoryAvailability } from '@/core/apis/enjoy/search'
import { EnjoySearchSortType, ShowCategory } from '@/core/enums/enjoy'

export interface CategoryTab {
  /** A `ShowCategory`; all kinds without it. */
  value?: number
  label: string
}

/** Films, venues and stores always; of the kinds between them those that have something on. */
export const categoryTabs = (categories: EnjoyCategory[], available: EnjoyCategoryAvailability = {}, withAll = false): CategoryTab[] => [
  ...(withAll ? [{ label: '全部' }] : []),
  { value: ShowCategory.Movie, label: '电影' },
  ...categories.filter(({ value, status }) => status !== 0 && available[value]),
  { value: ShowCategory.Venue, label: '展览场馆' },
  { value: ShowCategory.ENT, label: '休闲娱乐' },
]

const sortTypes: Readonly<Record<number, number | undefined>> = {
  [ShowCategory.Movie]: EnjoySearchSortType.MovieReleaseDateDesc,
  [ShowCategory.Venue]: EnjoySearchSortType.Venue,
  [ShowCategory.ENT]: EnjoySearchSortType.Ent,
}

export const sortTypeOf = (type?: number) =>
  type === undefined ? EnjoySearchSortType.Default : (sortTypes[type] ?? EnjoySearchSortType.Activity)
