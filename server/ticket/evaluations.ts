/*
 * Holds the evaluations of the spots and answers with a summary, a filtered page or one entry of
 * them. Every call works on the same list per world, which starts as generated samples and takes a
 * visitor's own evaluation at its front. Reading calls pick by spot or id and send their result
 * through withAddresses. Writing needs a signed-in visitor with a ticket order, and its rating is
 * checked before the order is marked as reviewed. Nothing sorts the list, so newest first depends
 * on how it is filled.
 */
import { MediaType } from '../../src/core/enums/media'
import { failErrorCode, okErrorCode, pageOf, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { review } from '../user-orders/store'
import { ticketAsked } from './orders/asked'
import { spots, type Spot } from './spots.data'

/** What visitors write about spots. */
export const evaluationCalls = service()

interface Media {
  url: string
  coverUrl: string
  type: number
}

/**
 * The id has two forms: a sample has the spot's number and a count from 1, such as 1003-1, and a
 * written evaluation has the number of its order.
 */
interface Evaluation {
  id: string
  /** Of a user who is known here. */
  userId?: string
  scenicId: string
  scenicName: string
  scenicCoverPath: string
  userName: string
  userAvatar: string
  rate: number
  content: string
  createTime: string
  tripTime: string
  resList: Media[]
}

/**
 * Samples step through these by three. As 3 and 10 share no factor, ten samples in a row get ten
 * different names: 0, 3, 6, 9, 2 and so on.
 */
const names = ['石榴', '老韦', 'Momo', '阿依', '小赵同学', '风吹麦浪', '贵阳刘姐', '一路向西', '周周妈妈', '山野']

/** Stars and what goes with them; the spot's name stands for {spot}. */
const remarks: [rate: number, content: string][] = [
  [5, '早上八点到的，人不多，{spot}比照片里好看。刷身份证就进去了，不用换票。'],
  [5, '带爸妈来的，观光车很方便，老人也不累。厕所干净。'],
  [4, '景色没得说，就是中午吃饭的地方少，建议自己带点干粮。'],
  [5, '第二次来{spot}，雨后水汽大，拍照记得带镜头布。'],
  [3, '节假日排队四十分钟，导视牌不太清楚，工作人员态度挺好。'],
  [5, '订票到入园两分钟，孩子玩到不肯走。'],
  [4, '下午光线更好。停车场离入口有点远，走了十来分钟。'],
  [2, '人太多了，栈道上基本走不动，建议错峰。'],
  [5, ''],
  [4, '讲解员讲得细，{spot}的来历第一次听明白。'],
]

/** None to three pictures. */
const media = ({ picture }: Spot, at: number): Media[] =>
  [1, 2, 3].slice(0, at % 4).map((view) => ({
    url: stored(`/ticket/comment/${picture}-${at}-${view}.jpg`),
    coverUrl: '',
    type: MediaType.image,
  }))

/** 23 for each spot, the newest of last week. */
const samples = (spot: Spot): Evaluation[] =>
  Array.from({ length: 23 }, (_, at) => {
    // The last two digits of the spot's number shift the start, so that spots do not all open with
    // the same remark. For 1003 the first sample takes index 3, the eighth takes (7 + 3) % 10 = 0.
    const [rate, content] = remarks[(at + Number(spot.scenicId.slice(-2))) % remarks.length] ?? [5, '']
    // Sample 0 was written three days ago and each further one four days earlier, down to 91 days
    // for sample 22, with the trip on the day before. The minute runs from 10 to 32, so it has two
    // digits without padding. Only the first {spot} is replaced, hence a remark may hold it once.
    return {
      id: `${spot.scenicId}-${at + 1}`,
      scenicId: spot.scenicId,
      scenicName: spot.name,
      scenicCoverPath: stored(`/ticket/spot/${spot.picture}-1.jpg`),
      userName: names[(at * 3) % names.length] ?? '',
      userAvatar: at % 5 === 4 ? '' : stored(`/ticket/avatar-${at}.png`),
      rate,
      content: content.replace('{spot}', spot.name),
      createTime: `${dayFromToday(-3 - at * 4)} 19:${10 + at}:00`,
      tripTime: `${dayFromToday(-4 - at * 4)} 00:00:00`,
      resList: media(spot, at),
    }
  })

/**
 * Adding an evaluation changes this array in place, so a world must get the same array back at
 * each call.
 */
const evaluations = perWorld(() => spots.flatMap(samples))

/**
 * Samples have no userId, so what is found here was added by the create call below.
 */
export const evaluationsBy = (world: World, person: Person) => evaluations(world).filter(({ userId }) => userId === person.userId)

evaluationCalls.post('/product/client/evaluation/scenic/detailList', needs('scenicId'), async (call) => {
  const { scenicId } = await bodyOf<{ scenicId: string }>(call)
  const all = evaluations(call.var.world).filter((one) => one.scenicId === String(scenicId))
  const sum = all.reduce((total, { rate }) => total + rate, 0)
  // Ratings 5, 4 and 2 give 11 / 3 = 3.67, shown as 3.7, and two of three above 3 make 67 percent.
  // A spot without evaluations answers zeros instead of dividing by zero. The two entries sent
  // along are the first of the list, hence the newest.
  return okErrorCode(
    call,
    withAddresses(call, {
      rate: all.length ? Math.round((sum / all.length) * 10) / 10 : 0,
      rateNum: all.length,
      goodRatePercent: all.length ? Math.round((all.filter(({ rate }) => rate > 3).length / all.length) * 100) : 0,
      orderEvaluationVos: all.slice(0, 2),
    }),
  )
})

interface PageQuery {
  scenicId: string
  pageNo: number
  pageSize: number
  hasRes: number
  /** 1 for happy visitors, 2 for the others. */
  rateType: number
}

evaluationCalls.post('/product/client/evaluation/scenic/page', needs('scenicId'), async (call) => {
  const { scenicId, pageNo, pageSize, hasRes, rateType } = await bodyOf<PageQuery>(call)
  // A missing or zero hasRes or rateType switches its filter off. With rateType 1 the ratings 4
  // and 5 stay, with 2 those up to 3, the same border as in the percentage of the summary.
  const chosen = evaluations(call.var.world).filter(
    ({ scenicId: id, resList, rate }) =>
      id === String(scenicId) && (!hasRes || resList.length > 0) && (!rateType || rate > 3 === (Number(rateType) === 1)),
  )
  const { records: list, total } = pageOf(chosen, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { list, total }))
})

