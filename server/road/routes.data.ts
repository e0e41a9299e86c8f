/*
 * Builds the routes and their agencies once, when the module loads. Six hand-written rows, some
 * with a special way of behaving, come first; then each spot gets a route made from its own data
 * and its neighbours in the same city. Both kinds pass through placed, which works out category,
 * agency, sales and rating from the position in the joined list, so the data is the same on every
 * run. Moving a row therefore changes those values for the rows after it.
 */
import { areaTree } from '../lib/areas'
import { spots, type Spot } from '../ticket/spots.data'

/** The routes of the route service and the agencies that sell them. README.md lists the special ones. */
export interface Agency {
  subMchId: string
  mchId: string
  name: string
  city: string
  phones: string[]
}

/**
 * Agencies are matched to spots by these names, so a spot's city has to be spelled as it is here.
 */
const prefectures = areaTree[0]!.child

/** Two in each prefecture; the ninth can't be called, and the later ones have nothing on sale. */
export const agencies: Agency[] = [...prefectures, ...prefectures].map(({ name: city }, at) => ({
  subMchId: String(451 + at),
  mchId: String(551 + at),
  name: `${city.slice(0, -1)}${['山水', '黔行', '好时节', '青旅'][at % 4]}旅行社`,
  city,
  phones: at === 8 ? [] : ['0851-86001100', '13985001100'].slice(0, 1 + (at % 2)),
}))

export interface TourRoute {
  id: string
  name: string
  picture: string
  /** Fen, of an adult on a weekday. */
  price: number
  days: number
  /** The first is where it begins. */
  spots: Spot[]
  description: string
  keywords: string[]
  category: string
  agency: Agency
  sold: number
  rate: number
  /** Selections of decorated pages that it belongs to. */
  topics: string[]
  tag?: string
  /**
   * At most one for each route; tripOf looks at withoutDates to add a stop with broken data.
   */
  special?: 'firstDaySoldOut' | 'soldOut' | 'withoutDates' | 'expired' | 'forGroups'
}

/**
 * The order of a row's values; yuan, the stops and the keywords are still raw here, the last two
 * split at spaces later.
 */
type Row = [
  id: string,
  name: string,
  picture: string,
  yuan: number,
  days: number,
  spots: string,
  description: string,
  keywords: string,
  more?: Pick<Partial<TourRoute>, 'topics' | 'tag' | 'special'>,
]

const rows: Row[] = [
  ['4001', '黄果树·西江·小七孔 5日小团', 'route-road-huangguoshu', 1680, 5, '1001 1002 1005 1007', '12人以内，不进购物店', '5天4晚 贵阳集合', { tag: '热销', special: 'forGroups' }],
  ['4002', '梵净山赏雪·镇远 3日', 'fanjing-snow-mountain', 880, 3, '1004 1006 1013', '含索道和一晚温泉', '3天2晚 天天发团', { tag: '当季', topics: ['winter', 'snow'], special: 'firstDaySoldOut' }],
  ['4003', '黔东南侗寨过年 4日', 'zhaoxing-dong-lantern', 1280, 4, '1011 1002 1006', '吃长桌宴，跟着踩歌堂', '4天3晚 春节发团', { topics: ['winter', 'new-year'], special: 'soldOut' }],
  ['4004', '贵州桥梁自驾 4日', 'balinghe-bridge-road', 960, 4, '1001 1003 1010', '坝陵河、北盘江，四座世界级大桥', '4天3晚 含租车', { special: 'withoutDates' }],
  ['4005', '中国天眼·小七孔 亲子3日', 'tianyan-telescope-star', 799, 3, '1005 1007', '天文老师同行，晚上观星', '3天2晚 亲子'],
  ['4006', '赤水竹海·茅台镇 2日', 'chishui-river-road', 520, 2, '1009', '看瀑布，逛酒镇，当天能回', '2天1晚 遵义集合', { special: 'expired' }],
]

const categories = ['跟团游', '小车小团', '研学旅行', '自驾游']

/**
 * For position 2 this gives the third category, 1860 - 134 = 1726 sold and a rate of 5 - 0.2 =
 * 4.8. Rates run from 4.6 to 5, but each seventh route has 0. The first agency of the city wins,
 * and a city without one falls back to the first of all.
 */
const placed = (at: number, first: Spot) => ({
  category: categories[at % categories.length]!,
  agency: agencies.find(({ city }) => city === first.city) ?? agencies[0]!,
  sold: 1860 - at * 67,
  rate: at % 7 === 6 ? 0 : 5 - (at % 5) / 10,
})

const chosen = rows.map(([id, name, picture, yuan, days, ids, description, keywords, more], at): TourRoute => {
  // An id that no spot has is dropped and the rest keep their order. At least one must be found,
  // since placed reads the city of the first.
  const stops = ids.split(' ').flatMap((id) => spots.find(({ scenicId }) => scenicId === id) ?? [])
  const plain = { id, name, picture, days, description, price: yuan * 100, spots: stops, keywords: keywords.split(' '), topics: ['route'] }
  // The topics are written after more is spread, or its own would push out 'route': 4002 ends with
  // route, winter and snow.
  return { ...plain, ...placed(at, stops[0]!), ...more, topics: ['route', ...(more?.topics ?? [])] }
})

/** One to each spot, so that every search and every destination finds some. */
const others = spots.map((spot, at): TourRoute => {
  // Lengths go round from 1 to 8 days; one day costs 19,800 + 26,000 = 45,800 fen.
  const days = 1 + (at % 8)
  // Without the spot itself, which is put in front below. A city with few spots gives fewer stops
  // than days, and tripOf then goes round them again.
  const near = spots.filter(({ city, scenicId }) => city === spot.city && scenicId !== spot.scenicId)
  return {
    id: String(4101 + at),
    name: `${spot.name}${days > 4 ? '深度' : '轻松'}${days}日`,
    picture: spot.picture,
    price: 19_800 + days * 26_000,
    days,
    spots: [spot, ...near].slice(0, days),
    description: spot.story.split('。')[0]!,
    keywords: [days === 1 ? '当天往返' : `${days}天${days - 1}晚`, spot.tags[0]!],
    topics: [],
    ...placed(at + chosen.length, spot),
  }
})

export const tourRoutes = [...chosen, ...others]

/**
 * Takes the id as text or as a number; an unknown one gives undefined.
 */
export const findRoute = (id: unknown) => tourRoutes.find((route) => route.id === String(id))
