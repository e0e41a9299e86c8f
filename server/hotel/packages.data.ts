import { AppointmentMethod } from '../../src/core/enums/hotel'
import { dateTime } from '../lib/dates'
import { stored } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import { hotels } from './hotels.data'

/** Hot-sale packages: a stay with something to it, good for some weeks. README.md says what is special about each. */
export interface PackageItem {
  id: string
  name: string
  content: string
  bookingMethod: number
  /** Fen. */
  price: number
  linePrice: number
  stock: number
}

export interface HotelPackage {
  id: string
  hotelId: string
  name: string
  summary: string
  cover: string
  items: PackageItem[]
  /** Seconds from the first look until its sale opens and ends, or until it is sold out. */
  sale?: readonly [opens: number, ends: number]
  soldOutAfter?: number
  isOffSale?: boolean
  /** To be read before buying. */
  notice?: string
}

type Row = [id: string, hotelId: string, name: string, summary: string, items: string, more?: Partial<HotelPackage>]
const day = 86_400

/** Each item: its name, what it costs and what it did cost, in yuan. */
const rows: Row[] = [
  ['5001', '3001', '西江看夜景 两天一晚', '观景房，长桌宴，早上的酸汤粉', '双人 498 698,三人 628 858,四人家庭 828 1098,双人加歌舞票 668 898,双人加银饰体验 718 960,双人加旅拍 998 1380,整栋八人 2380 2980', { notice: '周末和节假日请提前三天预约。' }],
  ['5002', '2002', '梵净山雪后温泉 一晚', '下山就泡汤，送姜茶', '双人 568 798,亲子三人 728 998', { sale: [-day, day] }],
  ['5003', '2001', '黄果树推窗见瀑 限时抢', '瀑布房一晚，含双早', '双人 199 468', { sale: [60, 3600] }],
  ['5004', '3002', '肇兴火塘夜话 最后几份', '火塘，油茶，侗族大歌', '双人 188 328', { soldOutAfter: 30 }],
  ['5005', '2004', '荔波秋水 两晚', '秋天才有的水色', '双人 488 620', { isOffSale: true }],
]

export const packages: HotelPackage[] = rows.map(([id, hotelId, name, summary, items, more]) => ({
  id,
  hotelId,
  name,
  summary,
  cover: hotels.find((hotel) => hotel.id === hotelId)?.cover ?? stored(`/cover/hotel-${id}.jpg`),
  items: items.split(',').map((row, at) => {
    const [kind = '', price, linePrice] = row.split(' ')
    return {
      id: `${id}${at + 1}`,
      name: `${kind}套餐`,
      content: `${summary}，${kind}一晚`,
      bookingMethod: [AppointmentMethod.online, AppointmentMethod.phone, AppointmentMethod.free, AppointmentMethod.store][at % 4]!,
      price: Number(price) * 100,
      linePrice: Number(linePrice) * 100,
      stock: at === 2 ? 0 : 40 - at,
    }
  }),
  ...more,
}))

export const findPackage = (id: unknown) => packages.find((one) => one.id === String(id))

const firstLooks = perWorld(() => new Map<string, number>())

/** When somebody of this world first looked at it. */
function firstLook(world: World, { id }: HotelPackage): number {
  const looks = firstLooks(world)
  const time = looks.get(id) ?? Date.now()
  looks.set(id, time)
  return time
}

/** When it is sold; nothing where it always is. */
export function saleOf(world: World, offer: HotelPackage) {
  if (!offer.sale) return undefined
  const [opens, ends] = offer.sale.map((seconds) => dateTime(firstLook(world, offer) + seconds * 1000))
  return { rushStartTime: opens, rushEndTime: ends }
}

export function stockOf(world: World, offer: HotelPackage, item: PackageItem): number {
  const { soldOutAfter = Infinity } = offer
  return Date.now() - firstLook(world, offer) > soldOutAfter * 1000 ? 0 : item.stock
}

/** Pieces for each person. */
export const limitOf = ({ id }: HotelPackage) => (id === '5003' ? 1 : undefined)
