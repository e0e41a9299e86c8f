/*
 * Decides for each search result what its row shows, what it opens and how it is kept as a
 * favourite. `kindOf` picks one of four `HitKind` records by the hit's `type`, and both `rowOf`
 * and `keep` work through that record. A row starts from the fields common to all hits, which the
 * kind may replace. The offers of a store are also prepared here, each with its discount.
 */
import type { EnjoyPackage, EnjoySearchItem } from '@/core/apis/enjoy/search'
import { addFoodFavourite, cancelFoodFavourite } from '@/core/apis/food'
import { apiPrefixes } from '@/core/config'
import { EnjoyPackageType, EnjoyProductType, EnjoyProductTypeCode, ShowCategory } from '@/core/enums/enjoy'
import { BusinessType } from '@/core/enums/business-type'
import { toggleFavourite, usualWords, type FavouriteItem } from '@/core/service/favourites'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { foodStoreUrl } from '@/core/service/links/food-and-movie-sites'
import { distanceText } from '@/core/utils/distance'
import { buildObsImageUrl } from '@/core/utils/storage-image'
import { openPage } from '@/platform/pages'
import { filmRow, firstVersion, type GoodsRow } from '../../goods/goods-row'
import { clockText, dayText, monthsText, rangeText } from '../../goods/texts'
import { openFilm } from '../../open-film'
import { itemOf } from '../../turn-favourite'

type Here = { latitude: number; longitude: number } | undefined

/** What the search finds of one kind: how its row reads, where it leads, and how it becomes a favourite. */
interface HitKind {
  row: (hit: EnjoySearchItem, here: Here) => Partial<GoodsRow>
  open: (hit: EnjoySearchItem) => void
  favourite?: (hit: EnjoySearchItem) => FavouriteItem
  /** Where the favourites of a kind are kept in a way of its own. */
  sendFavourite?: (hit: EnjoySearchItem) => Promise<unknown>
}

const coverSize = { w: 174, h: 232, m: 'fill' }

/**
 * A user whose position is unknown gets a text that says so, while a hit without coordinates gets
 * an empty one.
 */
function distanceTo({ lat, lon }: EnjoySearchItem, here: Here): string {
  if (!here) return '未定位'
  return lat && lon ? distanceText({ latitude: Number(lat), longitude: Number(lon) }, here) : ''
}

/**
 * `type` is the product type the favourites go by, not the hit's own `type`, from which `kindOf`
 * chooses.
 */
const favouriteOf = (hit: EnjoySearchItem, type: number) =>
  itemOf({ activityId: hit.id, type, picUrl: hit.url, activityName: hit.name, activityAddree: hit.address }, hit.isCollect)

const activity: HitKind = {
  row({ extendInfo: { showStartTime, showEndTime, startMoth, endMonth, currentPrice } }) {
    // The dates count only if both are there; otherwise the months stand in, so 3 and 10 read
    // "3月~10月".
    const hasDays = showStartTime && showEndTime
    // `currentPrice` is in hundredths of the yuan that a row shows: 12800 becomes 128. Anything
    // but a number leaves the price undefined, whereas 0 is kept as a price.
    return {
      time: hasDays ? rangeText(dayText(showStartTime), dayText(showEndTime)) : monthsText(startMoth, endMonth, '月~'),
      price: typeof currentPrice === 'number' ? currentPrice / 100 : undefined,
    }
  },
  open: ({ id, mchId }) => openPage('/sub/enjoy/pages/g-activity/detail', { id, mchId }),
  favourite: (hit) => favouriteOf(hit, Number(EnjoyProductType.Activity)),
}

const venue: HitKind = {
  row(hit, here) {
    const { openStartMonth, openEndMonth, openTime, endTime } = hit.extendInfo
    // Without months the text begins with the blank between the parts, and without times it ends
    // with it, hence the `trim` below.
    const time = `${monthsText(openStartMonth, openEndMonth)} ${rangeText(clockText(openTime), clockText(endTime))}`
    return { time: time.trim(), distance: distanceTo(hit, here) }
  },
  open: ({ id, extendInfo: { reservationId } }) =>
    openPage('/sub/enjoy/pages/g-venue/detail', { id, reservationId }),
  // Any type code other than `Exhibitions` is kept as a museum, a missing one included.
  favourite: (hit) =>
    favouriteOf(hit, Number(hit.extendInfo.type === EnjoyProductTypeCode.Exhibitions ? EnjoyProductType.Exhibitions : EnjoyProductType.Museums)),
}

