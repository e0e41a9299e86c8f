import dayjs from 'dayjs'
import { pageUrl } from '@/platform/pages'
import type { DestinationLinkage } from '@/core/apis/destination'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { destinationInfo } from '@/core/service/destination-info'
import { foodHomeUrl } from '@/core/service/links/food-and-movie-sites'
import { businessWebViewUrl, webViewUrl } from '@/core/service/links/web-view'

/** The coming night, in the city of the spot. */
function stayQuery(cityKey: 'regionName' | 'city') {
  const { cityCode, cityName } = placeOfSpot()
  const days = [0, 1].map((later) => dayjs().add(later, 'day').format('YYYY-MM-DD'))
  return { type: 'search', dateRange: days, city: { regionCode: Number(cityCode), [cityKey]: cityName } }
}

function placeOfSpot() {
  const { cityCode, areaName = '' } = destinationInfo()
  return { cityCode, cityName: areaName.split('/')[1] }
}

/** Line of business → where it is found around the spot that the user visits. Another opens nothing. */
const pages: Partial<Record<number, (linkage: DestinationLinkage) => string | Promise<string>>> = {
  [BusinessType.Scenic]() {
    const { isOld, scenicId, reservationId } = destinationInfo()
    return pageUrl('/sub/ticket/pages/detail/index', { isOld, scenicId, reservationId })
  },
  [BusinessType.Hotel]: () => pageUrl('/sub/hotel/pages/home/strict-selection/index', stayQuery('regionName')),
  [BusinessType.Homestay]: () => pageUrl('/sub/hotel/pages/home/homestays-list/index', stayQuery('city')),
  [BusinessType.Route]: ({ search: name }) => pageUrl('/sub/road/pages/product-list/index', { category: 1, name }),
  [BusinessType.Foods]() {
    const { cityCode: regionCode, cityName: regionName } = placeOfSpot()
    return foodHomeUrl({ regionCode, regionName })
  },
  [BusinessType.Buy]: () => businessWebViewUrl({ url: apiPrefixes.bazmoqu.domain, businessLine: BusinessType.Bazmoqu, title: 'Brelvano' }),
  [BusinessType.Entertainment]: () => pageUrl('/sub/enjoy/pages/home/decorate', { areaCode: placeOfSpot().cityCode }),
  0: ({ search = '' }) => webViewUrl(search),
}

export const pageOfLinkage = (linkage: DestinationLinkage) => pages[Number(linkage.pageUrlType)]?.(linkage)

export const linkageIcon = ({ icon, pageUrlType }: DestinationLinkage) => icon || `${apiPrefixes.obs}/destination/idb-${pageUrlType}.png`
