/*
 * Turns recommended goods of several categories into list rows, and works out their film id and
 * their entry among the favourites. What a category adds sits in `extInfo`, which each exported
 * function reads anew through `infoOf`. `rowOf` sets the fields common to all goods, then lets the
 * function that `describe` holds for the category add to them or replace them. The user's position
 * is passed in and may still be undefined; the distance is then empty.
 */
import type { RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { EnjoyGoodsCategory } from '@/core/enums/enjoy'
import { distanceInMeters } from '@/core/utils/distance'
import { readRecord } from '@/core/utils/json'
import { buildObsImageUrl } from '@/core/utils/storage-image'
import { getText } from '@/core/utils/texts'
import { filmRow, type GoodsRow } from '../../goods/goods-row'
import { clockText, dayText, monthsText, rangeText } from '../../goods/texts'
import { goodsUseTimeText, type UseTime } from '../../goods/use-time'
import type { EnjoyFavourite } from '../../turn-favourite'
import type { FilmInfo } from './showcase'

export type EnjoyGoods = RecommendGoodsItem

/** What each category adds; films also tell theirs in `extraQuery`. */
interface EnjoyGoodsInfo extends UseTime, FilmInfo {
  /** An `EnjoyGoodsCategory`. */
  categoryType: number
  extraQuery: { categoryType?: number }
  id: string | number
  type: string | number
  label: string[]
  address: string
  areaAddress: string
  location: { lat: number; lng: number }
  openStartMonth: number
  openEndMonth: number
  openingTime: string
  endingTime: string
  showStartTime: string
  showEndTime: string
  startTime: string
  refund_type: number
  refund_day: number
  shopName: string
}

const infoOf = ({ extInfo }: EnjoyGoods) => readRecord<EnjoyGoodsInfo>(extInfo)

type Here = { latitude: number; longitude: number } | undefined

/** "950m", "1.2km"; empty where either end is unknown. */
function distanceOf({ location }: Partial<EnjoyGoodsInfo>, here: Here): string {
  // 0 stands for an unknown place, so a measured distance of exactly 0 gives no text either.
  const metres = location && here ? distanceInMeters({ latitude: location.lat, longitude: location.lng }, here) : 0
  if (!metres) return ''
  // Shorter ways are rounded to whole metres; 1240 metres become 1.24 and read "1.2km".
  return metres < 1000 ? `${Math.round(metres)}m` : `${(metres / 1000).toFixed(1)}km`
}

type Describe = (info: Partial<EnjoyGoodsInfo>, price: string, here: Here) => Partial<GoodsRow>

/**
 * Keyed by category. The price arrives as finished text, and venues and films leave it out of
 * their rows.
 */
const describe: Readonly<Record<number, Describe | undefined>> = {
  [EnjoyGoodsCategory.Venue]: (info, _price, here) => ({
    chips: [info.label ?? []],
    time: `${monthsText(info.openStartMonth, info.openEndMonth)} ${rangeText(clockText(info.openingTime), clockText(info.endingTime))}`,
    place: info.address,
    distance: distanceOf(info, here),
  }),
  [EnjoyGoodsCategory.Activity]: (info, price) => ({
    chips: [info.label ?? []],
    time: rangeText(dayText(info.showStartTime), dayText(info.showEndTime)),
    place: info.areaAddress,
    price,
  }),
  // The record calls the version `releaseVer`, so it is handed over under the name that `filmRow`
  // expects. `time` and `action` must follow the spread: they replace the release date with the
  // start time and take the button away.
  [EnjoyGoodsCategory.Film]: (info) => ({ ...filmRow({ ...info, version: info.releaseVer }), time: dayText(info.startTime), action: undefined }),
  // The term needs both a `refund_type` of 1 and a number of days other than 0: with 7 days the
  // chip reads "购买后7日内可退款". Otherwise it falls back to the other text.
  [EnjoyGoodsCategory.SetMenu]: (info, price) => ({
    chips: [[info.refund_type === 1 && info.refund_day ? `购买后${info.refund_day}日内可退款` : '未使用可随心退']],
    time: goodsUseTimeText(info),
    store: info.shopName,
    price,
  }),
}

export function rowOf(goods: EnjoyGoods, here: Here): GoodsRow {
  const info = infoOf(goods)
  const { minPriceText = '' } = goods
  // The wording for a missing price is compared as text, so it has to come from the same `noPrice`
  // entry that the goods carry.
  const price = minPriceText === getText('noPrice') ? '' : minPriceText
  // The spread comes last so that a category's chips replace the empty list. For a category
  // without an entry the call gives undefined, which spreads to nothing, and the row keeps just
  // its picture and name.
  return {
    picture: buildObsImageUrl(goods.coverUrl ?? '', { h: 232, imageslim: false }),
    name: goods.goodsName ?? '',
    chips: [],
    ...describe[info.categoryType ?? 0]?.(info, price, here),
  }
}

/** The film on the partner's site; nothing for other goods. */
export function filmIdOf(goods: EnjoyGoods) {
  // The category is read from `extraQuery` here, not from the `categoryType` beside it that
  // `rowOf` goes by.
  const { extraQuery, thirdMovieId } = infoOf(goods)
  return extraQuery?.categoryType === EnjoyGoodsCategory.Film ? thirdMovieId : undefined
}

/**
 * The element type admits undefined so that `includes` accepts a record without a category, which
 * then isn't found.
 */
const withFavourites: (number | undefined)[] = [EnjoyGoodsCategory.Venue, EnjoyGoodsCategory.Activity]

/**
 * Goods without an id, or of a category not listed above, can't be kept and give undefined. A
 * missing `type` counts as 1. The address is the same field that the row of the category shows as
 * its place.
 */
export function favouriteOf(goods: EnjoyGoods): EnjoyFavourite | undefined {
  const { categoryType, id, type, address, areaAddress } = infoOf(goods)
  if (!id || !withFavourites.includes(categoryType)) return undefined
  return {
    activityId: id,
    type: Number(type ?? 1),
    picUrl: goods.coverUrl,
    activityName: goods.goodsName,
    activityAddree: categoryType === EnjoyGoodsCategory.Activity ? areaAddress : address,
  }
}
