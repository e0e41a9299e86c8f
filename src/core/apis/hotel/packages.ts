import { HotelPayOrderType } from '@/core/enums/hotel'
import { get, type Id } from './call'

/** Hot-sale packages. Money is fen. */
export interface HotSaleCommodity {
  id: Id
  name?: string
  summary?: string
  /** 2: taken off sale. */
  status?: number
  /** When it can be used, and when it is sold; "YYYY-MM-DD HH:mm:ss". */
  applyStartTime?: string
  applyEndTime?: string
  rushStartTime?: string
  rushEndTime?: string
  inventoryRemainder?: number
  totalPrice?: number
  linePrice?: number
  /** 1: all packages cost the same. */
  isSamePrice?: number
  merchantTag?: string
  servicePhone?: string
  addressFullName?: string
  latitude?: number
  longitude?: number
  businessLicenceUrl?: string
  commodityTagList?: { tagName?: string }[]
}

export interface HotSalePackage {
  itemBean: {
    id: Id
    name?: string
    itemContent?: string
    commoditySign?: string
    favourableName?: string
    /** "1": sold by the platform itself. */
    isPlatform?: Id
    /** An `AppointmentMethod`. */
    bookingMethod?: number
    bookingRemark?: string
    servicePhone?: string
  }
  itemPriceBeans?: { itemPrice?: number; linePrice?: number }
  pictureUrlList?: string[]
}

/** `entityType` 2 is a picture, 3 a film. */
export interface HotSaleMedia {
  id: Id
  entityType?: number
  pictureUrl?: string
  sort?: number
}

export interface CommodityComment {
  id?: Id
  userHeadUrl?: string
  userName?: string
  createTime?: string
  /** Reviews of the package; only beside the latest. */
  total?: number
  facilityScore?: number
  roomScore?: number
  serviceScore?: number
  environmentScore?: number
  figureScore?: number
  comment?: string
  commentImagesUrls?: { pictureUrl: string }[]
  replyContentStr?: string
}

export interface HotSaleDetail {
  commodityBean: HotSaleCommodity
  /** HTML, but for the notice before buying. */
  commodityDetailBean?: { commodityContent?: string; description?: string; popUpPrompt?: string }
  commodityNoticeTemplateBean?: { noticeContent?: string }
  itemList?: HotSalePackage[]
  commodityPictureBeans?: HotSaleMedia[]
  commodityVideoBeans?: HotSaleMedia[]
  itemCommentBean?: CommodityComment
}

/** Nothing where the product itself is missing. */
export const getHotRecommend = (id: Id) =>
  get<HotSaleDetail | undefined>(`/recommend/hot/${encodeURIComponent(id)}`).then((sale) => (sale?.commodityBean ? sale : undefined))

export interface HotSaleInventory {
  inventoryRemainder?: number
  itemList?: { id: Id; remnantInventory?: number }[]
  realSelledCount?: number
  showSelledCount?: number
  virtualInventory?: number
}

export const getInventoryRemainder = (commodityId: Id) =>
  get<HotSaleInventory>('/recommend/getInventoryRemainder', { commodityId, commodityType: String(HotelPayOrderType.HOT) })

/** What an order of packages has to know. */
export interface HotItemForPay {
  /** `limitPurchaseNum`: pieces for each person; 0 or absent: as many as there are. */
  commodityBean?: { id: Id; name?: string; limitPurchaseNum?: number; linePrice?: number }
  itemList?: {
    itemBean?: { id: Id; name?: string; supplierId?: Id; commodityItemId?: Id }
    itemPriceBeans?: { itemPrice?: number; linePrice?: number }
    itemInventoryBeans?: { remnantInventory?: number }
  }[]
}

export const getHotItemDetailForPay = (itemId: Id) =>
  get<HotItemForPay>(`/recommend/hot/detailForPay/${encodeURIComponent(itemId)}`, { itemId })

/** `itemType` is a `HotelPayOrderType`. */
export const getCommodityCommentList = (query: { pageNum: number; pageSize: number; itemId: Id; itemType: Id }) =>
  get<{ list?: CommodityComment[]; total?: number; isLastPage?: boolean; hasNextPage?: boolean }>('/commentCenter/commodityCommentList', query)

export interface PlatformServiceInfo {
  servicePhone?: string
  serviceWechat?: string
  detailServiceQrcodeUrl?: string
  /** To be read before any package is bought. */
  commodityPopUpPrompt?: string
}

export const getPlatformService = () => get<PlatformServiceInfo>('/platformConfig/getPlatformService')
