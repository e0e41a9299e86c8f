import type { AllBizRecommendations, RecommendedGoods } from '@/core/apis/pay-success'
import type { ScenicGoodsGroup } from '@/core/apis/ticket/products'
import { apiPrefixes } from '@/core/config'
import { BusinessType, businessTypeGroupLabels, businessTypeLabels } from '@/core/enums/business-type'
import type { DecorationGoods } from '@/core/service/jump-page/decoration-targets'
import { provinceDay } from '@/core/utils/date'
import { getText } from '@/core/utils/texts'

/** Goods as the page shows them: the price is yuan, a text in its place, or nothing. */
export interface PaySuccessGoods extends DecorationGoods {
  mchId?: string
  activityId?: string
  name?: string
  goodsName?: string
  url?: string
  coverUrl?: string
  price: string
  /** A ticket of a spot, which has a product page of its own. */
  isTicket: boolean
}

export interface RecommendGroup {
  labelName: string
  productEntityList: PaySuccessGoods[]
}

const yuan = (fen?: number) => (fen ? (fen / 100).toFixed(2) : '')

const ofToday = ({ datePrice = {} }: RecommendedGoods) => {
  const price = datePrice[provinceDay()]
  return price === undefined || price === null ? getText('noPrice') : yuan(price)
}

const foodPicture = ({ url }: RecommendedGoods) => (url ? apiPrefixes.foodObsUrl + url.split(',')[0] : undefined)

/** The fields of the answer that make up each group, in the order of the page. */
const paySuccessRecommendGroups = [
  { keys: ['scenicTicketList'], labelName: businessTypeLabels[BusinessType.Scenic] },
  { keys: ['hotelList', 'commodityList'], labelName: businessTypeLabels[BusinessType.HotelAndHomestay] },
  { keys: ['routeCustomizationList'], labelName: businessTypeGroupLabels[BusinessType.Route] },
  { keys: ['foodList'], labelName: businessTypeLabels[BusinessType.Foods] },
  { keys: ['shoppingList'], labelName: businessTypeLabels[BusinessType.Buy] },
  { keys: ['cultureEntertainmentList'], labelName: businessTypeLabels[BusinessType.Entertainment] },
]

const shown = (key: string, goods: RecommendedGoods): PaySuccessGoods => ({
  ...goods,
  url: key === 'foodList' ? foodPicture(goods) : goods.url,
  price: key === 'hotelList' ? ofToday(goods) : yuan(goods.price),
  isTicket: Number(goods.businessTypeId) === BusinessType.Scenic,
})

/** What every line of business offers after this order. */
export const allBusinessGroups = (answer: AllBizRecommendations): RecommendGroup[] =>
  paySuccessRecommendGroups.map(({ keys, labelName = '' }) => ({
    labelName,
    productEntityList: keys.flatMap((key) => (answer[key] ?? []).map((goods) => shown(key, goods))),
  }))

const directBus = '直通车'

/** What the spot of this order has around it; its bus comes first. */
export function sideLabelGroups(groups: ScenicGoodsGroup[]): RecommendGroup[] {
  const isBus = ({ labelName }: ScenicGoodsGroup) => labelName === directBus
  const buses = groups.filter(isBus).map((group) => ({ ...group, labelName: '景区直达' }))
  return [...buses, ...groups.filter((group) => !isBus(group))].map((group) => ({
    labelName: group.labelName ?? '',
    productEntityList: Number(group.businessType) === BusinessType.Scenic ? tickets(group) : otherGoods(group),
  }))
}

const tickets = ({ productEntityList }: ScenicGoodsGroup): PaySuccessGoods[] =>
  productEntityList.map(({ id, mchId, name, coverUrl, minPrice, currentPrice }) => ({
    id,
    mchId,
    name,
    coverUrl,
    price: String((minPrice || currentPrice || 0) / 100),
    isTicket: true,
  }))

const otherGoods = ({ businessProductList }: ScenicGoodsGroup): PaySuccessGoods[] =>
  businessProductList.map((goods) => ({
    ...goods,
    price: goods.minPrice ? String(goods.minPrice / 100) : getText('noPrice'),
    isTicket: false,
  }))
