/** How numbers read in lists and on cards. */

/** With both decimals; "0.00" for what is no sum. */
export const fenToYuan = (fen?: number | string): string => ((Number(fen) || 0) / 100).toFixed(2)

/** As few decimals as there are. */
export const centsToYuan = (fen?: number | string | null): number => Number(fen || 0) / 100

/** Stands for an amount that the service hasn't told: that isn't nothing. */
export const unknownAmount = '—'

/** What something costs where it's offered: ¥88, ¥39.9. Where the digits have sizes of their own, `amount-text` says the same. */
export const formatPrice = (fen?: number | string) => `¥${fen === undefined ? unknownAmount : centsToYuan(fen)}`

/** What is paid, or comes back: ¥88.00. */
export const formatSum = (fen?: number | string) => `¥${fen === undefined ? unknownAmount : fenToYuan(fen)}`

/** Whole fen, for services that count in yuan: sums of yuan go astray. */
export const yuanToFen = (yuan?: number | string): number => Math.round((Number(yuan) || 0) * 100)

/** A distance in metres as a card shows it; empty when there is none. */
export function formatDistanceKm(metres: number | string | null | undefined): string {
  const value = Number(metres)
  if (!value) return ''
  if (value < 1000) return `${(value / 1000).toFixed(2)}km`
  return value < 100_000 ? `${Math.round(value / 1000)}km` : '>100km'
}

export const formatDistance = (metres: number) => (metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(2)}km`)

/** As much of a count as a badge has room for: 99, 99+. */
export const formatCount = (count: number, most = 99) => (count > most ? `${most}+` : String(count))

/** The name of a tab with how much it holds, once that is known. */
export const formatTab = (label: string, count?: number) => (count === undefined ? label : `${label}(${formatCount(count)})`)

/** Sold pieces: 8, 120+, 1.5w+. */
export function formatSales(count: number): string {
  if (count < 10) return String(count)
  if (count < 10_000) return `${Math.floor(count / 10) * 10}+`
  return `${Number((count / 10_000).toFixed(1))}w+`
}

export const numberToTenThousand = (count: number) =>
  count < 10_000 ? String(count) : `${(Math.floor(count / 1000) / 10).toFixed(1)}万`

/** A number of likes or comments: 368, 1.2万. Texts that count in ten thousands stay as they are. */
export const formatLikeCount = (count: number | string = 0): string =>
  Number.isNaN(Number(count)) ? String(count) : numberToTenThousand(Number(count))

/** The same number after one more or one less; where it counts in ten thousands, one doesn't show. */
export function stepLikeCount(count: string | number | undefined, isMore: boolean): string | number {
  if (String(count ?? '').includes('万')) return count ?? ''
  const next = (Number(count) || 0) + (isMore ? 1 : -1)
  return isMore && next > 9999 ? numberToTenThousand(next) : next
}

export const formatHeat = (heat: number) => (heat > 10_000 ? `${(heat / 10_000).toFixed(1)}万+` : heat)

/** 1,234.50: the fraction is filled up to the decimals, never cut. */
export function formatThousands(value?: number | string, decimals = 2): string {
  if (value === undefined) return unknownAmount
  const [whole, fraction = ''] = String(value).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  const padded = fraction.padEnd(decimals, '0')
  return padded ? `${grouped}.${padded}` : grouped
}

interface Discounted {
  discountPrice?: number | null
  minPrice?: number | null
  originalPrice?: number | null
  maxPrice?: number | null
}

/** 8.5 for a price at 85 %, which callers show with "折"; nothing when it isn't cheaper. */
export function discountRate(item: Discounted): number | undefined {
  const price = item.discountPrice || item.minPrice
  const base = item.originalPrice || item.maxPrice
  if (!price || !base) return undefined
  const rate = Math.round((price / base) * 100) / 10
  if (rate >= 10) return undefined
  return rate > 0 ? rate : 0.1
}

/** How often a spot was looked at: 9999, 1W+. */
export const formatPopularity = (browseCount = 0) =>
  browseCount > 9999 ? `${Math.floor(browseCount / 10_000)}W+` : String(browseCount || 0)
