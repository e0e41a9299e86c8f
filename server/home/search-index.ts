/*
 * Builds one index over spots, goods, food stores, a car trip and stories when the module loads,
 * and searches it in memory. Each source is mapped to the common shape of Found, with the text
 * that may find it beside its name gathered in words. The caller of find passes a test that
 * chooses the lines of business, and the order of the index decides the order within the results.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { allGoods, type Goods } from '../decoration/goods'
import { stories } from '../decoration/stories'
import { adultPrice } from '../ticket/products.data'
import { spotRecord } from '../ticket/spots'
import { spots, type Spot } from '../ticket/spots.data'

/** Everything that is sold or told anywhere, as the search over all lines of business finds it. */
export interface Found {
  id: string
  name: string
  businessType: number
  url: string
  price?: number
  address?: string
  position?: readonly [latitude: number, longitude: number]
  /** Of food: 1 packages, 2 stores. */
  subBusinessType?: number
  /** Finds it beside its name. */
  words: string
  /**
   * Lets each line of business add fields for its card that aren't declared here.
   */
  [field: string]: unknown
}

/** What the home suggests, where no name or description has it in these words. */
const suggested: Partial<Record<string, string>> = { 1004: '梵净山看雪', 4002: '梵净山看雪', 1013: '石阡温泉', 1018: '甲秀楼夜景', 2003: '贵阳酒店' }

/**
 * browseCount falls with the position in spots: 52000 for the first, 46800 for the third. The tags
 * go out twice, as text to search in and as JSON for the card.
 */
function foundSpot(spot: Spot, at: number): Found {
  const { scenicId, reservationId, isOld, address, coverPath, scenicLevel, openingTime, endingTime } = spotRecord(spot)
  return {
    id: scenicId,
    name: spot.name,
    businessType: BusinessType.Scenic,
    url: coverPath,
    price: adultPrice(spot),
    address,
    position: spot.position,
    words: `${address}${spot.tags.join(' ')}${spot.points.join(' ')}`,
    reservationId,
    isOld,
    extraQuery: { browseCount: 52_000 - at * 2600, areaTag: JSON.stringify(spot.tags), scenicLevel, openingTime, endingTime },
  }
}

/**
 * By the id of the goods; others have no landmark.
 */
const landmarks: Partial<Record<string, string>> = { 2001: '黄果树景区', 2002: '梵净山索道', 2003: '甲秀楼地铁站', 2004: '小七孔东门' }

/** What the card of each line of business shows beside the name. */
const details: Partial<Record<number, (goods: Goods) => object>> = {
  // An odd id gets the label 5 and an even one 4, named by the first keyword; the second keyword
  // names the label 1.
  [BusinessType.Hotel]: ({ id, customizeKeyword }) => ({
    labels: [{ id: Number(id) % 2 ? '5' : '4', name: customizeKeyword[0] }, { id: '1', name: customizeKeyword[1] }],
    extraQuery: { hotelScore: 4.8, businessName: landmarks[id] },
  }),
  [BusinessType.Homestay]: ({ id }) => ({ categories: [{ id: id === '3001' ? '2' : '1' }], extraQuery: { hotelScore: 4.9, areaName: '黔东南州' } }),
  [BusinessType.Route]: ({ customizeKeyword, extInfo }) => ({
    labels: customizeKeyword.map((name, at) => ({ id: at, name })),
    extInfo: JSON.stringify(extInfo),
  }),
  // Derived from the last two digits of the id: one ending in 03 gives 3 * 137 = 411.
  [BusinessType.Foods]: ({ id }) => ({ sales: 137 * (Number(id) % 100), subBusinessType: 1 }),
  // Without months of its own it is open from January to December.
  [BusinessType.Entertainment]: ({ extInfo }) => ({
    startMonth: extInfo.openStartMonth ?? 1,
    endMonth: extInfo.openEndMonth ?? 12,
    startTime: extInfo.openingTime,
    endTime: extInfo.endingTime,
    cityName: '黔东南州',
    extInfo: JSON.stringify(extInfo),
  }),
  // Derived from the last digit of the id: 3 gives 3750.
  [BusinessType.Bazmoqu]: ({ id }) => ({ sales: 1250 * (Number(id) % 10) }),
}

/**
 * The order of the fields matters. extInfo is spread first, so that id, name and the others win
 * over fields of the same name in it, and details come last, so that they win over both.
 */
const foundGoods = (goods: Goods): Found => ({
  ...goods.extInfo,
  id: goods.id,
  skuId: goods.bizType === BusinessType.Bazmoqu ? goods.skuId : undefined,
  name: goods.goodsName,
  businessType: goods.bizType,
  url: goods.coverUrl,
  price: goods.minPrice,
  description: goods.customizeDescription,
  // Films run in many places.
  position: goods.latitude ? [goods.latitude, goods.longitude] : undefined,
  words: `${goods.customizeDescription}${goods.customizeKeyword.join(' ')}${String(goods.extInfo.shopName ?? '')}`,
  ...details[goods.bizType]?.(goods),
})

/**
 * The shops of the food goods as entries of their own, with the id of the store. subBusinessType
 * tells them from the packages that foundGoods makes of the same goods.
 */
const stores = allGoods
  .filter(({ bizType }) => bizType === BusinessType.Foods)
  .map(({ extInfo, coverUrl, latitude, longitude, customizeDescription }): Found => ({
    id: String(extInfo.storeId),
    name: String(extInfo.shopName),
    businessType: BusinessType.Foods,
    subBusinessType: 2,
    url: coverUrl,
    address: '南明区中华南路88号',
    position: [latitude, longitude],
    words: customizeDescription,
  }))

const others: Found[] = [
  { id: '5001', name: '贵阳至黄果树 包车一日', businessType: BusinessType.Travel, url: '', price: 58_000, description: '7座商务车，含司机和过路费', words: '出行' },
]

/**
 * Only the topics describe a story; its address is shown but not searched.
 */
const told = stories.map(({ id, type, name, imageUrl, address, topics }): Found => ({
  id,
  name,
  businessType: type === 'strategy' ? BusinessType.Strategy : BusinessType.Recommend,
  url: imageUrl,
  address,
  words: topics.join(' '),
}))

/**
 * Scenic goods are left out, because the spots already stand for that line of business and would
 * be found twice.
 */
const index: Found[] = [...spots.map(foundSpot), ...allGoods.filter(({ bizType }) => bizType !== BusinessType.Scenic).map(foundGoods), ...stores, ...others, ...told]

/** Names that have the words stand before those that they only describe. */
export function find(word: string, isWanted: (found: Found) => boolean): Found[] {
  const wanted = index.filter(isWanted)
  // Here the word has to be in the name as it was typed, spaces included. An empty word is in
  // every name and so finds all that is wanted.
  const named = wanted.filter(({ name }) => name.includes(word))
  const parts = word.split(/\s+/)
  // Each part has to be found, though one may be in the name and another in the description. The
  // suggested words count as well: "梵净山看雪" finds 1004 through them.
  const isDescribed = ({ id, name, words }: Found) => parts.every((part) => `${name} ${words} ${suggested[id] ?? ''}`.includes(part))
  // Leaves out what was already found by name, so that nothing is listed twice.
  return [...named, ...wanted.filter((found) => !named.includes(found) && isDescribed(found))]
}
