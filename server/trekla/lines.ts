/*
 * Turns a hike into the line a map can draw: its places in order and, where the ways are planned,
 * a curved path between neighbours. `lineOf` converts the places through `pointOf` first and then
 * passes the converted points to `walk`, so markers and paths share one coordinate system. `walk`
 * also answers the walking-route call on its own.
 */
import { distanceInMeters } from '../../src/core/utils/distance'
import { toGcj02 } from '../../src/platform/device/gcj02'
import { stored } from '../lib/stored'
import type { Hike, Place } from './activities.data'

/** The way of an activity, as the maps of the app draw it. */
interface Point {
  longitude: number
  latitude: number
}

/** Footpaths wind. */
const bends = 9
/**
 * Metres per second, as the duration in seconds is the distance divided by it.
 */
const pace = 1.1

export function walk(from: Point, to: Point) {
  const points = Array.from({ length: bends + 1 }, (_, at) => {
    const part = at / bends
    // The sine is 0 at both ends and halfway, so the path starts and ends on its places and swings
    // to one side, then to the other. Adding north to the longitude and taking east from the
    // latitude moves each point sideways.
    const aside = Math.sin(part * Math.PI * 2) * 0.15
    const [north, east] = [to.latitude - from.latitude, to.longitude - from.longitude]
    return { lng: from.longitude + part * east + aside * north, lat: from.latitude + part * north - aside * east }
  })
  // A fifth is added to the straight distance: 1,000 metres become 1,200, which take 1,091
  // seconds.
  const distance = Math.round(distanceInMeters(from, to) * 1.2)
  return { distance, duration: Math.round(distance / pace), points }
}

/**
 * Maps in China draw in GCJ-02, so places are converted for display; clock-ins compare the
 * unconverted values. `clockStatus` is present when a `reached` set is given, and null for a place
 * still to come.
 */
const pointOf = (place: Place, reached?: Set<string>) => ({
  ...toGcj02({ latitude: place.latitude, longitude: place.longitude }),
  id: place.id,
  locationName: place.name,
  locationDesc: place.story,
  photoUrls: [1, 2].map((at) => stored(`/decoration/${encodeURIComponent(place.name)}-trail-${at}.jpg`)).join(','),
  iconUrl: '',
  mustClockFlag: place.must,
  rewardPoints: place.points,
  ...(reached ? { clockStatus: reached.has(place.id) ? 1 : null } : {}),
})

export function lineOf({ id, places, picture, isPlanned }: Hike, reached?: Set<string>) {
  // Dropping the first place makes index `at` point to the one before `to`, so four places give
  // three paths. A hike that isn't planned gets null instead of a list.
  const locationList = places.map((place) => pointOf(place, reached))
  return {
    id: `9${id}`,
    photoUrl: isPlanned ? stored(`/decoration/${picture}.jpg`) : '',
    locationList,
    routePlanningInfoList: isPlanned ? locationList.slice(1).map((to, at) => walk(locationList[at]!, to)) : null,
  }
}
