/*
 * Answers searches over shows, venues, films and leisure stores, and keeps the words each user has
 * searched for. hits() flattens the four sources into one common shape, which togetherSearch
 * filters, sorts and pages, and which searchByType counts by category. The history calls share one
 * map per world, keyed by user id, so they need a signed-in caller. The strategy call stands
 * apart: it lists stories and shapes them as cards.
 */
import { EnjoyProductTypeCode, EnjoySearchSortType, ShowCategory } from '../../src/core/enums/enjoy'
import { distanceInMeters } from '../../src/core/utils/distance'
import { markedStories } from '../decoration/marks'
import { contentTypeOf, stories } from '../decoration/stories'
import { isKept } from '../favourites/kept'
import { ok, okErrorCode, pageOf } from '../lib/answers'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { cheapest, coverOf, filmCover, releaseDay, showTimes } from './facts'
import { films, performances, venues } from './goods.data'

/** The search over all that entertains, its categories and its words. */
export const searchCalls = service()

/**
 * The shape that the four sources share. Details that differ by category travel as JSON text in
 * extendInfo, so a reader has to parse it and look at type to know which keys to expect.
 */
interface Hit {
  id: string
  type: number
  name: string
  /**
   * Comma-separated text for shows but a JSON array for venues; films and leisure stores have
   * none.
   */
  tags?: string
  lat?: number
  lon?: number
  extendInfo: string
  [field: string]: unknown
}

/** Stores of the food service that are no restaurants. */
const leisure = [
  { id: '6201', name: '甲秀楼下的茶馆', place: '贵阳市南明区翠微巷', lat: 26.572, lon: 106.72, packages: '两人一壶茶 58 88,四人包间两小时 168 168,一元试饮券 1 10' },
  { id: '6202', name: '花溪射箭俱乐部', place: '贵阳市花溪区民主路', lat: 26.43, lon: 106.67, packages: '体验三十箭 49 59,单人月卡 399 499,亲子射箭一小时 128 128' },
  { id: '6203', name: '凯里银饰手工坊', place: '黔东南州凯里市民族路', lat: 26.57, lon: 107.98, packages: '打一枚戒指 199 260' },
]

/**
 * Rebuilt at each call. The order here, shows, venues, films, then leisure, is what a search
 * returns when no sort applies.
 */
const hits = (): Hit[] => [
  ...performances.map((show) => ({
    id: show.id,
    type: show.category,
    name: show.name,
    url: coverOf(show),
    address: show.place.name,
    mchId: show.mchId,
    tags: show.tags.join(','),
    extendInfo: JSON.stringify({ ...showTimes(show), currentPrice: cheapest(show) }),
  })),
  ...venues.map((venue) => ({
    id: venue.id,
    type: ShowCategory.Venue,
    name: venue.name,
    url: coverOf(venue),
    address: venue.place.address,
    lat: venue.place.position[0],
    lon: venue.place.position[1],
    tags: JSON.stringify(venue.tags),
    extendInfo: JSON.stringify({
      openStartMonth: venue.months[0],
      openEndMonth: venue.months[1],
      openTime: venue.hours[0],
      endTime: venue.hours[1],
      reservationId: venue.reservationId,
      type: venue.type satisfies EnjoyProductTypeCode,
    }),
  })),
  ...films.map((film) => ({
    id: film.id,
    type: ShowCategory.Movie,
    name: film.name,
    url: filmCover(film),
    extendInfo: JSON.stringify({
      thirdMovieId: film.id,
      version: film.versions,
      rating: film.rating,
      cast: film.cast,
      releaseType: film.release,
      genre: film.genre,
      releaseDate: releaseDay(film),
    }),
  })),
  ...leisure.map(({ packages, place, ...store }) => ({
    ...store,
    type: ShowCategory.ENT,
    url: `/goods/${store.id}-tea-craft.jpg`,
    address: place,
    extendInfo: '{}',
    packages: packages.split(',').map((row, at) => {
      // Rows split at commas and fields at blanks, so a package name may contain neither. '一元试饮券 1
      // 10' gives a price of '1' and hence type 3, while the other rows get type 2. As third row
      // of store 6201 its packageId is 62012. Prices stay text.
      const [packageName, discountPrice, originalPrice] = row.split(' ')
      return { packageId: `${store.id}${at}`, type: discountPrice === '1' ? 3 : 2, packageName, discountPrice, originalPrice }
    }),
  })),
]

interface Query {
  pageNum: number
  pageSize: number
  keyword: string
  type: number
  sortType: number
  longitude: number
  latitude: number
}

/**
 * The date sits inside the JSON text, so it has to be parsed out; categories without one yield an
 * empty string.
 */
const releasedOn = ({ extendInfo }: Hit) => (JSON.parse(extendInfo) as { releaseDate?: string }).releaseDate ?? ''

