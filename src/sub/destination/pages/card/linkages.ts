/*
 * Picks the page that a linkage button of a spot leads to, and the icon it wears. The kind of the
 * linkage, read as a number, chooses a builder from a table; the builder takes what it needs from
 * the spot or from the linkage's own search text. Hotels and homestays share one query for the
 * coming night.
 */
import { pageUrl } from '@/platform/pages'
import type { DestinationLinkage } from '@/core/apis/destination'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import type { DestinationInfo } from '@/core/service/destination-info'
import { foodHomeUrl } from '@/core/service/links/food-and-movie-sites'
import { businessWebViewUrl, webViewUrl } from '@/core/service/links/web-view'
import { provinceClock } from '@/core/utils/date'
import { phrase } from '@/core/utils/phrase'

/** The coming night, in the city of the spot. */
function stayQuery({ cityCode, areaName }: DestinationInfo, cityKey: 'regionName' | 'city') {
  // Arrival is today and departure tomorrow by the province's clock, such as 2026-05-01 and
  // 2026-05-02.
  const days = [0, 1].map((later) => provinceClock().add(later, 'day').format('YYYY-MM-DD'))
  return { type: 'search', dateRange: days, city: { regionCode: Number(cityCode), [cityKey]: cityOf(areaName) } }
}

/**
 * The second part of a name split by slashes: "A/B/C" gives "B". Without a slash it is undefined.
 */
const cityOf = (areaName = '') => areaName.split('/')[1]

/** Line of business → where it is found around a spot. Another opens nothing. */
const pages: Partial<Record<number, (spot: DestinationInfo, search?: string) => string | Promise<string>>> = {
  [BusinessType.Scenic]: ({ isOld, scenicId, reservationId }) => pageUrl('/sub/ticket/pages/detail/index', { isOld, scenicId, reservationId }),
  [BusinessType.Hotel]: (spot) => pageUrl('/sub/hotel/pages/home/strict-selection/index', stayQuery(spot, 'regionName')),
  [BusinessType.Homestay]: (spot) => pageUrl('/sub/hotel/pages/home/homestays-list/index', stayQuery(spot, 'city')),
  [BusinessType.Route]: (_, name) => pageUrl('/sub/road/pages/product-list/index', { category: 1, name }),
  [BusinessType.Foods]: ({ cityCode, areaName }) => foodHomeUrl({ regionCode: cityCode, regionName: cityOf(areaName) }),
  [BusinessType.Buy]: () => businessWebViewUrl({ url: apiPrefixes.bazmoqu.domain, businessLine: BusinessType.Bazmoqu, title: 'Brelvano' }),
  [BusinessType.Entertainment]: ({ cityCode: areaCode }) => pageUrl('/sub/enjoy/pages/home/decorate', { areaCode }),
  // Here the search text is itself the address to open.
  0: (_, site = '') => webViewUrl(site),
}

/**
 * Undefined for a kind that the table lacks; some builders may answer with a promise.
 */
export const pageOfLinkage = ({ pageUrlType, search }: DestinationLinkage, spot: DestinationInfo = {}) => pages[Number(pageUrlType)]?.(spot, search)

export const linkageIcon = ({ icon, pageUrlType }: DestinationLinkage) => icon || phrase`${apiPrefixes.obs}/destination/idb-${pageUrlType}.png`
