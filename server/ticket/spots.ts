/*
 * Answers the calls about scenic spots: their details, the points within them, reservation tips,
 * notices, adverts and weather alerts. The answers are derived from the table of `spots`, the
 * constants here and the current date, and no handler keeps anything between calls, so they can
 * come in any order. A typical handler finds a spot or point by its id, builds a record with
 * `spotRecord` or `pointsOf` and sends it through `answer`. What an unknown id leads to depends on
 * the call: a thrown `Refusal`, a failing answer or an empty result.
 */
import { ScenicReservationType } from '../../src/core/enums/scenic'
import { failErrorCode, okErrorCode, pageOf, Refusal } from '../lib/answers'
import { areaTree, countiesOf } from '../lib/areas'
import { dateTime, dayFromToday, timeOf, weekdayOf } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { introduction } from './product'
import { findSpot, merchantOf, reservationIdOf, spots, type Spot } from './spots.data'

/** What spots tell about themselves. */
export const spotCalls = service()

/**
 * For data that holds paths from `stored`. Calls that send no pictures, such as tips and notices,
 * use `okErrorCode` directly.
 */
const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

/**
 * Views count from 1. The record of a spot uses 1 and 2, its detail pages 2 to 4 and its points 5
 * onwards, so the second point of 黄果树瀑布 gets huangguoshu-falls-6.jpg.
 */
const picture = (spot: Spot, view: number) => stored(`/ticket/spot/${spot.picture}-${view}.jpg`)

/** Days on which a place with free entry can be reserved. */
export const reservableDays = () =>
  Array.from({ length: 7 }, (_, at) => dayFromToday(at))
    .map((reservationDate) => ({ reservationDate, week: weekdayOf(reservationDate) }))
    .filter(({ week }) => week !== '周一')

/** Province, city and county, as the guide of destinations writes them. */
function areaOf({ city, address }: Spot) {
  const cityCode = areaTree[0]!.child.find(({ name }) => name === city)?.code
  // Only the first two characters of a county's name have to open the address, so the short 紫云县
  // also matches a longer official name.
  const county = countiesOf(cityCode).find(({ name }) => address.startsWith(name.slice(0, 2)))
  // Without a county, the code of the city stands in for it, and the filter drops the gap so that
  // the joined name does not end in a slash.
  return { cityCode, areaCode: county?.code ?? cityCode, areaName: ['贵州省', city, county?.name].filter(Boolean).join('/') }
}

/**
 * The common part of the three detail calls, each of which adds fields of its own. Flags go out as
 * 1 or 0, and an absent `isOld` counts as 0.
 */
export function spotRecord(spot: Spot) {
  const { scenicId, name, level, city, address, position, hours, tags, kind, isOld, story } = spot
  // One condition for the flag, the picture and the link of the banner, so that they appear
  // together. All other spots send empty text for the latter two.
  const isBannerShown = scenicId === '1001'
  return {
    scenicId,
    reservationId: reservationIdOf(spot),
    scenicName: name,
    subMerchantId: merchantOf(spot).subMchId,
    reservationType: kind,
    isOld: isOld ? 1 : 0,
    scenicLevel: level,
    ...areaOf(spot),
    areaTag: tags,
    address: city + address,
    latitude: position[0],
    longitude: position[1],
    openingTime: hours[0],
    endingTime: hours[1],
    coverPath: picture(spot, 1),
    homeImage: picture(spot, 2),
    description: story,
    ecologyFlag: tags.includes('碧水') || tags.includes('名山') ? 1 : 0,
    bannerFlag: isBannerShown ? 1 : 0,
    imageUrl: isBannerShown ? stored('/ticket/banner-discount-winter.jpg') : '',
    clickUrl: isBannerShown ? '/pages/index/special?id=2020709124090195969' : '',
  }
}

/**
 * Starts at 2 because view 1 already goes out as `coverPath`.
 */
const otherViews = (spot: Spot) => [2, 3, 4].map((view) => picture(spot, view))

/**
 * For handlers that cannot go on without a spot: the thrown `Refusal` ends the call, so they need
 * no check of their own.
 */
function spotOf(id: unknown): Spot {
  const spot = findSpot(id)
  if (!spot) throw new Refusal('景区不存在')
  return spot
}

