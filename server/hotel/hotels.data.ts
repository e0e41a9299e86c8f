/*
 * Builds the fixed list of hotels with their rooms and rate plans when the module loads, and looks
 * them up by id. Eight special rows take their name, price and position from the decoration goods;
 * every county then gets one more house computed from its place in the county list. Both kinds get
 * their rooms from roomsOf, so ids and prices follow one scheme. No randomness is used, so ids
 * stay the same as long as the tables do.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelItemType, HotelKind } from '../../src/core/enums/hotel'
import { goodsOf } from '../decoration/goods'
import { placeOf } from '../home/weather'
import { areaTree } from '../lib/areas'
import { stored } from '../lib/stored'

/** The hotels and homestays there are: some of their own kind, and one in every county. README.md lists the special ones. */
export interface RatePlan {
  id: string
  name: string
  /** Breakfasts for each room. */
  breakfasts: number
  canBeCanceled: boolean
  /** Fen, for a night in the week. */
  price: number
}

export interface Room {
  id: string
  name: string
  area: number
  bed: string
  people: number
  picture: string
  plans: RatePlan[]
}

export interface Hotel {
  id: string
  /** Sells its rooms itself, or through a supplier. */
  type: typeof HotelItemType.TXFC | typeof HotelItemType.PMS_DINGDANLL
  kind: HotelKind
  name: string
  cover: string
  story: string
  tags: string[]
  county: string
  countyName: string
  businessArea: string
  latitude: number
  longitude: number
  /** Homestays have none. */
  star?: number
  score: string
  rooms: Room[]
  /** Days from today whose nights are full. */
  full: readonly number[]
  /** Fen by which every night is dearer once it is ordered than in the lists. */
  rise: number
}

/**
 * With isFinal not one plan of the hotel can be cancelled; otherwise the plan with breakfast can.
 */
type Special = Partial<Pick<Hotel, 'full' | 'rise'>> & { isFinal?: boolean }
/**
 * A star of 0 stands for none and becomes undefined in the hotel.
 */
type Row = [id: string, county: string, businessArea: string, star: number, score: string, special?: Special]

const rows: Row[] = [
  ['2001', '520423', '黄果树景区', 5, '4.9'],
  ['2002', '520621', '梵净山', 4, '4.8', { rise: 5000 }],
  ['2003', '520102', '甲秀楼', 4, '4.7', { full: [2, 3] }],
  ['2004', '522722', '小七孔', 3, '4.5', { isFinal: true }],
  ['3001', '522634', '西江千户苗寨', 0, '4.9'],
  ['3002', '522631', '肇兴侗寨', 0, '4.8'],
  ['3003', '522301', '万峰林', 0, '4.7', { full: [0] }],
  ['3004', '522625', '镇远古城', 0, '4.6', { full: [1] }],
]

/**
 * The factor scales the hotel's base price and is left out of the finished room. The order sets
 * the room number within the id.
 */
const roomKinds = [
  { name: '观景大床房', area: 32, bed: '1.8米大床', people: 2, factor: 1 },
  { name: '舒适双床房', area: 30, bed: '1.2米双床', people: 2, factor: 1.1 },
  { name: '家庭套房', area: 58, bed: '1.8米大床和上下铺', people: 4, factor: 1.8 },
]

/**
 * Rounds fen to whole yuan, still counted in fen: 14,080 becomes 14,100.
 */
const yuan = (fen: number) => Math.round(fen / 100) * 100

/** The cheapest plan of the first room costs `price`. */
const roomsOf = (hotelId: string, price: number, isFinal = false): Room[] =>
  roomKinds.map(({ factor, ...kind }, at) => {
    // Ids nest: hotel 2001, its first room 20011, that room's second plan 200112. This keeps plan
    // ids apart across hotels, which findPlan relies on.
    const id = `${hotelId}${at + 1}`
    // The breakfast plan builds on this rounded value. From 12,800 fen the twin room costs 14,100,
    // and with breakfast 16,215, rounded to 16,200.
    const base = yuan(price * factor)
    return {
      ...kind,
      id,
      picture: `room-${hotelId}-${at + 1}`,
      plans: [
        { id: `${id}1`, name: '不含早 不可取消', breakfasts: 0, canBeCanceled: false, price: base },
        { id: `${id}2`, name: '含双早', breakfasts: 2, canBeCanceled: !isFinal, price: yuan(base * 1.15) },
      ],
    }
  })

