import {
  searchHomeIndexV2,
  searchHomeStayIndex,
  searchHotels,
  type HotelHomeSearch,
  type HotelPageInfo,
  type HotelQuery,
} from '@/core/apis/hotel/search'
import type { PageName, PageQuery } from '@/platform/pages'
import { province } from '@/core/config/province'
import { homestayTrackingTag, hotelTrackingTag } from '@/core/tracking/page-tags'
import type { FilterOption } from '@/components/lists/filter-bar/filters'

/** What the user looks for, in the service's words. */
export interface Wish extends Omit<HotelQuery, 'pageNum' | 'pageSize'> {
  addressCode?: string
  hotelStar?: number
}

type Found = HotelPageInfo & {
  /** The list beside it has hits for the same words. */
  hasOther?: boolean
}

export interface Listing {
  view: { title: string; busSegment: number; module: number }
  placeholder: string
  /** The first is the one that the list begins with. */
  sorts: readonly FilterOption[]
  /** The city can be changed: it is wherever the link says, or the whole province until one is picked. */
  place?: 'link' | 'picked'
  hasStars?: boolean
  /** Begins with every house, a full one too, until the user chooses nights. */
  forAnyNight?: boolean
  search: (wish: Wish & Pick<HotelQuery, 'pageNum' | 'pageSize'>, link: PageQuery) => Promise<Found | undefined>
  other?: { path: PageName<'/sub/hotel/pages/home/', '/index'>; kind: string }
}

export const hotelSorts = [
  { value: '1', label: '智能排序' },
  { value: '2', label: '低价优先' },
  { value: '3', label: '高价优先' },
]
const usualFirst = [{ value: '0', label: '默认排序' }, ...hotelSorts]
const homestayView = (title: string) => ({ title, ...homestayTrackingTag })

const searchKind =
  (hotelType: number, hasOther: (found: HotelHomeSearch) => boolean | undefined): Listing['search'] =>
  async (wish) => {
    const found = await searchHomeIndexV2({ ...wish, hotelType })
    return found && { ...found.pageInfo, hasOther: hasOther(found) }
  }

/** The five lists of hotels; this is all that tells them apart. */
export const listings = {
  goods: {
    view: { title: '多商品列表', ...hotelTrackingTag },
    placeholder: '关键字/位置/品牌/酒店名',
    sorts: hotelSorts,
    place: 'picked',
    forAnyNight: true,
    search: (wish, { tabId = '' }) =>
      searchHomeStayIndex({ addressCode: province.code, ...wish, tagKey: tabId }).then((found) => found?.pageInfo),
  },
  businessArea: {
    view: homestayView('城市商圈-搜索'),
    placeholder: '关键字/位置/品牌/酒店名',
    sorts: usualFirst,
    search: ({ addressCode: areaCode, ...wish }, { txfcBusinessId }) => searchHotels({ ...wish, areaCode, txfcBusinessId }),
  },
  hotPlace: {
    view: homestayView('热门入住地-搜索'),
    placeholder: '关键字/位置',
    sorts: usualFirst,
    forAnyNight: true,
    search: ({ addressCode: _any, ...wish }, { tabId = '' }) =>
      searchHomeStayIndex({ ...wish, tagKey: tabId, ...(wish.sortType === '0' && { isSortByDecoration: 1 }) }).then((found) => found?.pageInfo),
  },
  hotels: {
    view: homestayView('搜索'),
    placeholder: '关键字/位置/品牌/酒店名',
    sorts: hotelSorts,
    place: 'link',
    hasStars: true,
    search: searchKind(1, ({ isExistTxfcHomeStayHotel }) => isExistTxfcHomeStayHotel),
    other: { path: 'homestays-list', kind: '特色民宿' },
  },
  homestays: {
    view: homestayView('搜索'),
    placeholder: '关键字/位置/品牌/名称',
    sorts: hotelSorts,
    place: 'link',
    search: searchKind(2, ({ isExistHotel }) => isExistHotel),
    other: { path: 'strict-selection', kind: '精品酒店' },
  },
} satisfies Record<string, Listing>
