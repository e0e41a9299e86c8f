import type { TrafficTripRecord } from '@/core/apis/public-services'
import { openLocationOnMap } from '@/core/utils/maps'

/** The facility on the map, from where a map app leads there. */
export const showWay = ({ latitude = '', longitude = '', name, address }: TrafficTripRecord) =>
  openLocationOnMap({ location: { lat: latitude, lon: longitude }, name, address })
