/*
 * Codes, field values and Chinese captions for coupons, guides, packages, stores and boards. An
 * enum constant shares its name with a type, the union of its values, so one import serves both as
 * value and as type. Caption tables that belong to an enum take their keys from its members, so a
 * changed code moves its caption along. Numeric enums also read back from code to name; those with
 * text values don't.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Keys of storage domain `food`. */
export const FoodStorageKey = makeEnum({ area: 'area', keyWordHistory: 'keyWordHistory' })
export type FoodStorageKey = EnumValue<typeof FoodStorageKey>

/**
 * `available` is 0 and therefore falsy: compare with `===`, or an unused coupon looks like one
 * without a status.
 */
export const FoodCouponUseStatus = makeEnum({ available: 0, used: 1, expired: 2, activityExpired: 3 })
export type FoodCouponUseStatus = EnumValue<typeof FoodCouponUseStatus>

/** The service spells "defalut" so. */
export const GuideSort = makeEnum({ defalut: 'null', time: 'time', thumbs: 'thumbs', collection: 'collection' })
export type GuideSort = EnumValue<typeof GuideSort>
/**
 * The default order has the four-letter text 'null' as its key, not the value null.
 */
export const guideSortLabels = byCode({
  [GuideSort.defalut]: '默认',
  [GuideSort.time]: '最新',
  [GuideSort.thumbs]: '最多点赞',
  [GuideSort.collection]: '最多收藏',
})

export const GuideType = makeEnum({ all: 0, seeding: 1, guide: 2 })
export type GuideType = EnumValue<typeof GuideType>

/** Field `arriveSortList`. */
export const PackageSort = makeEnum({ default: 0, distance: 2, sales: 3, priceLow: 4, priceHigh: 5 })
export type PackageSort = EnumValue<typeof PackageSort>
/**
 * The codes skip 1, which is the default of `StoreSort`; the two sorts share only 2 and 3, so a
 * code must be read with its own table.
 */
export const packageSortLabels = byCode({
  [PackageSort.default]: '默认',
  [PackageSort.distance]: '距离优先',
  [PackageSort.sales]: '销量优先',
  [PackageSort.priceLow]: '价格最低',
  [PackageSort.priceHigh]: '价格最高',
})

/** Field `categoryId`. */
export const PackageCategory = makeEnum({ all: 0, food: 1, voucher: 3 })
export type PackageCategory = EnumValue<typeof PackageCategory>
/**
 * There is no category 2: the codes go from 1 to 3.
 */
export const packageCategoryLabels = byCode({
  [PackageCategory.all]: '全部品类',
  [PackageCategory.food]: '特色美食',
  [PackageCategory.voucher]: '抵扣券',
})

/** Which filter of the package lists is open. */
export const FoodFilterKey = makeEnum({ arriveSortList: 'arriveSortList', categoryInfo: 'categoryInfo', categoryId: 'categoryId' })
export type FoodFilterKey = EnumValue<typeof FoodFilterKey>

/** Field `queryChannel`. */
export const FoodQueryChannel = makeEnum({ Normal: 1, Enjoy: 2 })
export type FoodQueryChannel = EnumValue<typeof FoodQueryChannel>

export const StoreSort = makeEnum({ default: 1, distance: 2, sales: 3 })
export type StoreSort = EnumValue<typeof StoreSort>
export const storeSortLabels = byCode({
  [StoreSort.default]: '综合排序',
  [StoreSort.distance]: '距离优先',
  [StoreSort.sales]: '销量优先',
})

/**
 * Price bands per head have no enum, so these bare codes are the only place that ties 1 to 6 to
 * their captions.
 */
export const perCapitaLabels = byCode({
  1: '20元以下',
  2: '20-50元',
  3: '50-80元',
  4: '80-100元',
  5: '100-150元',
  6: '150元以上',
})

/**
 * Closed is 0, so a truthiness test can't tell a closed store from one whose status is missing.
 */
export const StoreOpenStatus = makeEnum({ open: 1, closed: 0 })
export type StoreOpenStatus = EnumValue<typeof StoreOpenStatus>

/** Field `tabType` of the boards of a food page. */
export const FoodRankTabType = makeEnum({ package: '1', shop: '2', sketch: '3' })
/**
 * The values are texts: a numeric 1 is not strictly equal to `package`, and `FoodRankTabType[1]`
 * is undefined.
 */
export type FoodRankTabType = EnumValue<typeof FoodRankTabType>

/** What a restaurant stands on a board for. */
export const StoreRecommendType = makeEnum({ Heat: 1, Likes: 2, DiamondLevel: 3 })
export type StoreRecommendType = EnumValue<typeof StoreRecommendType>

/** The kinds of food lists and their tabs. */
export const FoodListKind = makeEnum({ guide: 0, package: 1, store: 2 })
export type FoodListKind = EnumValue<typeof FoodListKind>

/** `moduleType` of listing items: a store; anything else is a package. */
export const FoodModuleType = makeEnum({ store: 'store' })
export type FoodModuleType = EnumValue<typeof FoodModuleType>
