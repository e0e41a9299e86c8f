import dayjs from 'dayjs'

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

/** Milliseconds of the window that are left; 0 once it is over, all of it by a clock that is behind. */
export function payTimeLeft(start: string | number | undefined, now: string | number | undefined, window: number): number {
  if (!start) return 0
  const elapsed = dayjs(now).diff(start)
  return Math.min(window, Math.max(0, window - elapsed)) || 0
}