// Finds the spot by its reservation id, which is the spot's id with a 9 in front: 91017 leads to
// 贵州省博物馆. That is the one spot of kind Reserve, so it alone gets days in `dateVoList`. These are
// six, as one of any seven days in a row is a Monday.
spotCalls.post('/scenic-travel-api/reservation/queryForDetail', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const spot = spots.find((one) => reservationIdOf(one) === String(id))
  if (!spot) return failErrorCode(call, '景区不存在')
  // Pictures are a JSON string here and the phones one text with commas, unlike in the next call,
  // so a client has to take them apart.
  return answer(call, {
    ...spotRecord(spot),
    detailPath: JSON.stringify(otherViews(spot)),
    telephone: merchantOf(spot).phones.join(','),
    dateVoList: spot.kind === ScenicReservationType.Reserve ? reservableDays() : [],
  })
})

/** Spots of the former platform have their lists as lists. */
spotCalls.post('/scenic-travel-api/destination/queryScenicInfoById', needs('scenicId'), async (call) => {
  const spot = spotOf((await bodyOf<{ scenicId: string }>(call)).scenicId)
  return answer(call, { ...spotRecord(spot), detailPath: otherViews(spot), telephoneList: merchantOf(spot).phones })
})

spotCalls.get('/scenic-travel-api/scenic/queryAppScenicInfoById/:id', (call) => {
  const spot = spotOf(call.req.param('id'))
  return answer(call, { ...spotRecord(spot), introduction: introduction(spot) })
})

/**
 * Builds points from their bare names; id, picture, label and walking time follow from the
 * position. 天星桥, third at 黄果树瀑布, becomes 1001-3 with view 7 and a walk of 10 + 2 * 8 = 26 minutes.
 * Moving a name in the table therefore changes its id.
 */
const pointsOf = (spot: Spot) =>
  spot.points.map((name, at) => ({
    id: `${spot.scenicId}-${at + 1}`,
    scenicId: spot.scenicId,
    coverImage: picture(spot, at + 5),
    scenicPointName: name,
    scenicPointTag: at === 0 ? ['必看'] : at === 1 ? ['适合拍照'] : [],
    scenicPointDesc: `<p><img src="${picture(spot, at + 5)}" alt="${name}" width="100%"></p><p>${name}位于${spot.name}，从主入口步行约${10 + at * 8}分钟。${spot.story}</p>`,
  }))

spotCalls.post('/scenic-travel-api/scenicPointIntroduce/list', needs('scenicId'), async (call) =>
  answer(call, pointsOf(spotOf((await bodyOf<{ scenicId: string }>(call)).scenicId))),
)

// Ids are compared strictly here, so the id has to come as the text that the list gave out.
spotCalls.post('/scenic-travel-api/scenicPointIntroduce/queryScenicPointIntroduceById', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const point = spots.flatMap(pointsOf).find((one) => one.id === id)
  return point ? answer(call, point) : failErrorCode(call, '景点不存在')
})

// The same search in a shorter shape. `intro` is the story of the whole spot, reached through the
// `scenicId` that the point carries.
spotCalls.post('/scenic-travel-api/spot/app/querySpotInfo', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const point = spots.flatMap(pointsOf).find((one) => one.id === id)
  if (!point) return failErrorCode(call, '景点不存在')
  return answer(call, { name: point.scenicPointName, image: point.coverImage, intro: findSpot(point.scenicId)?.story })
})

/**
 * Keyed by the kind of reservation. Free has no entry, which is why the call below answers it with
 * status 0.
 */
const tips: Record<number, { title: string; btnTitle: string; content: string }> = {
  [ScenicReservationType.Buy]: {
    title: '入园须知',
    btnTitle: '入园须知',
    content: '<p>1. 请在所选游玩日期当日凭身份证或入园码入园。</p><p>2. 景区内请勿吸烟，雨天栈道湿滑，请穿防滑鞋。</p>',
  },
  [ScenicReservationType.Reserve]: {
    title: '预约须知',
    btnTitle: '',
    content: '<p>1. 每人每日限预约一次，可带4位同行人。</p><p>2. 请在预约时段内入馆，迟到30分钟自动取消。</p>',
  },
}

spotCalls.post('/scenic-travel-api/reservation-tip/queryReservationTip', needs('reservationType', 'scenicId'), async (call) => {
  const { reservationType } = await bodyOf<{ reservationType: number }>(call)
  // The type may come as text or as a number. One that is not numeric becomes NaN and finds no
  // tip.
  const tip = tips[Number(reservationType)]
  return okErrorCode(call, tip ? { status: 1, ...tip } : { status: 0 })
})

