import { planWalkingRoute, type ActivityLine, type ClockPoint } from '@/core/apis/trekla/activities'
import type { MapPoint } from '@/components/media/u-map/markers'

/** A place with the way that leads to it. */
export interface Leg extends ClockPoint {
  /** Metres and seconds, where they are known. */
  distance?: number
  duration?: number
  points: MapPoint[]
}

export interface WalkingWay {
  legs: Leg[]
  path: MapPoint[]
}

/** A place may still be without its position. */
export const isOnMap = ({ latitude, longitude }: Partial<MapPoint>) => Boolean(latitude && longitude)

const none = { distance: 0, duration: 0, points: [] }
const placeOf = ({ longitude, latitude }: ClockPoint) => `${longitude},${latitude}`

/** The ways from place to place: those that come with the line, else each is planned. One that fails fails them all. */
export async function planLegs({ locationList = [], routePlanningInfoList: known }: ActivityLine): Promise<WalkingWay> {
  const isKnown = known?.length === locationList.length - 1
  const places = isKnown ? locationList : locationList.filter(isOnMap)
  const next = places.slice(1)
  const ways =
    isKnown
      ? known.map(({ duration, distance, points = [] }) => ({
          duration,
          distance,
          points: points.map(({ lng: longitude, lat: latitude }) => ({ longitude, latitude })),
        }))
      : await Promise.all(next.map((place, at) => planWalkingRoute({ origin: placeOf(places[at]!), destination: placeOf(place) })))
  const legs = places.map((place, at) => ({ ...place, ...(at ? ways[at - 1] : none) }) as Leg)
  return { legs, path: legs.flatMap(({ points }) => points) }
}
