/*
 * Builds addresses on the food partner's site and the movie site, and the in-app address of the
 * food module's home. The site addresses are joined from a configured prefix, a path and a query
 * without asking a service; `foodHomeUrl` is asynchronous because it first asks for the configured
 * tab bar. The user's id is not put in here: `decorateH5Url` adds it later.
 */
import { pageUrl } from '@/platform/pages'
import { apiPrefixes, appConfig } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { queryModuleTabBar } from '@/core/service/module-tab-bar'
import { buildQuery } from '@/core/utils/query'

type Id = string | number

/**
 * `path` comes without a leading slash, so the configured domain has to end in one.
 */
const foodPage = (path: string) => apiPrefixes.foodDomain + path

/** Pages of the food partner's site. */
export const foodH5Pages = Object.freeze({
  coupon: foodPage('pages/coupon/index'),
  storeArrive: foodPage('store/arrive/index'),
  packageDetailMiddle: foodPage('store/arrive/package-detail-middle/index'),
  packageDetail: foodPage('store/arrive/package-detail/index'),
  packageDiamondDetail: foodPage('store/arrive/package-detail-diamond/index'),
  packageEnjoyDetail: foodPage('store/arrive/package-detail-enjoy/index'),
  orderDetail: foodPage('order/order-detail/index'),
  orderEvaluate: foodPage('order/order-evaluate/index'),
  mapCircle: foodPage('pages/map-circle/index'),
})

export const foodStoreUrl = (storeId?: Id, isDiamondLevel?: boolean) =>
  foodH5Pages.storeArrive + buildQuery({ storeId, isDiamondLevel })

export const foodPackageDetailUrl = (storeId?: Id, packageId?: Id, storePrecedentType?: Id) =>
  foodH5Pages.packageDetailMiddle + buildQuery({ storeId, packageId, storePrecedentType })

/** The site reads its marks as 0 and 1. */
export const foodOrderDetailUrl = (id: Id, isRefund: 0 | 1, isArrive: 0 | 1) =>
  foodH5Pages.orderDetail + buildQuery({ id, isRefund, isArrive })

export const foodMapCircleUrl = (id: Id) => foodH5Pages.mapCircle + buildQuery({ id })

interface FoodRegion {
  cityCode?: string
  regionName?: string
  regionCode?: string
}

/** The food module's first tab, as its operators arranged it. */
export async function foodHomeUrl({ cityCode, regionName, regionCode }: FoodRegion = {}): Promise<string> {
  // A failed request, an answer without success and an empty tab list all end at the fixed food
  // index page, so a missing tab bar still gives an address.
  const tabs = await queryModuleTabBar(BusinessType.Foods).catch(() => undefined)
  const page = tabs?.[0]?.pagePath ?? '/sub/food/pages/index/index'
  return pageUrl(page, { cityCode, regionName, regionCode })
}

export const movieTheaterUrl = (id: Id) =>
  `${apiPrefixes.movie}pages/film/movieTheater/movieTheater${buildQuery({ my: 1, agent_id: appConfig.movieAgentId, id })}`