/**
 * Films have no `favourite`, so `keep` does nothing for them.
 */
const film: HitKind = {
  // `place` is set to undefined on purpose: the key has to be present for the spread in `rowOf` to
  // replace the hit's address. The version is taken out of the facts because only the first one of
  // a list such as "2D,3D" is shown.
  row: ({ extendInfo: { version, ...facts } }) => ({ place: undefined, ...filmRow({ ...facts, version: firstVersion(version) }) }),
  open: ({ extendInfo }) => openFilm(extendInfo.thirdMovieId),
}

/** `status` of a store among the favourites of the food service. */
const storeStatus = 3

const store: HitKind = {
  // The picture and the chips replace those from `rowOf`: a store's image path needs the food
  // service's prefix, a store without an image gets the placeholder, and its tags are left out.
  row: (hit, here) => ({
    picture: hit.url
      ? buildObsImageUrl(apiPrefixes.foodObsUrl + hit.url, coverSize)
      : `${apiPrefixes.obs}/food/public/images/image_empty.png`,
    chips: [],
    distance: distanceTo(hit, here),
  }),
  open: ({ id }) => void navigateToUrl(foodStoreUrl(id)),
  favourite: ({ id, isCollect }) => ({ businessType: BusinessType.Foods, spuId: id, collected: isCollect }),
  // `isCollect` is the state before the change, so a store that is already kept is cancelled and
  // any other is added.
  sendFavourite: ({ id, isCollect }) =>
    isCollect ? cancelFoodFavourite(id) : addFoodFavourite({ collectionId: id, type: 'store', status: storeStatus }),
}

const kinds: Readonly<Record<number, HitKind | undefined>> = {
  [ShowCategory.Movie]: film,
  [ShowCategory.Venue]: venue,
  [ShowCategory.ENT]: store,
}

/**
 * A missing `type` is looked up as 0, and types without an entry in `kinds` are treated as
 * activities.
 */
export const kindOf = ({ type }: EnjoySearchItem): HitKind => kinds[type ?? 0] ?? activity

export async function keep(hit: EnjoySearchItem): Promise<void> {
  const { favourite, sendFavourite } = kindOf(hit)
  // The sender is wrapped so that it holds the hit and runs only when called. For a kind without
  // its own sender undefined is passed instead.
  if (favourite) await toggleFavourite(favourite(hit), usualWords, sendFavourite && (() => sendFavourite(hit)))
}

/**
 * The kind's fields come last so that they win over the common ones, even where they are
 * undefined.
 */
export const rowOf = (hit: EnjoySearchItem, here: Here): GoodsRow => ({
  picture: buildObsImageUrl(hit.url ?? '', coverSize),
  name: hit.name ?? '',
  chips: [hit.tags],
  place: hit.address,
  ...kindOf(hit).row(hit, here),
})

/** The two latest offers of a store; coupons are none. */
export const offersOf = ({ packages = [] }: EnjoySearchItem) =>
  packages
    .filter(({ type }) => type !== EnjoyPackageType.DiscountCoupon)
    .reverse()
    .slice(0, 2)
    .map((offer) => ({ ...offer, discount: discountOf(offer) }))

/** "8.5" for 85 %; nothing where the price isn't lower. */
function discountOf({ discountPrice, originalPrice }: EnjoyPackage): number | undefined {
  const [price, full] = [Number(discountPrice), Number(originalPrice)]
  // A missing or zero original price ends here as NaN or 0, before it could be divided by.
  if (!full || price === full) return undefined
  // Tenths of the original price: 68 of 80 gives 0.85 × 10 = 8.5. For 1 of 200 the result of 0.05
  // is raised to 0.1, so a tiny price doesn't read as 0. The outer `Number` drops the zeros that
  // `toFixed` adds.
  return Number(Math.max(0.1, (price / full) * 10).toFixed(2))
}
