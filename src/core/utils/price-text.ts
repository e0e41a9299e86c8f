import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { RepertoryType } from '@/core/enums/route'
import { ScenicReservationType } from '@/core/enums/scenic'
import { provinceTime } from './date'
import { readRecord } from './json'
import { getText } from './texts'

interface PriceRules {
  /** Scenic spots. */
  reservationType?: number
  /** Routes: kind of stock, and the last day that has a price. */
  repertoryType?: number
  reportUserDate?: string
}

export interface PricedItem {
  businessType?: string | number
  bizType?: string | number
  extInfo?: unknown
  productType?: string | number
  /** Prices are in fen. */
  minPrice?: string | number | null
  price?: string | number | null
}

/** A route whose calendar has run out has no price any more. */
export function isCalendarPriceExpired({ businessType, extInfo = {} }: { businessType?: string | number; extInfo?: PriceRules }) {
  const { repertoryType, reportUserDate } = extInfo
  return (
    Number(businessType) === BusinessType.Route &&
    repertoryType === RepertoryType.calendarPrice &&
    Boolean(reportUserDate) &&
    provinceTime(reportUserDate ?? '') < Date.now()
  )
}

const unpricedScenics: unknown[] = [ScenicReservationType.Reserve, ScenicReservationType.Free]
const unpricedVenues: string[] = [EnjoyProductType.Museums, EnjoyProductType.Exhibitions]

function isUnpriced(item: PricedItem): boolean {
  const businessType = Number(item.businessType || item.bizType)
  const rules = readRecord<PriceRules>(readRecord<{ extInfo: string }>(item.extInfo).extInfo)
  if (businessType === BusinessType.Scenic) return unpricedScenics.includes(rules.reservationType)
  if (businessType === BusinessType.Entertainment) return unpricedVenues.includes(String(item.productType))
  return isCalendarPriceExpired({ businessType, extInfo: rules })
}

/** The price of a listing item in yuan, or that it has none. */
export function priceText(item: PricedItem, field: 'minPrice' | 'price' = 'minPrice'): string {
  const price = item[field]
  if (isUnpriced(item) || price === undefined || price === null || price === '') return getText('noPrice')
  return Number(price) ? (Number(price) / 100).toFixed(2) : '0'
}