const { Homestay, hotel } = HotelKind
const counties = areaTree[0]!.child.flatMap((city) => city.child)
const countyName = (code: string) => counties.find((county) => county.code === code)?.name ?? ''

const known = rows.map(([id, county, businessArea, star, score, { full = [], rise = 0, isFinal } = {}]): Hotel => {
  const { goodsName, coverUrl, customizeDescription, customizeKeyword, minPrice = 0, bizType, latitude, longitude } = goodsOf(id)
  // For these rows the business line of the goods settles both the type and the kind; for the
  // county houses the two are chosen separately.
  const isHomestay = bizType === BusinessType.Homestay
  return {
    id,
    type: isHomestay ? HotelItemType.PMS_DINGDANLL : HotelItemType.TXFC,
    kind: isHomestay ? Homestay : hotel,
    name: goodsName,
    cover: coverUrl,
    story: customizeDescription,
    tags: customizeKeyword,
    county,
    countyName: countyName(county),
    businessArea,
    latitude,
    longitude,
    star: star || undefined,
    score,
    rooms: roomsOf(id, minPrice, isFinal),
    full,
    rise,
  }
})

/**
 * Goes with the scenes below by index, so both need the same length. The name follows the county's
 * without its ending: 清镇市 with the first one gives 清镇山水酒店.
 */
const names = ['山水酒店', '云上民宿', '花园酒店', '老街客栈', '驿路酒店']
const scenes = ['hotel-terraces', 'homestay-river', 'hotel-lake', 'inn-ancient-lantern', 'hotel-bridge']

/** Every other one sells its rooms itself, hotels too. */
const others = counties.map(({ code, name }, at): Hotel => {
  // Counted from the place in the county list, so a county inserted there shifts the ids of all
  // houses after it.
  const id = String(2101 + at)
  // Styles 1 and 3 are homestays. House 5 has style 0 and is a hotel, yet its odd number makes it
  // sell through the supplier.
  const style = at % names.length
  const isHomestay = style % 2 === 1
  const { latitude, longitude } = placeOf(code)
  // The offsets move each house by -0.20 to 0.19 degrees, since placeOf gives all counties of a
  // city the same point. Prices are spread likewise: house 1 starts at 12,800 + 41,000 = 53,800
  // fen.
  return {
    id,
    type: at % 2 ? HotelItemType.PMS_DINGDANLL : HotelItemType.TXFC,
    kind: isHomestay ? Homestay : hotel,
    name: name.replace(/(特区|[市区县])$/, '') + names[style],
    cover: stored(`/cover/${scenes[style]}-${id}.jpg`),
    story: '离客运站不远，早上有热粉',
    tags: ['可停车', '24小时前台'],
    county: code,
    countyName: name,
    businessArea: `${name}中心`,
    latitude: latitude + (((at * 37) % 40) - 20) / 100,
    longitude: longitude + (((at * 53) % 40) - 20) / 100,
    star: isHomestay ? undefined : 2 + (at % 4),
    score: (4 + (at % 10) / 10).toFixed(1),
    rooms: roomsOf(id, 12_800 + ((at * 41) % 90) * 1000),
    full: [],
    rise: 0,
  }
})

export const hotels: Hotel[] = [...known, ...others]

/**
 * Ids are compared as strings, so a number from a request body matches as well.
 */
export const findHotel = (id: unknown) => hotels.find((one) => one.id === String(id))

/** A rate plan with its room and house. */
export function findPlan(id: unknown) {
  for (const house of hotels) {
    for (const room of house.rooms) {
      const plan = room.plans.find((one) => one.id === String(id))
      if (plan) return { hotel: house, room, plan }
    }
  }
  return undefined
}
