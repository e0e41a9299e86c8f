/*
 * Stamps the current time with the routes of the top two open pages, '' where there is none.
 */
import { getCurrentPages } from '@/platform/pages'
import type { Moment } from './records'

export function momentNow(): Moment {
  const [top, below] = getCurrentPages().reverse()
  return { time: Date.now(), route: top?.route ?? '', routeBelow: below?.route ?? '' }
}
