/*
 * Finds the bounds, the centre and the zoom level that a map needs for a set of points, all in
 * plain degrees.
 */
import type { MapPoint } from '@/components/media/u-map/markers'

/** Where a map must stand to show all points. */
export function boundsOf(points: readonly MapPoint[]) {
  // Without points the bounds are infinite, so both callers below deal with an empty list first.
  const longitudes = points.map(({ longitude }) => longitude)
  const latitudes = points.map(({ latitude }) => latitude)
  return { minLng: Math.min(...longitudes), maxLng: Math.max(...longitudes), minLat: Math.min(...latitudes), maxLat: Math.max(...latitudes) }
}

export function mapCentreOf(points: readonly MapPoint[]): MapPoint {
  if (!points.length) return { latitude: 0, longitude: 0 }
  const { minLng, maxLng, minLat, maxLat } = boundsOf(points)
  return { latitude: (minLat + maxLat) / 2, longitude: (minLng + maxLng) / 2 }
}

const tile = 256
const closest = 20

/** One level wider than the closest that holds them all; -1 when none does. */
export function fitZoomLevel(points: readonly MapPoint[], { width, height } = { width: 375, height: 345 }): number {
  if (!points.length) return 12
  const { minLng, maxLng, minLat, maxLat } = boundsOf(points)
  const span = Math.max(maxLat - minLat, maxLng - minLng)
  // The world is 256 * 2^zoom pixels wide. One degree takes 364 at zoom 9, too many for 345, but
  // 182 at zoom 8, so the answer is 7.
  for (let zoom = closest; zoom > 0; zoom--) if (((tile * 2 ** zoom) / 360) * span <= Math.min(width, height)) return zoom - 1
  return -1
}
