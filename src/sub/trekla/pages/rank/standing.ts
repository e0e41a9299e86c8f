/*
 * Turns a ranking entry into whole units of growth and into the words for the user's place.
 */
import { growthValueUnit, type RankingEntry } from '@/core/apis/trekla/ranking'

export const growthOf = ({ value = 0 }: RankingEntry) => Math.floor(value / growthValueUnit)

const places = 100

/** The user's own place, in words. */
export function standingOf(entry: RankingEntry): string {
  const { sort } = entry
  if (typeof sort !== 'number') return '未上榜'
  // Place 100 still counts; 101 is named, but as outside the list.
  if (sort > places) return `未上榜（第${sort}名）`
  return growthOf(entry) > 0 ? `第${sort}名` : '未上榜'
}
