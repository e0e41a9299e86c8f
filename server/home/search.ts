/*
 * Answers the home page's search calls and keeps the words that each user has looked for. A search
 * filters the index by name and business line, cuts out one page and turns each position into a
 * distance. On the way it puts a known visitor's word into the history that the searchHistory
 * calls list, extend and clear. They all share one map per world, keyed by user id.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { distanceInMeters } from '../../src/core/utils/distance'
import { allGoods } from '../decoration/goods'
import { ok, pageOf } from '../lib/answers'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { find } from './search-index'

/** The search over all lines of business, and what each user has searched. */
export const search = service()

const histories = perWorld(() => new Map<string, string[]>())

function remember(history: Map<string, string[]>, userId: string, words: string[]) {
  // New words go in front and the Set keeps the first occurrence, so a repeated word moves up
  // instead of appearing twice: saving b onto a, b, c gives b, a, c. Past 30 words the oldest drop
  // off.
  history.set(userId, [...new Set([...words, ...(history.get(userId) ?? [])])].slice(0, 30))
}

/** One letter fits so much that the service takes its time. */
const letterTakes = 900

search.get('/home/search/indexSearch', needs('name'), async (call) => {
  const { name = '', businessTypes, subBusinessType, page, pageSize, ...from } = call.req.query()
  const person = visitor(call)
  // Done before the pause and the lookup, so a word that finds nothing is remembered too.
  if (person && name) remember(histories(call.var.world), person.userId, [name])
  if (name.length === 1) await pause(letterTakes)
  // Stays undefined when no business types are asked for, and the filter below then lets every
  // line through.
  const lines = businessTypes?.split(',').map(Number)
  const found = find(
    name,
    (item) => (!lines || lines.includes(item.businessType)) && (!subBusinessType || item.subBusinessType === Number(subBusinessType)),
  )
  const { records, total } = pageOf(found, page, pageSize)
  const here = { latitude: Number(from.latitude ?? 26.57), longitude: Number(from.longitude ?? 106.72) }
  // Runs on the records of the page alone. The index words stay out of the answer, and an item
  // without a position gets no distance.
  const data = records.map(({ words: _words, position, ...item }) => ({
    ...item,
    businessType: String(item.businessType),
    distance: position && distanceInMeters({ latitude: position[0], longitude: position[1] }, here),
  }))
  return ok(call, withAddresses(call, { data, total }))
})

const popular = ['黄果树瀑布', '西江千户苗寨', '梵净山看雪', '温泉', '酸汤鱼', '荔波小七孔', '侗族大歌', '贵阳酒店']
const ranked = ['1001', '2002', '4002', '3001', '6001', '1013', '8001', '101001']

// Going through the ranked ids first keeps their order, whatever the order of allGoods; an id
// without goods adds nothing.
search.get('/home/search/indexInfo', (call) =>
  ok(call, {
    popularRecommendList: popular.map((name, id) => ({ id, name })),
    redesignGoodsAdList: ranked.flatMap((id) =>
      allGoods
        .filter((goods) => goods.id === id)
        .map(({ goodsName, minPrice, bizType, extInfo, skuId, spuId }) => ({
          goodsName,
          // One hotel has no price yet.
          minPrice: id === '3001' ? 0 : minPrice,
          linkBusinessLine: String(bizType),
          goodType: extInfo.type,
          skuId,
          spuId,
          extInfo,
        })),
    ),
  }),
)

search.get('/searchHistory/list', signedIn, needs('limit'), (call) =>
  ok(call, (histories(call.var.world).get(call.var.person.userId) ?? []).slice(0, Number(call.req.query('limit')))),
)

search.post('/searchHistory/save', signedIn, async (call) => {
  const { keywords = [] } = await bodyOf<{ keywords: string[] }>(call)
  remember(histories(call.var.world), call.var.person.userId, keywords)
  return ok(call)
})

search.delete('/searchHistory/clear', signedIn, (call) => {
  histories(call.var.world).delete(call.var.person.userId)
  return ok(call)
})
