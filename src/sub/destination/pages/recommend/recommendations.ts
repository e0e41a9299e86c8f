/*
 * Loads three lists around a spot, stays, food shops and gifts, and brings their differing answers
 * into one shape that a single paged list can show. Each loader renames the page request to what
 * its query expects, maps the records and says in its own way whether more follow. Each record
 * carries the function that opens it, so whoever shows it needn't know its kind.
 */
import { openPage } from '@/platform/pages'
import { queryRecommendFoodShops, queryRecommendHandRites, searchDestinationRecommends } from '@/core/apis/destination'
import type { PageAnswer, PageRequest } from '@/core/composables/use-paged-list'
import { appConstants } from '@/core/config/app-constants'
import { BusinessType } from '@/core/enums/business-type'
import type { DestinationInfo } from '@/core/service/destination-info'
import { jumpToProductDetail } from '@/core/service/jump-page/products'
import { fenToYuan, formatDistanceKm } from '@/core/utils/format'
import { distanceOfStay } from './stay-distance'

/** Something to have around a spot, whoever offers it. */
export interface Recommendation {
  name?: string
  imageUrl?: string
  distance?: string
  /** In yuan. */
  price?: string
  address?: string
  open: () => unknown
}

/**
 * A spot without coordinates is searched around the default location of the app.
 */
const placeOf = ({ latitude = appConstants.location.latitude, longitude = appConstants.location.longitude }: DestinationInfo) => ({ latitude, longitude })

type Loader = (request: PageRequest, spot: DestinationInfo) => Promise<PageAnswer<Recommendation>>

async function stays({ page: pageNum, size: pageSize }: PageRequest, spot: DestinationInfo) {
  // An empty answer counts as an empty last page.
  const { list = [], hasNextPage = false } = (await searchDestinationRecommends({ ...placeOf(spot), pageNum, pageSize })) ?? {}
  // The spread comes first, so that the distance text replaces the bare number of the record.
  const records = list.map((stay) => ({
    ...stay,
    imageUrl: stay.picUrl,
    distance: distanceOfStay(stay),
    open: () => jumpToProductDetail(stay.id, BusinessType.Homestay, stay.type, stay),
  }))
  return { records, hasNextPage }
}

async function foodShops({ page: pageNo, size: pageSize }: PageRequest, spot: DestinationInfo) {
  const shops = await queryRecommendFoodShops({ ...placeOf(spot), pageNo, pageSize })
  const records = shops.map((shop) => {
    // Formatted once, and handed on to the detail page so that both show the same text.
    const distance = formatDistanceKm(shop.distance)
    return {
      ...shop,
      imageUrl: shop.photos?.[0]?.url,
      distance,
      open: () => openPage('/sub/destination/pages/recommend/food-detail/index', { id: shop.id, distance }),
    }
  })
  // This answer has no total, so a full page is taken to mean that more follow: 10 of 10 asks on,
  // 7 of 10 ends the list.
  return { records, hasNextPage: shops.length === pageSize }
}

/**
 * Gifts go by city, not by coordinates, and so carry no distance.
 */
async function handRites({ page: pageNo, size: pageSize }: PageRequest, { cityCode }: DestinationInfo) {
  const { records = [], total = 0 } = (await queryRecommendHandRites({ cityCode, pageNo, pageSize })) ?? {}
  const gifts = records.map((gift) => ({
    name: gift.name,
    imageUrl: gift.url,
    price: fenToYuan(gift.price),
    open: () => jumpToProductDetail(gift.id, BusinessType.Bazmoqu, undefined, gift),
  }))
  return { records: gifts, total }
}

export const recommendations: { label: string; load: Loader }[] = [
  { label: '住哪里', load: stays },
  { label: '吃什么', load: foodShops },
  { label: '伴手礼', load: handRites },
]
