import type { SmartRouteAlternative, SmartRouteAnalysisParams, SmartRouteDay, SmartRouteTag } from '../../src/core/apis/smart-route'
import { SmartRouteTagColumnType as Kind } from '../../src/core/enums/smart-route'
import { distanceInMeters } from '../../src/core/utils/distance'
import { cities, stops, type Stop } from './stops'

const rows: [name: string, words: RegExp, kind?: Kind][] = [
  ['瀑布碧水', /瀑布|碧水|水洞/],
  ['苗乡侗寨', /苗寨|侗寨|苗族|大歌/],
  ['古镇古城', /古镇|古城/],
  ['溶洞峰林', /溶洞|穿洞|峰林|喀斯特/],
  ['泡汤养生', /温泉/],
  ['冰雪乐园', /滑雪|冰雪/],
  ['登山徒步', /名山|徒步|丹霞/],
  ['亲子同游', /亲子|儿童/],
  ['人文博览', /博物馆|地标|非遗/],
  ['夜色灯火', /夜景|夜游/],
  ['高档酒店', /星级/, Kind.hotel],
  ['特色民宿', /民宿/, Kind.hotel],
  ['经济实惠', /实惠/, Kind.hotel],
]

export const tags: SmartRouteTag[] = rows.map(([tagName, , columnType = Kind.preferences], at) => {
  return { id: String(2201 + at), tagName, columnType, status: 1 }
})

const wordsOf = ({ routeTagId }: SmartRouteTag) => rows[tags.findIndex(({ id }) => id === routeTagId)]?.[1]

/** Kilometres; what doesn't say where it stands is near nothing. */
export function between(a: Stop['location'], b: Stop['location']): number {
  if (!a || !b) return Infinity
  return distanceInMeters({ latitude: a.lat, longitude: a.lng }, { latitude: b.lat, longitude: b.lng }) / 1000
}

/** How many kilometres further one goes for what one likes, and to see something else than on the other route. */
const worthOfInterest = 200
const worthOfChange = 90
/** Kilometres from the first sight of a day to the others, and to the show in the evening. */
const dayTrip = 60
const eveningWalk = 15
/** As far as one goes from an area without more sights. */
const abroad = 300
const sightsADay = 3

const productOf = ({ cityCode: _city, words: _words, ...product }: Stop) => product

const cheapest = (offer: Stop[], cost: (stop: Stop) => number): Stop | undefined =>
  offer
    .map((stop) => ({ stop, cost: cost(stop) }))
    .filter((one) => one.cost < Infinity)
    .sort((a, b) => a.cost - b.cost)[0]?.stop

/**
 * Two routes through the same areas: each day begins with the sight that suits the interests best and
 * goes on to what lies near it; the second route begins at the other end and looks for other sights.
 */
export function plan({ totalDays, areaCodes, routeTagList = [] }: SmartRouteAnalysisParams): SmartRouteAlternative[] {
  const liked = routeTagList.flatMap((tag) => wordsOf(tag) ?? [])
  const gain = ({ words }: Stop) => (liked.some((pattern) => pattern.test(words)) ? worthOfInterest : 0)
  const areas = areaCodes.flatMap((code) => cities.find((city) => city.code === code) ?? [])
  /** On the route that was planned before. */
  const known = new Set<Stop>()

  function through(order: typeof areas, end: 0 | -1): SmartRouteAlternative {
    const used = new Set<Stop>()

    const near = (offer: Stop[], from: Stop['location'], reach = Infinity) =>
      cheapest(offer, (stop) => {
        const distance = between(from, stop.location)
        return used.has(stop) || distance > reach ? Infinity : distance - gain(stop) + (known.has(stop) ? worthOfChange : 0)
      })

    function dayIn({ code, name }: (typeof areas)[number], isLast: boolean): SmartRouteDay {
      const day: Stop[] = []
      const add = (stop?: Stop) => {
        if (!stop) return
        used.add(stop)
        day.push(stop)
      }
      const inArea = stops.sights.filter(({ cityCode }) => cityCode === code)
      const from = inArea.at(end)?.location
      // If the area has too few sights for the whole stay, those beyond its border follow.
      add(near(inArea, from) ?? near(stops.sights, from, abroad))
      while (day.length && day.length < sightsADay) {
        const next = near(stops.sights, day.at(-1)?.location, dayTrip)
        if (!next) break
        add(next)
      }
      add(near(stops.shows, day.at(-1)?.location, eveningWalk))
      if (!isLast) add(bedNear(day.at(-1), code, gain))
      // A day that leads over the border bears the name of where it begins.
      const area = cities.find((city) => city.code === day[0]?.cityCode)
      return { routeCode: area?.code ?? code, routeAreaName: area?.name ?? name, productList: day.map(productOf) }
    }

    const days = Array.from({ length: totalDays }, (_, at) => dayIn(order[Math.floor((at * order.length) / totalDays)]!, at === totalDays - 1))
    for (const stop of used) known.add(stop)
    return { totalDays, routeImageUrl: days[0]?.productList?.[0]?.url, routeDetailList: days }
  }

  return [through(areas, 0), through([...areas].reverse(), -1)]
}

/** Of the kind that is liked, in the county where the day ends; there is one in every county. */
function bedNear(last: Stop | undefined, cityCode: string, gain: (stop: Stop) => number): Stop | undefined {
  const isInCounty = ({ address = '' }: Stop) => last?.address?.includes(address.slice(0, 2))
  return cheapest(
    stops.beds.filter((bed) => bed.cityCode === (last?.cityCode ?? cityCode)),
    (bed) => Math.min(between(last?.location, bed.location), dayTrip) - (isInCounty(bed) ? dayTrip : 0) - gain(bed),
  )
}
