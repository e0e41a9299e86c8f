import { apiPrefixes } from '@/core/config'
import { apiRequest, type ErrorCodeEnvelope } from '../request'
import { BusinessType } from '@/core/enums/business-type'
import { dataOrNothing } from '../answers'
import { quiet } from '../calls'
import { ask, send, type Id } from './call'
import type { BuyTicketDescription, ScenicProductDetail } from './product-record'

export type { BuyTicketDescription, ScenicProductDetail } from './product-record'

const ticketKind = { businessTypeId: 1 }

export const queryScenicProductsByQuery = (query: { scenicId: Id; subMchIds?: Id[] }) =>
  send<ScenicProductDetail[]>('/product/scenic/product/weixin/queryProductByQuery', { ...query, ...ticketKind })

interface ShopQuery {
  mchId?: Id
  subMchId: Id
  sortType?: number
}

/** What a merchant sells, and how much. */
export const queryProductsBySubMchId = (query: ShopQuery) =>
  send<{ list?: ScenicProductDetail[]; total?: number }>('/product/scenic/product/weixin/queryForListBySubMchId', {
    ...query,
    ...ticketKind,
  })

interface ProductRef {
  id: Id
  mchId?: Id
}

export const queryScenicProductDetail = ({ id, mchId }: ProductRef) =>
  send<ScenicProductDetail>('/product/scenic/product/weixin/detailProduct', { id, mchId })

export const queryBuyTicketDescription = (id: Id) =>
  ask<BuyTicketDescription | undefined>('/product/ticket/weixin/queryBuyTicketDescription', { id }).then((notes) => notes ?? {})

/** A card among the goods of a spot that are no tickets. */
export interface BusinessGoodsItem {
  id?: string
  spuId?: string
  storeId?: string
  type?: string
  /** A `BusinessType`. */
  linkBusinessLine?: number
  extInfoMap?: { thirdMovieId?: string }
  coverUrl?: string
  goodsName?: string
  /** Fen. */
  minPrice?: number
}

export interface ScenicProduct extends ScenicProductDetail {
  /** For holders of a discount certificate. */
  isSpecial: boolean
}

/** Tickets of a spot under one heading, or other goods around it. */
export interface ScenicGoodsGroup {
  labelId?: string
  labelName?: string
  businessType?: number | string
  showLabelFlag?: number
  bannerImage?: string
  /** HTML. */
  bannerDesc?: string
  productEntityList: ScenicProduct[]
  businessProductList: BusinessGoodsItem[]
}

interface GoodsGroupRecord extends Omit<ScenicGoodsGroup, 'productEntityList' | 'businessProductList'> {
  productEntityList?: ScenicProductDetail[]
  labelDetailList?: BusinessGoodsItem[]
}

const isSpecial = ({ specialDocumentFlag, visitorSettingType }: ScenicProductDetail) =>
  Boolean(specialDocumentFlag) || visitorSettingType?.[1] === '1'

export async function queryScenicGoodList(scenicId: Id): Promise<ScenicGoodsGroup[]> {
  const groups = await ask<GoodsGroupRecord[]>('/product/scenic/product/weixin/queryGoodList', { scenicId })
  return (groups ?? []).map((group) => ({
    ...group,
    productEntityList: (group.productEntityList ?? []).map((product) => ({ ...product, isSpecial: isSpecial(product) })),
    businessProductList:
      Number(group.businessType) === BusinessType.Scenic
        ? []
        : (group.labelDetailList ?? []).map((item) => ({ ...item, id: item.spuId })),
  }))
}

/** A marketing activity that a ticket takes part in. */
export interface ProductActivity {
  activityId?: string
  activityName?: string
  activityLink?: string
  activityPosterUrl?: string
}

interface ActivityQuery {
  productId?: Id
  marketingActivityId?: Id
  /** A `MarketingActivityType`. */
  marketingActivityProductType?: number
}

export const queryProductActivityInfo = (query: ActivityQuery) =>
  ask<ProductActivity[]>('/product/scenic/product/weixin/productActivity/info', query)

export interface ShoppingCouponSetting {
  couponCode?: string | null
  enableCoupon?: number
  couponType?: number
}

export const queryShoppingCouponSetting = ({ id, mchId }: ProductRef): Promise<ShoppingCouponSetting | undefined> =>
  send<ShoppingCouponSetting>('/product/scenic/product/weixin/getShoppingCouponSetting', { id, mchId })
    .then(dataOrNothing)
    .catch(() => undefined)

export interface CanUseDate {
  /** "YYYY-MM-DD". */
  canUseDate: string
  week?: string
}

export const queryTicketCanUseDate = (id: Id) => send<CanUseDate[]>('/product/ticket/weixin/queryCanUseDate', { id })

export interface TicketSession {
  sessionId: string
  beginTime: string
  endTime: string
  /** Tickets that are left. */
  surplusNum?: number
  /** The time of the server. */
  sysDateTime?: string
}

export const queryTicketSurplusStock = (query: { productId: Id; sessionDate: string }) =>
  send<TicketSession[]>('/product/ticket/weixin/queryTicketSurplusStock', query)

/** What must be settled before the user may buy, as the refusal tells it; for relatives of staff, the order they follow. */
export interface StaffCheckResult {
  id?: string
  mchId?: string
  name?: string
  status?: number
  useStartTime?: string
  orderProductAttribute?: { useTimeType?: number; periodStartTime?: string; periodEndTime?: string }
}

export const checkScenicStaff = (product: { productId: Id; productType?: number; relationProductId?: Id }) =>
  send<StaffCheckResult>('/order/client/scenic/order/staffCheck', product, quiet)

export interface EmployeeAuth {
  id?: string
  employeeName?: string
  authMobile?: string
  /** The number of his identity card. */
  employeeId?: string
}

/** The user's record as an employee of a company; taken as the service sends it. */
export const queryEmployeeAuthByCompany = async (companyId: Id): Promise<EmployeeAuth | undefined> =>
  (
    await apiRequest<ErrorCodeEnvelope<EmployeeAuth>>({
      url: `${apiPrefixes.httpServer}/company/employee/auth/queryByCompany?companyId=${encodeURIComponent(companyId)}`,
    })
  )?.data
