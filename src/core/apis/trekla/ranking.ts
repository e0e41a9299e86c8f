import { RankingRange } from '@/core/enums/trekla'
import { isLoggedIn } from '@/core/service/auth/auth'
import { provinceClock } from '@/core/utils/date'
import { ask } from './call'

/** A hiker among those who have grown most in a while. */
export interface RankingEntry {
  userId: string
  userNick?: string
  avatar?: string
  /** In ten thousandths of what is shown. */
  value?: number
  /** The place; on the user's own entry. */
  sort?: number
}

export interface GrowthRanking {
  myRanking?: RankingEntry
  ranking100: RankingEntry[]
}

export const growthValueUnit = 10_000

const monthsOf: Readonly<Record<number, number | undefined>> = { [RankingRange.Month]: 1, [RankingRange.Season]: 3, [RankingRange.Year]: 12 }

/** The day, month, quarter or year that runs now. */
export function rankingTimeWindow(range: number) {
  const today = provinceClock().startOf('day')
  const months = monthsOf[range]
  if (!months && range !== RankingRange.Day) throw new Error('range type error')
  const start = months ? today.date(1).month(today.month() - (today.month() % months)) : today
  const end = months ? start.add(months, 'month') : start.add(1, 'day')
  const pattern = 'YYYY-MM-DD HH:mm:ss'
  return { createTimeMin: start.format(pattern), createTimeMax: end.subtract(1, 'second').format(pattern) }
}

/** Many take their number for a name. */
export const maskRankingNick = (entry: RankingEntry): RankingEntry => ({
  ...entry,
  userNick: (entry.userNick || 'Varnelo用户').replace(/(1[3-9]\d)\d{4}(\d{4})/g, '$1****$2'),
})

const listed = (entries: RankingEntry[] | undefined) =>
  (entries ?? []).filter(({ value = 0 }) => value >= growthValueUnit).map(maskRankingNick)

export const queryPublicGrowthRanking = async (range: RankingRange) =>
  listed(await ask<RankingEntry[] | undefined>('/userPointsDetail/publicRanking100', rankingTimeWindow(range)))

/** With the user's own place, when somebody is signed in. */
export async function queryGrowthRanking(range: RankingRange): Promise<GrowthRanking> {
  if (!isLoggedIn()) return { ranking100: await queryPublicGrowthRanking(range) }
  const answer = await ask<Partial<GrowthRanking> | undefined>('/userPointsDetail/top100', rankingTimeWindow(range))
  return { myRanking: answer?.myRanking, ranking100: listed(answer?.ranking100) }
}
