/*
 * Finds public facilities around a position, the nearest first. Except for the airports, which are
 * a fixed list, places are not stored but computed: the map is divided into cells, and each cell
 * yields one place per kind from a seed. The single call collects the kinds asked for, filters
 * them by name, measures and sorts them, and cuts out a page.
 */
import { distanceInMeters } from '../../src/core/utils/distance'
import { ok, pageOf } from '../lib/answers'
import { service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { seededRandom } from '../pictures/random'

/** Public facilities. The same ones always stand at the same place, and some near every position. */
export const facilities = service()

interface Facility {
  name: string
  address: string
  latitude: number
  longitude: number
  /** Some have no picture. */
  indexImage?: string
}

/** What a kind is called, what its pictures show, and how far its places lie apart in degrees. Nobody repairs cars ("06"). */
const kinds: Record<string, [names: string[], picture: string, gap: number]> = {
  '00': [['公共卫生间', '旅游厕所', '市民驿站卫生间'], 'village', 0.004],
  '04': [['停车场', '地下停车场', '生态停车场'], 'cars', 0.006],
  '10': [['社区卫生服务中心', '人民医院', '中医医院'], 'inn', 0.02],
  '08': [['加油站'], 'road', 0.03],
  '01': [['租车门店'], 'cars-rent', 0.03],
  '02': [['客运站', '旅游客运站'], 'road-bridge', 0.08],
  '05': [['充电站', '快充站'], 'charter', 0.01],
}
const quarters = ['中华路', '滨河公园', '人民广场', '体育馆', '瑞金路', '文化宫', '老街口', '市民中心', '新华桥', '翠湖花园']

const airports: [name: string, latitude: number, longitude: number][] = [
  ['贵阳龙洞堡国际机场', 26.538, 106.8],
  ['安顺黄果树机场', 26.261, 105.873],
  ['遵义新舟机场', 27.59, 107.0],
  ['遵义茅台机场', 27.816, 106.33],
  ['荔波机场', 25.452, 107.962],
  ['凯里黄平机场', 26.972, 107.988],
  ['毕节飞雄机场', 27.267, 105.472],
  ['兴义万峰林机场', 25.086, 104.959],
  ['铜仁凤凰机场', 27.883, 109.309],
]

/** A kind stands on a grid of its own, anywhere within its cells. */
function around(latitude: number, longitude: number, type: string): Facility[] {
  // A type that isn't listed has no entry, so it yields an empty list instead of an error.
  const [names, picture, gap] = kinds[type] ?? []
  if (!names || !gap) return []
  // Two cells to each side of the caller's own make 5 by 5, so 25 places per kind.
  const cells = [-2, -1, 0, 1, 2]
  return cells.flatMap((north) =>
    cells.map((east) => {
      // Cells are counted from zero degrees, not from the caller. With a gap of 0.004, latitude
      // 26.5725 falls in row 6643, which reaches from 26.572 to 26.576.
      const [row, column] = [Math.floor(latitude / gap) + north, Math.floor(longitude / gap) + east]
      // The seed holds just the kind and the cell, so a caller who moves on meets the same places
      // as long as their cells are within reach. The values are drawn in turn: adding or moving a
      // draw changes what follows it in every cell.
      const random = seededRandom(`${type} ${row} ${column}`)
      // Drawn once and used twice, so that the name and the address agree.
      const quarter = random.pick(quarters)
      return {
        name: quarter + random.pick(names),
        address: `${quarter}${Math.ceil(random.between(0, 300))}号`,
        latitude: (row + random()) * gap,
        longitude: (column + random()) * gap,
        indexImage: random.chance(0.9) ? stored(`/public_service/${picture}-${row}-${column}.jpg`) : undefined,
      }
    }),
  )
}

const ofKind = (latitude: number, longitude: number, type: string): Facility[] =>
  type === '03'
    ? airports.map(([name, north, east]) => ({ name, address: '机场路1号', latitude: north, longitude: east, indexImage: stored(`/public_service/airport-${north}.jpg`) }))
    : around(latitude, longitude, type)

facilities.get('/', (call) => {
  const { type, name = '', pageNo, pageSize } = call.req.query()
  // A call without a position is answered for a fixed one.
  const [latitude, longitude] = [Number(call.req.query('currentLatitude') ?? 26.5725), Number(call.req.query('currentLongitude') ?? 106.7186)]
  // "03" is added by hand because the airports are not in `kinds`. Without a type this gives 7
  // times 25 places and 9 airports, 184 before the name filter; an empty name keeps them all.
  const found = (type ? [type] : [...Object.keys(kinds), '03'])
    .flatMap((kind) => ofKind(latitude, longitude, kind))
    .filter((facility) => facility.name.includes(name))
    .map((facility) => ({ ...facility, distance: Math.round(distanceInMeters({ latitude, longitude }, facility)) }))
    .sort((a, b) => a.distance - b.distance)
  // Paging comes after the sorting, so the first page holds the nearest of all places found, not
  // of one kind.
  const { records: list, current, pages } = pageOf(found, pageNo, pageSize)
  return ok(call, withAddresses(call, { list, hasNextPage: current < pages }))
})
