/*
 * Answers what a guide shows around a spot: its sights with recordings, links to other kinds of
 * goods, restaurants nearby and souvenirs. Nothing is stored; each answer is worked out from the
 * spot's data, the goods on offer and the position sent. Shop page and shop detail share one
 * generator, and a shop's id carries the position it was made for, so the detail call can build
 * the same row again.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { distanceInMeters } from '../../src/core/utils/distance'
import { selection } from '../decoration/goods'
import { okErrorCode, pageOf } from '../lib/answers'
import { addressOf, bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { findSpot, type Spot } from './spots.data'

/** What the guide of destinations knows around a spot: sights that speak, ways on, food and souvenirs. */
export const guideCalls = service()

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

/** At the falls there are twelve. */
const furtherSights = ['盆景园', '犀牛潭', '观瀑亭', '龙门飞瀑', '数生石', '高老庄', '银链坠潭', '冒水潭']

/** The last sight of each spot is silent; the second of 龙宫 has lost its recording. */
function sightsOf({ scenicId, points, picture }: Spot) {
  const names = scenicId === '1001' ? [...points, ...furtherSights] : points
  return names.map((name, at) => {
    // Sights are numbered from 1 while the position counts from 0, so 1003-2 is the entry at
    // position 1. The entry at position 2 has no picture, and pictures of sights start at number
    // 5.
    const sight = `${scenicId}-${at + 1}`
    // With four sights the positions 0 to 2 speak and 3 is silent; a spot with a single sight has
    // no voice at all.
    const hasVoice = at < names.length - 1
    return {
      name,
      image: at === 2 ? '' : stored(`/ticket/spot/${picture}-${at + 5}.jpg`),
      hasVoice,
      voiceList: hasVoice ? [{ url: stored(`/sound/${sight === '1003-2' ? 'lost' : `${sight}.wav`}`) }] : [],
    }
  })
}

guideCalls.post('/scenic-travel-api/scenic/spot/getSpotListByScenicId', needs('spotType', 'status', 'homeDisplayStatus', 'scenicId'), async (call) => {
  const spot = findSpot((await bodyOf<{ scenicId: string }>(call)).scenicId)
  // An unknown spot gives an empty list, not a failure; the links below do the same.
  return answer(call, spot ? sightsOf(spot) : [])
})

const { Scenic, Hotel, Homestay, Route, Foods, Buy, Entertainment } = BusinessType
const ways: [name: string, pageUrlType: number][] = [
  ['门票', Scenic],
  ['酒店', Hotel],
  ['民宿', Homestay],
  ['线路', Route],
  ['美食', Foods],
  ['购物', Buy],
  ['文娱', Entertainment],
]

guideCalls.get('/scenic-travel-api/scenic/linkage/getLinkageListByScenicId', needs('scenicId'), (call) => {
  const spot = findSpot(call.req.query('scenicId'))
  if (!spot) return answer(call, [])
  // Only the link to routes carries a search word, the first three characters of the spot's name.
  const links = ways.map(([name, pageUrlType]) => ({ name, icon: '', pageUrlType, search: pageUrlType === Route ? spot.name.slice(0, 3) : '' }))
  // Here search holds a whole page address instead of a word, and pageUrlType 0 sets the entry
  // apart from the links above.
  const site = { name: '活动', icon: stored('/destination/icon_activity.png'), pageUrlType: 0, search: addressOf(call, '/-/site/travel/#/events') }
  return answer(call, [...links, site])
})

interface Query {
  id: string
  latitude: number
  longitude: number
  pageNo: number
  pageSize: number
}

const streets = ['游客中心', '老街', '桥头', '停车场旁']

/** Shops stand in a row away from the spot; the second has no photo, the third no position. */
const shopsAt = (latitude: number, longitude: number) =>
  Array.from({ length: 23 }, (_, at) => {
    const dishes = selection('food')
    // Needs at least one dish, as the index would otherwise be NaN. Dishes repeat once they run
    // out, and a repeated shop name gets a street: with five dishes, shop 5 reuses dish 0 and is
    // named after 老街.
    const { coverUrl, extInfo } = dishes[at % dishes.length]!
    // Each shop lies 0.004 degrees further north, which outweighs the shift east of at most 0.006,
    // so the rows come out nearest first without sorting. Mind the order below: the id has
    // latitude first, location has longitude first.
    const place = { latitude: latitude + (at + 1) * 0.004, longitude: longitude + (at % 3) * 0.003 }
    return {
      // The shop is found again by its number and where it stands.
      id: `${at}@${latitude},${longitude}`,
      name: `${String(extInfo.shopName)}${at < dishes.length ? '' : `（${streets[at % streets.length]}店）`}`,
      address: `${streets[at % streets.length]}${at + 3}号`,
      photos: at === 1 ? [] : [{ url: coverUrl }, { url: stored(`/cover/restaurant-dish-${at}.jpg`) }],
      distance: String(Math.round(distanceInMeters({ latitude, longitude }, place))),
      location: at === 2 ? '' : `${place.longitude},${place.latitude}`,
      opentime_today: at === 1 ? '' : '07:00-21:30',
      business: { tel: at === 1 ? '' : '0851-85551234' },
    }
  })

guideCalls.post('/scenic-travel-api//scenic/search/shop/page', needs('longitude', 'latitude'), async (call) => {
  const { latitude, longitude, pageNo, pageSize } = await bodyOf<Query>(call)
  return answer(call, { pois: pageOf(shopsAt(Number(latitude), Number(longitude)), pageNo, pageSize).records })
})

guideCalls.post('/scenic-travel-api//scenic/search/shop/detail', needs('id'), async (call) => {
  const { id = '' } = await formOf<'id'>(call)
  const [latitude = 0, longitude = 0] = id.slice(id.indexOf('@') + 1).split(',').map(Number)
  return answer(call, { pois: shopsAt(latitude, longitude).filter((shop) => shop.id === id) })
})

const sizes = ['', ' 小份', ' 礼盒', ' 家庭装', ' 两件', ' 伴手礼']

guideCalls.post('/scenic-travel-api//scenic/search/hand-rites/list', async (call) => {
  const { pageNo, pageSize } = await bodyOf<Query>(call)
  // Every gift comes once per size, all gifts of one size before the next. The position of the
  // size is added to the id to keep rows apart, while spuId and skuId stay those of the gift. A
  // price of 5000 becomes 6090 for the second size and 10450 for the sixth.
  const gifts = sizes.flatMap((size, at) =>
    selection('gift').map(({ id, goodsName, coverUrl, minPrice = 0, spuId, skuId }) => ({
      id: `${id}${at}`,
      name: goodsName + size,
      url: coverUrl,
      price: minPrice + at * 1090,
      spuId,
      skuId,
    })),
  )
  return answer(call, pageOf(gifts, pageNo, pageSize))
})
