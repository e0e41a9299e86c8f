/*
 * Answers pages and single evaluations of routes and sums up scores for a route's own page. Two
 * sources flow together: samples worked out from the route data on every call, and evaluations
 * handed in with addEvaluation and kept per world. Both calls read the written ones before the
 * samples. Sample ids are built from the route id and a position, so they stay the same from call
 * to call although their dates move with today.
 */
import { MediaType } from '../../src/core/enums/media'
import { okErrorCode, pageOf, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import { coverOf } from './facts'
import { findRoute, type TourRoute } from './routes.data'

/** What travellers write about routes. */
export const evaluationCalls = service()

interface Evaluation {
  id: string
  productId: string
  productName: string
  productImage: string
  userName: string
  userAvatar: string
  rate: number
  content: string
  createTime: string
  tripTime: string
  resList: { url: string; type: number; coverUrl: string }[]
  schedulingRate: number
  tourGuideRate: number
  hotelCateringRate: number
  transportationRate: number
}

/**
 * Rate and text stay paired, so a score fits its words. Four of the six lie above 3, the border
 * between happy travellers and the others.
 */
const remarks: [rate: number, content: string][] = [
  [5, '导游小杨一路讲故事，孩子全程没喊累。车上有水，空调也舒服。'],
  [4.5, '行程不赶，每个点都待够了。第二晚的酒店隔音一般。'],
  [5, '真的不进购物店。午餐自己找的，比团餐好吃。'],
  [3, '下雨改了一个景点，提前一天才通知。'],
  [5, '爸妈六十多岁，走得下来。接送都准时。'],
  [2, '车有点旧，山路坐后排会晕。'],
]
const names = ['阿依', '小赵同学', '贵阳刘姐', '山野', 'Momo']

/**
 * Variety comes from remainders of the position: at 0 has nothing, at 5 a film without pictures (5
 * % 5 = 0, 5 % 4 = 1), at 9 four pictures and a film.
 */
const media = ({ picture }: TourRoute, at: number) => [
  ...[1, 2, 3, 4].slice(0, at % 5).map((view) => ({ url: stored(`/ticket/comment/${picture}-${at}-${view}.jpg`), type: MediaType.image, coverUrl: '' })),
  ...(at % 4 === 1 ? [{ url: stored(`/enjoy/film/${picture}-1.mp4`), type: MediaType.video, coverUrl: coverOf({ picture }) }] : []),
]

/** 23 of each route; a route without a score has none yet. */
const samplesOf = (route: TourRoute): Evaluation[] =>
  Array.from({ length: route.rate ? 23 : 0 }, (_, at) => {
    // Six remarks and five names run in step, so a pair would repeat only after 30 samples; 23
    // stay below that.
    const [rate, content] = remarks[at % remarks.length]!
    return {
      id: `${route.id}-${at + 1}`,
      productId: route.id,
      productName: route.name,
      productImage: coverOf(route),
      userName: names[at % names.length]!,
      userAvatar: stored(`/ticket/avatar-${at}.png`),
      rate,
      content,
      createTime: `${dayFromToday(-2 - at * 3)} 21:${10 + at}:00`,
      tripTime: `${dayFromToday(-6 - at * 3)} 00:00:00`,
      resList: media(route, at),
      schedulingRate: rate,
      tourGuideRate: 5,
      hotelCateringRate: Math.max(1, rate - 1),
      transportationRate: rate,
    }
  })

const written = perWorld((): Evaluation[] => [])

/** Adds the evaluation of an order: the newest stands first. */
export const addEvaluation = (world: World, evaluation: Omit<Evaluation, 'createTime'>) =>
  void written(world).unshift({ ...evaluation, createTime: dateTime() })

/**
 * Written ones lead, newest first. An id that fits no route adds no samples instead of failing.
 */
const evaluationsOf = (world: World, id: unknown) => {
  const route = findRoute(id)
  return [...written(world).filter(({ productId }) => productId === String(id)), ...(route ? samplesOf(route) : [])]
}

/**
 * With 23 samples, seven score 3 or less, so 16 / 23 gives 70 percent. Without samples the &&
 * stops at 0 and avoids dividing by zero.
 */
export function rateOf(route: TourRoute) {
  const all = samplesOf(route)
  return {
    rate: route.rate,
    rateNum: all.length,
    goodRatePercent: all.length && Math.round((all.filter(({ rate }) => rate > 3).length / all.length) * 100),
  }
}

interface PageQuery {
  productId: string
  pageNo: number
  pageSize: number
  hasRes: number
  /** 1 for happy travellers, 2 for the others. */
  rateType: number
}

evaluationCalls.post('/page', needs('productId'), async (call) => {
  const { productId, pageNo, pageSize, hasRes, rateType } = await bodyOf<PageQuery>(call)
  // A missing or zero hasRes or rateType switches its condition off. Filtering comes before
  // paging, so total counts the matches and not the whole list.
  const chosen = evaluationsOf(call.var.world, productId).filter(
    ({ resList, rate }) => (!hasRes || resList.length > 0) && (!rateType || rate > 3 === (Number(rateType) === 1)),
  )
  const { records: list, total } = pageOf(chosen, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { list, total }))
})

evaluationCalls.post('/detail', needs('id'), async (call) => {
  const { id = '' } = await bodyOf<{ id: string }>(call)
  const { world } = call.var
  // A written evaluation bears its order's id, which does not lead to a route, so the written ones
  // are searched directly. A sample id such as "12-3" gives route "12" by its first part; route
  // ids must therefore hold no hyphen.
  const evaluation = [...written(world), ...evaluationsOf(world, id.split('-')[0])].find((one) => one.id === id)
  if (!evaluation) throw new Refusal('评价不存在')
  return okErrorCode(call, withAddresses(call, evaluation))
})
