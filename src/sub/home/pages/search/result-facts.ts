/*
 * Builds the lines of a search result's card between its name and its price. `lookOf` picks a look
 * by line of business, lets its `facts` function derive the lines from the item, and then brings
 * them into one shape and drops the empty ones. The fact functions can therefore return undefined,
 * plain strings or empty tags without checking. They don't know about location either: `lookOf`
 * takes the distance away beforehand.
 */
import { queryJson } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { ScenicLevelCode } from '@/core/enums/scenic'
import { formatPopularity, formatSales } from '@/core/utils/format'
import { scenicGradeText } from '@/core/utils/scenic-grade'
import { extraInfoOf, isMovie, isStore, SearchHomestayCategory, type SearchResult } from './results'

/** One line of a result's card. */
export interface ResultFact {
  text?: string
  tags?: string[]
  tone?: 'warning' | 'primary'
  /** Of hotels, beside their score. */
  stars?: number
  /** A second line when the text is long. */
  isLong?: boolean
}

interface Look {
  /** Lines that the name may take. */
  lines?: 1 | 2
  /**
   * A plain string is short for a fact with only `text`.
   */
  facts: (item: SearchResult) => (ResultFact | string | undefined)[]
}

/**
 * Compares with undefined, so a distance of 0 still gives a line; 2340 becomes "距你2.3km".
 */
const distance = (item: SearchResult) => (item.distance === undefined ? undefined : `距你${(item.distance / 1000).toFixed(1)}km`)
/**
 * A count of 0 is still told; only a value that isn't a number leaves the line out.
 */
const sales = (item: SearchResult) => (typeof item.sales === 'number' ? `销量${formatSales(item.sales)}` : undefined)
const labels = (item: SearchResult) => ({ tags: (item.labels ?? []).map(({ name }) => name ?? '') })
const enumerated = (names = '') => names.replace(/,/g, '、')
const long = (text?: string): ResultFact => ({ text, isLong: true })

function scenicTags({ extraQuery: { areaTag, scenicLevel } = {} }: SearchResult): ResultFact {
  if (!areaTag) return {}
  // No level, the level `another` and a level without a text all give an empty grade, which
  // `lookOf` later filters out of the tags.
  const grade = scenicLevel && scenicLevel !== ScenicLevelCode.another ? (scenicGradeText(scenicLevel) ?? '') : ''
  return { tags: [grade, ...queryJson<string[]>(areaTag, [])] }
}

const hotel: Look = {
  lines: 1,
  facts: (item) => {
    const { hotelScore, businessName, areaName } = item.extraQuery ?? {}
    // The first label's id serves as the number of stars: "7" is capped at 5, and a missing or
    // non-numeric id gives 0. A single star is treated as none below.
    const stars = Math.min(5, Number(item.labels?.[0]?.id) || 0)
    return [
      labels(item),
      { text: hotelScore ? `${hotelScore}分` : '', tone: 'primary', stars: stars > 1 ? stars : 0 },
      businessName && `近${businessName}`,
      areaName,
    ]
  },
}

function entertainmentFacts(item: SearchResult) {
  const { description, startTime, endTime, startMonth, endMonth, cityName, address } = item
  const isActivity = String(item.type) === EnjoyProductType.Activity
  const { rating, cast, genre } = extraInfoOf(item)
  const film: ResultFact[] = [
    { text: `评分 ${rating || '暂无'}`, tone: 'warning' },
    { text: `主演：${enumerated(cast)}` },
    { text: `类型：${enumerated(genre)}` },
  ]
  // Cuts "09:00:00" to "09:00". Without an end the dash stays open, and without a start there is
  // no line.
  const hours = startTime && `开放时间：${startTime.slice(0, 5)}-${endTime?.slice(0, 5) ?? ''}`
  // A film shows its score, cast and genre, an activity its description or else its hours, and the
  // rest their hours. Activities then close with months and city, where a lone start month 5 reads
  // "5月~5月"; the others close with address and distance.
  return [
    ...(isMovie(item) ? film : [isActivity && description ? long(description) : hours]),
    ...(isActivity ? [[startMonth && `${startMonth}月~${endMonth ?? startMonth}月`, cityName].filter(Boolean).join(' ')] : [long(address), distance(item)]),
  ]
}

const story: Look = { lines: 2, facts: (item) => [item.address, sales(item)] }
const shopping: Look = { lines: 2, facts: (item) => [distance(item)] }
const homestay: Look = { lines: 2, facts: () => [] }
const other: Look = { lines: 2, facts: (item) => [long(item.description), sales(item), distance(item)] }

/**
 * Lines of business that aren't listed fall back to `other` in `lookOf`.
 */
const looks: Readonly<Record<string, Look | undefined>> = {
  [BusinessType.Scenic]: {
    facts: (item) => {
      const { browseCount, openingTime, endingTime } = item.extraQuery ?? {}
      return [
        { text: `人气 ${formatPopularity(browseCount)}`, tone: 'warning' },
        scenicTags(item),
        openingTime && `开园时间：${openingTime}-${endingTime ?? ''}`,
        distance(item),
      ]
    },
  },
  [BusinessType.Hotel]: hotel,
  [BusinessType.Homestay]: homestay,
  [BusinessType.Entertainment]: { lines: 1, facts: entertainmentFacts },
  [BusinessType.Route]: { lines: 2, facts: (item) => [labels(item)] },
  [BusinessType.Foods]: { lines: 2, facts: (item) => [isStore(item) ? item.address : item.description, sales(item), distance(item)] },
  [BusinessType.Strategy]: story,
  [BusinessType.Recommend]: story,
  [BusinessType.Bazmoqu]: shopping,
  [BusinessType.Buy]: shopping,
}

/**
 * Stars count on their own, so a hotel without a score keeps its row of stars. A tone or `isLong`
 * alone doesn't keep a line.
 */
const hasContent = ({ text, tags, stars }: ResultFact) => Boolean(text || tags?.length || stars)

/** What stands between a result's name and its price; distances only mean something once the phone is located. */
export function lookOf(item: SearchResult, located: boolean) {
  // Homestays of this category get the hotel's card; the remaining ones show no facts.
  const isLikeHotel = item.businessType === BusinessType.Homestay && String(item.categories?.[0]?.id) === SearchHomestayCategory.TXFC
  const { lines, facts } = (isLikeHotel ? hotel : looks[item.businessType ?? '']) ?? other
  // Works on a copy without the distance, so the caller's item keeps it.
  const told = facts(located ? item : { ...item, distance: undefined }).map((fact) => (typeof fact === 'object' ? fact : { text: fact }))
  return { lines, facts: told.map((fact) => ({ ...fact, tags: fact.tags?.filter(Boolean) })).filter(hasContent) }
}