searchCalls.post('/smart-travel/es/togetherSearch', async (call) => {
  const { pageNum, pageSize, keyword = '', type, sortType, latitude = 0, longitude = 0 } = await bodyOf<Query>(call)
  // A missing or zero type lets every category through. The keyword is looked up in the whole
  // serialized hit, so it also finds addresses, tags and package names, and an empty keyword
  // matches everything.
  const found = hits().filter((hit) => (!type || hit.type === type) && JSON.stringify(hit).includes(keyword.trim()))
  const away = ({ lat = 0, lon = 0 }: Hit) => distanceInMeters({ latitude: lat, longitude: lon }, { latitude, longitude })
  // A hit without a position counts as lying at 0, 0, so for a caller in Guizhou it sinks below
  // the stores and venues nearby.
  if (sortType === EnjoySearchSortType.Ent) found.sort((a, b) => away(a) - away(b))
  // Swapping a and b puts the newest release first; hits with an empty date end up last.
  if (sortType === EnjoySearchSortType.MovieReleaseDateDesc) found.sort((a, b) => releasedOn(b).localeCompare(releasedOn(a)))
  const { records: list, ...page } = pageOf(found, pageNum, pageSize)
  return ok(call, withAddresses(call, { list, total: page.total, pages: page.pages, pageNum: page.current, pageSize: page.size }))
})

searchCalls.post('/smart-travel/es/searchCollectList', signedIn, needs('items'), async (call) => {
  const { items = [] } = await bodyOf<{ items: { businessType: number; ids: string[] }[] }>(call)
  return ok(
    call,
    items.flatMap(({ businessType, ids }) => ids.map((productId) => ({ productId, isCollect: isKept(call, businessType, productId) }))),
  )
})

searchCalls.post('/smart-travel/es/searchByType', needs('pageNum', 'pageSize'), (call) => {
  const kinds = hits().map(({ type }) => type)
  // Pairs for the same category repeat but carry the same count, so overwriting does no harm:
  // types 1, 1, 2 become 1 → 2 and 2 → 1.
  return ok(call, Object.fromEntries(kinds.map((kind) => [kind, kinds.filter((other) => other === kind).length])))
})

/** One category is switched off. */
const categories = ['演唱会', '音乐节', '舞台演出', '语言类演出', '游乐场', 'Livehouse']

// A category's code is its place in the list counted from 1, so 音乐节 is '2'. Add new names at the
// end, or the existing codes shift.
searchCalls.post('/product/product/weixin/queryDictionaryList', needs('type'), (call) =>
  okErrorCode(call, categories.map((name, at) => ({ data: String(at + 1), name, status: name === '游乐场' ? 0 : 1 }))),
)

interface Word {
  id: string
  hotWords: string
}
/**
 * One map per world from user id to that user's words, the newest first.
 */
const histories = perWorld(() => new Map<string, Word[]>())
const words = '/smart-travel-admin/hotwordsstroe'

searchCalls.get(`${words}/queryList`, signedIn, (call) => okErrorCode(call, histories(call.var.world).get(call.var.person.userId) ?? []))

searchCalls.post(`${words}/add`, signedIn, needs('hotWords'), async (call) => {
  const { hotWords = '' } = await bodyOf<{ hotWords: string }>(call)
  const { userId } = call.var.person
  const all = histories(call.var.world)
  const older = (all.get(userId) ?? []).filter((word) => word.hotWords !== hotWords)
  // The same word was dropped from the older ones above, so adding b to a, b, c gives b, a, c
  // instead of a duplicate. Beyond twenty words the oldest falls off.
  all.set(userId, [{ id: String(Date.now()), hotWords }, ...older].slice(0, 20))
  return okErrorCode(call)
})

searchCalls.get(`${words}/del`, signedIn, needs('id'), (call) => {
  const all = histories(call.var.world)
  const { userId } = call.var.person
  // An id that isn't in the list changes nothing.
  all.set(userId, (all.get(userId) ?? []).filter(({ id }) => id !== call.req.query('id')))
  return okErrorCode(call)
})

searchCalls.get(`${words}/delAll`, signedIn, (call) => {
  histories(call.var.world).delete(call.var.person.userId)
  return okErrorCode(call)
})

searchCalls.get('/smart-travel-admin/tbHotWords/queryPageList', (call) =>
  okErrorCode(call, ['西江晚场演出', '侗族大歌', '音乐节', '脱口秀', '博物馆预约', '银饰特展'].map((text, id) => ({ id, words: text }))),
)

/** Those of the region come first. */
searchCalls.post('/smart-travel/es/getStrategy', async (call) => {
  const { page, pageSize, cityCode } = await bodyOf<{ page: number; pageSize: number; cityCode: string }>(call)
  // Sorts a copy, because sort works in place and the stories are shared with other modules. The
  // comparison only tells region from non-region, and since sort is stable, stories keep their
  // given order within both groups.
  const sorted = [...stories].sort((a, b) => Number(b.regionCode === cityCode) - Number(a.regionCode === cityCode))
  const { records, total } = pageOf(markedStories(call, sorted), page, pageSize)
  const data = records.map((story) => {
    const { id, name, imageUrl, userInfo, userBehavior, likeStr } = story
    return {
      id,
      type: contentTypeOf(story),
      title: name,
      coverUrl: imageUrl,
      headimgurl: userInfo.avatar,
      nickname: userInfo.nickName,
      thumbsUpNumStr: likeStr,
      selfLike: userBehavior.isLike,
      selfCollect: userBehavior.isCollect,
    }
  })
  // Written out by hand because total stands beside data here, not inside it.
  return call.json({ code: 200, errorCode: '00000', message: '', data: withAddresses(call, data), total })
})
