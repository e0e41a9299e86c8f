/*
 * Makes up evaluations from the id of a show or venue whenever they are asked for. As
 * `evaluationsOf` gives the same rates, texts and ids for the same id, the counts, the pages and a
 * single evaluation agree without a store. A show comes as productId and a venue as scenicId, and
 * the first of them that is present is used.
 */
import { okErrorCode, pageOf, Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'

/** What visitors write about shows and venues. */
export const evaluationCalls = service()

const remarks: [rate: number, content: string][] = [
  [5, '值得专门来一趟，散场时大家都不想走。'],
  [4, '位置不错，音响再小声一点就好了。'],
  [5, '带孩子来的，全程没看手机。'],
  [2, '入场排了四十分钟，指示牌不清楚。'],
  [5, '工作人员很耐心，换票很快。'],
  [3, ''],
]
const names = ['阿依', '小赵同学', '贵阳刘姐', '山野', 'Momo']

/** Of every show and venue so many; those whose id ends in 4 have none yet. */
export const evaluationsOf = (id: unknown) =>
  Array.from({ length: String(id).endsWith('4') ? 0 : 23 }, (_, at) => {
    // Six remarks and five names take turns, so the same pair would come back only after thirty,
    // more than the 23 made here.
    const [rate, content] = remarks[at % remarks.length]!
    return {
      id: `${String(id)}-${at + 1}`,
      headImageUrl: stored(`/ticket/avatar-${at}.png`),
      userNickname: names[at % names.length]!,
      evaluationTime: `${dayFromToday(-2 - at * 3)} 21:${10 + at}`,
      rate,
      content,
    }
  })

evaluationCalls.post('/getEvaluationNumber', async (call) => {
  const { productId, scenicId } = await bodyOf<{ productId: string; scenicId: string }>(call)
  const all = evaluationsOf(productId ?? scenicId)
  // Four and five are good. Of 23 evaluations 16 are, which leaves 7 for middleBadNum; without
  // evaluations both are 0 and there is no first one to show.
  const goodNum = all.filter(({ rate }) => rate > 3).length
  const count = { totalNum: all.length, goodNum, middleBadNum: all.length - goodNum, orderEvaluationVo: all[0] }
  return okErrorCode(call, withAddresses(call, count))
})

evaluationCalls.post('/page', async (call) => {
  const { productId, scenicId, rates, pageNo, pageSize } = await bodyOf<{
    productId: string
    scenicId: string
    rates?: number[]
    pageNo: number
    pageSize: number
  }>(call)
  // Without rates all pass, but an empty list lets none through. Filtering comes before paging, so
  // that the totals count only what matches.
  const wanted = evaluationsOf(productId ?? scenicId).filter(({ rate }) => !rates || rates.includes(rate))
  // The page helper's names are changed to those of this answer; the remaining fields go along
  // untouched.
  const { records: list, current: pageNum, ...page } = pageOf(wanted, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { ...page, pageNum, list }))
})

evaluationCalls.post('/detail', needs('id'), async (call) => {
  const { id = '' } = await bodyOf<{ id: string }>(call)
  // The part before the hyphen is the goods' id: 8001-3 makes the evaluations of 8001 again and
  // picks the third.
  const one = evaluationsOf(id.split('-')[0]).find((evaluation) => evaluation.id === id)
  if (!one) throw new Refusal('评价不存在')
  return okErrorCode(call, withAddresses(call, one))
})
