/*
 * Turns a scanned or typed prize code into a result, and asks for that result again later by id.
 * Both calls pass through one helper, so a caller treats their answers alike. The activity's
 * detail falls back to an empty `skipUrl`, while the list of past records goes through
 * `dataOrReject` instead.
 */
import { apiPrefixes } from '@/core/config'
import { dataOr, dataOrReject, isSuccess } from './answers'
import type { CouponPage, CouponRecord } from './coupons'
import { apiRequest, type CodeEnvelope } from './request'

const lottery = `${apiPrefixes.httpServer}/market/lotteryActivity`

/** What became of a prize code; the prize may still be on its way. */
export interface LotteryExchangeResult {
  id?: string
  /** A `DrawStatus`. */
  drawStatus?: number
  /** "prize_exchanged_by_myself": this user has had this prize. */
  failCode?: string
  failMsg?: string
  /** A `PrizeChannel`. */
  channel?: string
  name?: string
  couponDetailDto?: CouponRecord
  userCouponDetailDto?: CouponRecord
}

export interface LotteryRecord {
  id: string
  drawTime?: string
  name?: string
  drawStatus?: number
  channel?: string
}

/**
 * Undefined means that the call didn't succeed; a success without data gives an empty object.
 * Callers must test for undefined first, since `{}` is truthy and has no `drawStatus`.
 */
const result = (answer: CodeEnvelope<LotteryExchangeResult>) => (isSuccess(answer) ? (answer.data ?? {}) : undefined)

export const exchangeLottery = (qrCode: string) =>
  apiRequest<CodeEnvelope<LotteryExchangeResult>>({ url: `${lottery}/exchange`, method: 'POST', data: { qrCode }, loading: true }).then(result)

export const queryLotteryResult = (id: string) =>
  apiRequest<CodeEnvelope<LotteryExchangeResult>>({ url: `${lottery}/queryExchangeResult`, data: { id }, loading: true }).then(result)

/** `skipUrl` is the page that follows an exchange. */
export const queryLotteryActivityDetail = (activityId: string): Promise<{ skipUrl?: string }> =>
  apiRequest<CodeEnvelope<{ skipUrl?: string }>>({ url: `${lottery}/queryDetail`, data: { activityId }, loading: true }).then(
    dataOr<{ skipUrl?: string }>({ skipUrl: '' }),
  )

export async function queryLotteryRecordPage(query: { pageNum: number; pageSize: number }) {
  const url = `${lottery}/queryExchangeRecordPage`
  // The data may be missing even in an accepted answer, hence the optional reads below: no page
  // becomes no records and a total of 0.
  const page = dataOrReject(await apiRequest<CodeEnvelope<CouponPage<LotteryRecord> | undefined>>({ url, method: 'POST', data: query }))
  return { records: page?.recordList ?? [], total: page?.totalCount ?? 0 }
}
