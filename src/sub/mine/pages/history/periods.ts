import dayjs from 'dayjs'
import type { BrowsingHistoryRecord } from '@/core/apis/personal-records'
import { provinceClock } from '@/core/utils/date'

/** By how many days ago; what is older isn't shown. */
const periods = [
  { title: '今天', last: 0 },
  { title: '昨天', last: 1 },
  { title: '一周内', last: 7 },
  { title: '一月内', last: 30 },
]

const daysAgo = ({ browseTime }: BrowsingHistoryRecord) => provinceClock().startOf('day').diff(dayjs(browseTime).startOf('day'), 'day')

export const isTooOld = (visit: BrowsingHistoryRecord) => periods.every(({ last }) => daysAgo(visit) > last)

/** Visits under the headings that have any, in the order in which they came. */
export function byPeriod(visits: readonly BrowsingHistoryRecord[]) {
  const periodOf = (visit: BrowsingHistoryRecord) => {
    const days = daysAgo(visit)
    return days < 0 ? undefined : periods.find(({ last }) => days <= last)
  }
  const known = visits.map((visit) => ({ visit, period: periodOf(visit) }))
  return periods
    .map((period) => ({ title: period.title, visits: known.filter((one) => one.period === period).map(({ visit }) => visit) }))
    .filter((group) => group.visits.length)
}
