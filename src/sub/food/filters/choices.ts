/*
 * Builds the lists of choices by which food guides, packages and stores are sorted and filtered.
 * Each list names its values in the order they are to appear and takes the words from the label
 * tables.
 */
import {
  GuideSort,
  guideSortLabels,
  PackageCategory,
  packageCategoryLabels,
  PackageSort,
  packageSortLabels,
  perCapitaLabels,
  StoreSort,
  storeSortLabels,
} from '@/core/enums/food'
import type { ByCode, Options } from '@/core/enums/tables'

/**
 * The order of the values is kept. One without a label stays in the list with an empty text.
 */
const options = <Value extends string | number>(values: readonly Value[], labels: ByCode): Options<Value> =>
  values.map((value) => ({ value, label: labels[value] ?? '' }))

const { defalut, time, thumbs, collection } = GuideSort
export const guideSorts = options([defalut, time, thumbs, collection], guideSortLabels)

const { distance, sales, priceLow, priceHigh } = PackageSort
/**
 * The default is written out because default is a reserved word and can't be taken out under its
 * own name.
 */
export const packageSorts = options([PackageSort.default, distance, sales, priceLow, priceHigh], packageSortLabels)
export const packageCategories = options([PackageCategory.all, PackageCategory.food, PackageCategory.voucher], packageCategoryLabels)

export const storeSorts = options([StoreSort.default, StoreSort.distance, StoreSort.sales], storeSortLabels)
export const perCapitaBands = options(['1', '2', '3', '4', '5', '6'], perCapitaLabels)

export const labelOf = <Value>(choices: Options<Value>, value: Value) => choices.find((choice) => choice.value === value)?.label ?? ''
