/*
 * Turns a fen price into yuan text with two decimals, or into a notice or nothing, depending on
 * the line of business. The checks run from the most specific to the general, so their order
 * decides what a missing or zero price shows.
 */
import type { HotRankGoods } from '@/core/apis/home-search'
import { BusinessType } from '@/core/enums/business-type'
import { isCalendarPriceExpired } from '@/core/utils/price-text'
import { getText } from '@/core/utils/texts'

const { Entertainment, Homestay, Hotel, Recommend, Route, Scenic, Strategy } = BusinessType
const stays: unknown[] = [Hotel, Homestay]
const freeUnlessPriced: unknown[] = [Route, Scenic, Entertainment, Strategy, Recommend]

/** What goods of the ranking cost, in yuan; empty where no price shall stand. */
export function rankPrice({ minPrice, linkBusinessLine, extInfo }: HotRankGoods): string {
  const isExpired = isCalendarPriceExpired({ businessType: linkBusinessLine, extInfo: extInfo ?? {} })
  // Comes before the check for undefined, or a hotel without a price would show an empty text.
  if (isExpired || (stays.includes(linkBusinessLine) && !minPrice)) return getText('noPrice')
  if (minPrice === undefined) return ''
  if (freeUnlessPriced.includes(linkBusinessLine) && minPrice <= 0) return ''
  return (minPrice / 100).toFixed(2)
}
