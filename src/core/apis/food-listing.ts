import { FoodQueryChannel, GuideSort, GuideType } from '@/core/enums/food'
import { dataOrReject, ownList, type PagedRecords } from './answers'
import { foodRequest } from './food'

/** What there is to eat: guides, packages and shops. Lists reject when they can't be had. */

/** Services of food call their records `list`. */
interface FoodPage<T> {
  list?: T[]
  total?: number
}

export interface FoodGuideRecord {
  strategyId: string | number
  /** A `GuideType`. */
  type: number
  title?: string
  address?: string
  videoUrl?: string
  media?: { url?: string }
  createrProfileUrl?: string
  createrName?: string
  likes?: number
  /** The user keeps it. */
  hold?: boolean
  selfLike?: boolean
}

interface GuideQuery {
  page: number
  pageSize: number
  cityCode: string
  name?: string
  /** A `GuideSort`. */
  orderBy: string
  /** A `GuideType`. */
  searchScope: number
}

export async function queryFoodGuides({ orderBy, searchScope, ...query }: GuideQuery): Promise<PagedRecords<FoodGuideRecord>> {
  const answer = await foodRequest<{ data?: FoodPage<FoodGuideRecord> }>({
    url: '/kqpHome/searchStrategyAndTalentRecommend',
    method: 'POST',
    data: {
      ...query,
      orderBy: orderBy === GuideSort.defalut ? null : orderBy,
      searchScope: searchScope === GuideType.all ? null : searchScope,
    },
  })
  const { list = [], total = 0 } = dataOrReject(answer)?.data ?? {}
  return { records: list, total }
}

export interface FoodPackageRecord {
  packageId: string | number
  storeId: string | number
  name?: string
  /** The name among the packages of a shop. */
  packageName?: string
  tag?: string
  remark?: string
  /** Yuan, like all prices here. */
  discountPrice?: number
  originalPrice?: number
  minPrice?: number
  maxPrice?: number
  baseSold?: number
  soldCnt?: number
  /** Paths below the storage of the food service. */
  multiPicUrlList?: string[]
  /** With its unit. */
  distance?: string
}

interface PackageQuery {
  search: string
  pageNum: number
  limit: number
  /** A `PackageSort`. */
  orderBy: number
  /** A `PackageCategory`; all without it. */
  packageType?: string | number
  addressCode?: string
  areaManageId?: string
  lat?: number
  lon?: number
}

export const queryFoodPackages = (query: PackageQuery): Promise<PagedRecords<FoodPackageRecord>> =>
  foodRequest<FoodPage<FoodPackageRecord>>({
    url: '/kqpHome/storePackage',
    data: { ...query, queryChannel: FoodQueryChannel.Normal },
  }).then(ownList)

export interface FoodStoreRecord {
  storeId: string | number
  storeName?: string
  /** A path below the storage of the food service. */
  storeLogo?: string
  slogan?: string[]
  /** Yuan. */
  perCapita?: number
  address?: string
  /** With its unit. */
  distance?: string
  /** A `StoreOpenStatus`. */
  busStatus?: number
  /** Why it is closed. */
  statusContent?: string
  packages?: FoodPackageRecord[]
}

interface StoreQuery {
  pageNum: number
  pageSize: number
  /** A `StoreSort`. */
  sortType: number
  categoryId?: string | number
  search: string
  /** Latitude and longitude with a comma between them. */
  location?: string
  areaManageId?: string
  /** A key of `perCapitaLabels`. */
  perCapita?: string | number
  addressCode?: string
}

export const queryFoodStores = (query: StoreQuery): Promise<PagedRecords<FoodStoreRecord>> =>
  foodRequest<FoodPage<FoodStoreRecord>>({
    url: '/kqpHome/store',
    data: { ...query, type: '5', index: 'search', selectType: 1, queryChannel: FoodQueryChannel.Normal },
  }).then(ownList)

/** Words that others search by at a food station. */
export const queryFoodHotWords = (addressCode?: string) =>
  foodRequest<{ keywords?: string }[]>({ url: '/home/recommend', data: { addressCode }, toast: false }).then(dataOrReject)
