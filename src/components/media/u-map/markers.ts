import { circleMarker, divIcon, DomUtil, marker, type LatLngTuple } from 'leaflet'
import { rpxToPx } from '@/core/utils/units'

/** On China's maps: GCJ-02, as the services give it. */
export interface MapPoint {
  latitude: number
  longitude: number
}

export interface MapMarker extends MapPoint {
  /** For who can't see the map. */
  name?: string
  /** A picture in place of the pin. */
  icon?: string
  /** Stands above the mark; may have several lines. */
  callout?: string
}

export const latLngOf = ({ latitude, longitude }: MapPoint): LatLngTuple => [latitude, longitude]

export function drawMarker({ name, icon, callout, ...point }: MapMarker) {
  const html = DomUtil.create('div')
  // Names come from outside: they go in as text.
  if (callout) DomUtil.create('span', 'map-callout', html).textContent = callout
  if (icon) DomUtil.create('img', 'map-marker-icon', html).src = icon
  else DomUtil.create('i', 'map-pin', html)
  /** The foot of the mark stands on the place. */
  const size = rpxToPx(88)
  const place = divIcon({ html, className: 'map-marker', iconSize: [size, size], iconAnchor: [size / 2, size] })
  return marker(latLngOf(point), { icon: place, title: name })
}

export const drawOwnPosition = (point: MapPoint) =>
  circleMarker(latLngOf(point), { radius: 8, weight: 3, color: '#fff', fillColor: '#1677ff', fillOpacity: 1, className: 'map-own-position' })

export interface MapProps {
  /** A new one moves the map. */
  center?: MapPoint
  zoom?: number
  markers?: MapMarker[]
  /** A way through these points. */
  line?: MapPoint[]
  /** What the page's bar covers of it, in px: no callout goes there if it needn't. */
  covered?: number
  /** Shows where the phone is, as far as it may know, with a button that leads there. */
  showLocation?: boolean
}