evaluationCalls.post('/product/client/evaluation/detail', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const evaluation = evaluations(call.var.world).find((one) => one.id === String(id))
  return evaluation ? okErrorCode(call, withAddresses(call, evaluation)) : failErrorCode(call, '评价不存在')
})

interface Review {
  rate: number
  content: string
  resList: Media[]
}

/** Only a visitor who has been there may write, once an order. */
evaluationCalls.post('/product/client/evaluation/createScenicEvaluation', signedIn, async (call) => {
  const order = await ticketAsked(call)
  const { rate, content = '', resList = [] } = await bodyOf<Review>(call)
  // Written as a negated range so that a missing or unreadable rating, which becomes NaN, is
  // refused too. It stands before review, so a refused rating leaves the order as it was.
  if (!(Number(rate) >= 1 && Number(rate) <= 5)) throw new Refusal('请选择评分')
  review(order, '当前订单不可评价')
  const { spot } = order.product
  const { person, world } = call.var
  // Put at the front to keep the newest first. With the order's number as id, the detail call
  // finds the evaluation by that number.
  evaluations(world).unshift({
    id: order.orderId,
    userId: person.userId,
    scenicId: spot.scenicId,
    scenicName: spot.name,
    scenicCoverPath: stored(`/ticket/spot/${spot.picture}-1.jpg`),
    userName: person.nickName,
    userAvatar: '',
    rate: Number(rate),
    content,
    createTime: dateTime(),
    tripTime: `${order.day} 00:00:00`,
    resList,
  })
  return okErrorCode(call)
})
