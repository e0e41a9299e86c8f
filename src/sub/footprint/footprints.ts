import type { ArrivedArea, ArrivedPrefecture } from '@/core/apis/footprints'
import { provinceClock } from '@/core/utils/date'

/** What is drawn of the places that a user has been to. */
export interface Footprint extends ArrivedPrefecture {
  /** The counties of the chosen year. */
  countys: ArrivedArea[]
}

export const everyYear = '全部'

const yearOf = ({ footprintTime = '' }: ArrivedArea) => footprintTime.slice(0, 4)

/** A footprint of the prefecture as a whole stands among its counties, under its own code. */
const isCountyOf = (prefecture: ArrivedPrefecture) => (area: ArrivedArea) => String(area.code) !== String(prefecture.code)

export const countiesOf = (prefecture: ArrivedPrefecture) => (prefecture.childArea ?? []).filter(isCountyOf(prefecture))

/** The prefectures of a year in the order of their codes. */
export function footprintsOf(tree: readonly ArrivedPrefecture[], year: string): Footprint[] {
  const isWanted = (area: ArrivedArea) => year === everyYear || yearOf(area) === year
  return tree
    .filter(({ childArea = [] }) => year === everyYear || childArea.some(isWanted))
    .map((prefecture) => ({ ...prefecture, countys: countiesOf(prefecture).filter(isWanted) }))
    .sort((a, b) => Number(a.code) - Number(b.code))
}

/** The newest first. */
export function yearsSince(earliestTime = '', thisYear = provinceClock().year()): string[] {
  const first = Number(earliestTime.slice(0, 4)) || thisYear
  return [everyYear, ...Array.from({ length: Math.max(0, thisYear - first + 1) }, (_, ago) => String(thisYear - ago))]
}

const isArea = (code: ArrivedArea['code']) => (area: ArrivedArea) => String(area.code) === String(code)

export const hasFootprint = (tree: readonly ArrivedPrefecture[], code: ArrivedArea['code']): boolean =>
  tree.some(({ childArea = [] }) => childArea.some(isArea(code)))

/** Without one of its areas; a prefecture that has none left goes too. */
export const withoutFootprint = (tree: readonly ArrivedPrefecture[], code: ArrivedArea['code']): ArrivedPrefecture[] =>
  tree
    .map((prefecture) => ({ ...prefecture, childArea: (prefecture.childArea ?? []).filter((area) => !isArea(code)(area)) }))
    .filter(({ childArea }) => childArea.length)
