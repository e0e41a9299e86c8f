import { provinceTime } from '@/core/utils/date'

const minute = 60_000

/** How long an order waits to be paid. Hot-sale packages have a time that their operators set. */
export const payWindows = {
  ticket: 8 * minute,
  movie: 10 * minute,
  travel: 15 * minute,
  thirdMallHotel: 20 * minute,
  hotel: 30 * minute,
  activity: 30 * minute,
  /** Seats of a film that were picked, not ordered. */
  seats: 30 * minute,
} as const

/** When the phone first met each time that a service told. */
const metAt = new Map<string, number>()

/** The service's clock goes on while its answer is shown: cards come and go as a list is scrolled. */
function sinceTold(time: string | number | undefined): number {
  if (typeof time !== 'string') return 0
  const met = metAt.get(time) ?? Date.now()
  metAt.set(time, met)
  return Math.floor((Date.now() - met) / 1000) * 1000
}

/**
 * Milliseconds of the window that are left; 0 once it is over, all of it by a clock that is behind. Nothing where a
 * time is missing or can't be read: nobody knows, so it isn't over. Without `now` the phone's clock counts.
 */
export function payTimeLeft(start: string | number | undefined, now: string | number | undefined, window: number): number | undefined {
  const elapsed = provinceTime(now ?? Date.now()) - provinceTime(start ?? '') + sinceTold(now)
  return Number.isNaN(elapsed) ? undefined : Math.min(window, Math.max(0, window - elapsed))
}
