import { HomePageType } from '../../../src/core/enums/decoration'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { foodPages } from './food-home'
import { hikingPages } from './hiking-home'
import { homestays, hotelHome } from './hotel-home'

/** What operators put into the homes of the modules. */
export const moduleHomes: Layout[] = [
  hotelHome,
  homestays,
  ...foodPages,
  ...hikingPages,
]

/** The layout of each module's home. */
export const homes: Record<number, string> = {
  [HomePageType.Home]: pageIds.home,
  [HomePageType.Food]: pageIds.foodHome,
  [HomePageType.Hotel]: pageIds.hotelHome,
  [HomePageType.Entertainment]: pageIds.showHome,
  [HomePageType.Road]: pageIds.routeHome,
  [HomePageType.Trekla]: pageIds.hikingHome,
}
