import type { RecommendStayItem } from '@/core/apis/destination'

/** Far is only what is far in kilometres. */
export function distanceOfStay({ distance, distanceUnit = '' }: Pick<RecommendStayItem, 'distance' | 'distanceUnit'>): string {
  if (distance === undefined) return ''
  if (distanceUnit === 'km' && distance > 100) return '>100km'
  return `${distance > 1 ? Math.round(distance) : distance}${distanceUnit}`
}
