interface Point {
  latitude: number
  longitude: number
}

const earthRadius = 6_378_137
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** As the crow flies. */
export function distanceInMeters(a: Point, b: Point): number {
  const [north, otherNorth] = [radians(a.latitude), radians(b.latitude)]
  const half = (angle: number) => Math.sin(angle / 2) ** 2
  const chord = half(north - otherNorth) + Math.cos(north) * Math.cos(otherNorth) * half(radians(a.longitude - b.longitude))
  return 2 * Math.asin(Math.sqrt(chord)) * earthRadius
}

/** "320m", "1.5km", ">100km". */
export function distanceText(a: Point, b: Point): string {
  const metres = distanceInMeters(a, b)
  if (metres < 1000) return `${Math.round(metres)}m`
  const kilometres = Number((metres / 1000).toFixed(1))
  return kilometres > 100 ? '>100km' : `${kilometres}km`
}