/** Where there is a notice today, there was one every week; one has its time as a number. */
const noticesOf = ({ scenicId, notice }: Spot) =>
  notice
    ? Array.from({ length: 30 }, (_, at) => {
        // `at` counts weeks back from today, so the third notice is dated 14 days ago.
        const time = `${dayFromToday(-7 * at)} 08:00:00`
        // The first entry is the spot's own notice. The older ones get a generated title, which
        // opens with the date less its first five characters.
        const told = at ? { title: `${dayFromToday(-7 * at).slice(5)}当周景区客流与天气提示`, content: '<p>周末客流较大，请错峰入园，带好雨具。</p>' } : notice
        // Numbers run backwards from today, so 1001-1 is today's notice on whatever day it is
        // asked for.
        return { id: `${scenicId}-${at + 1}`, scenicId, enableTime: at === 1 ? timeOf(time) : time, ...told }
      })
    : []

// An unknown spot gets an empty page, not an error. Page number and size come from the query as
// text and are passed on like that.
spotCalls.get('/scenic-travel-api/scenic/notice/getScenicNoticeList', needs('scenicId'), (call) => {
  const { scenicId, pageNo, pageSize } = call.req.query()
  const spot = findSpot(scenicId)
  return okErrorCode(call, pageOf(spot ? noticesOf(spot) : [], pageNo, pageSize))
})

// Generates the notices of all spots again, in the same way as the list does, which is why an id
// from the list can be found without anything being stored.
spotCalls.get('/scenic-travel-api/scenic/notice/getScenicNotice', needs('id'), (call) => {
  const notice = spots.flatMap(noticesOf).find(({ id }) => id === call.req.query('id'))
  return notice ? okErrorCode(call, notice) : failErrorCode(call, '公告不存在')
})

/**
 * Completed once, at load. The list and the detail call send the same objects, so the short
 * `picture` name goes out beside the full path.
 */
const adverts = [
  { id: '1', advertiseName: '冬游贵州，门票满减', picture: 'discount-winter', productUrl: '/pages/index/special?id=2001000000000000021' },
  { id: '2', advertiseName: '黄果树瀑布进入观瀑期', picture: 'huangguoshu-falls', productUrl: '/sub/ticket/pages/detail/index?scenicId=1001&reservationId=91001' },
  { id: '3', advertiseName: '西江的夜，灯亮了', picture: 'xijiang-miao-night', productUrl: '' },
].map((advert) => ({
  ...advert,
  advertiseImage: stored(`/ticket/advert/${advert.picture}.jpg`),
  advertiseDesc: `<p><img src="${stored(`/ticket/advert/${advert.picture}.jpg`)}" width="100%"></p><p>${advert.advertiseName}。活动以景区当日公告为准。</p>`,
}))

spotCalls.post('/scenic-travel-api/advertisePostion/list', needs('publishStatus'), async (call) => {
  const { pageNo, pageSize } = await bodyOf<{ pageNo: number; pageSize: number }>(call)
  return answer(call, pageOf(adverts, pageNo, pageSize))
})

spotCalls.post('/scenic-travel-api/advertisePostion/queryAdvertiseById', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const advert = adverts.find((one) => one.id === String(id))
  return advert ? answer(call, advert) : failErrorCode(call, '广告不存在')
})

/** Weather warnings hold where the day's worst weather is: at the falls. */
const hasAlert = (scenicId: unknown) => String(scenicId) === '1009'

// The id alone decides. Both alert calls ask `hasAlert`, so the status is true exactly when the
// list has entries.
spotCalls.post('/scenic-travel-api/meteorologicalAlert/status', needs('scenicId', 'lon', 'lat'), async (call) =>
  okErrorCode(call, hasAlert((await bodyOf<{ scenicId: string }>(call)).scenicId)),
)

spotCalls.post('/scenic-travel-api/meteorologicalAlert/list', needs('scenicId', 'lon', 'lat'), async (call) => {
  const { scenicId } = await bodyOf<{ scenicId: string }>(call)
  const alerts = [
    { headline: '赤水市气象台发布暴雨蓝色预警', description: '预计未来12小时降雨量将达50毫米以上，请避开河道和陡坡。' },
    { headline: '赤水市气象台发布大雾黄色预警', description: '山区能见度低于500米，栈道湿滑，请慢行。' },
  ]
  // Worked out once per call, so that both alerts carry the same area and sending time.
  const place = { areaName: '赤水市、习水县', sendTime: dateTime() }
  return okErrorCode(call, hasAlert(scenicId) ? alerts.map((alert, at) => ({ identifier: `a${at + 1}`, ...alert, ...place })) : [])
})

/** What opens the page of a spot. */
export const spotReference = (spot: Spot) => ({
  scenicId: spot.scenicId,
  reservationId: reservationIdOf(spot),
  isOld: spot.isOld ? 1 : 0,
})
