/*
 * Gives each user a set of sample vouchers, lists them by status and lets a failed payout be tried
 * again. Both routes need a signed-in user and get the vouchers through `vouchersOf`, which fills
 * a user's list on first use and returns the stored one afterwards. A reissue changes a voucher in
 * that stored list, so later listings show the result.
 */
import { ok, pageOf } from './lib/answers'
import { dayFromToday } from './lib/dates'
import { needs, service } from './lib/service'
import { signedIn } from './lib/session'
import { perWorld, type World } from './lib/world'

/** Spending vouchers of the province, paid out into the card wallet of a payment service. */
export const consumerCoupons = service()

interface Voucher {
  id: string
  origReqId: string
  couponName: string
  couponPrice: number
  meetPrice: number
  couponStartTime: string
  couponEndTime: string
  /** 0 on its way, 1 in the card wallet, 2 and 3 not paid out. */
  drawFlag: number
  drawMsg: string
  /** 1 to spend, 3 over. */
  status: number
  targetUrl: string
  couponPackageType: number
  useCategory: string
  useType: string
  couponDetail: string
}

/**
 * What a sample must state; anything else it states replaces the default set in `first`.
 */
type Sample = Pick<Voucher, 'couponName' | 'couponPrice' | 'meetPrice' | 'couponPackageType'> & Partial<Voucher>

/**
 * Position decides the ids, so a new sample belongs at the end if the present ids are to stay.
 */
const samples: Sample[] = [
  { couponName: '冬季餐饮消费券', couponPrice: 30, meetPrice: 100, couponPackageType: 1, useCategory: '餐饮堂食', useType: '省内参与活动的餐饮门店', targetUrl: JSON.stringify({ type: '10004', platformId: 6 }) },
  { couponName: '多彩贵州文旅消费券', couponPrice: 50, meetPrice: 200, couponPackageType: 3, useCategory: '门票、住宿、线路', useType: 'Varnelo 线上订单', targetUrl: JSON.stringify({ type: '10004', platformId: 1 }) },
  { couponName: '新春演出消费券', couponPrice: 20, meetPrice: 80, couponPackageType: 3, couponStartTime: `${dayFromToday(12)} 10:00:00`, targetUrl: JSON.stringify({ type: '10003', link: '/pages/index/special?id=2001000000000000021' }) },
  { couponName: '家电下乡消费券', couponPrice: 200, meetPrice: 2000, couponPackageType: 4, drawFlag: 0 },
  { couponName: '加油消费券', couponPrice: 15, meetPrice: 200, couponPackageType: 7, drawFlag: 2, drawMsg: '银行卡未绑定，发放失败，请绑定后再次领取' },
  { couponName: '汽车消费券', couponPrice: 3000, meetPrice: 100_000, couponPackageType: 2, drawFlag: 3, drawMsg: '账户信息异常，请核对后再次领取' },
  { couponName: '国庆餐饮消费券', couponPrice: 30, meetPrice: 100, couponPackageType: 1, status: 3 },
  { couponName: '暑期文旅消费券', couponPrice: 50, meetPrice: 200, couponPackageType: 3, status: 3, drawFlag: 3, drawMsg: '发放失败' },
]

/**
 * Makes new objects at each call, so a reissue for one user leaves the vouchers of others alone.
 * The sample is spread last and wins over the defaults. The fifth sample gets id 5 and origReqId
 * R7005; a sample with status 3 runs from 90 to 60 days ago, the others by default from 2 days ago
 * to 28 days ahead.
 */
const first = (): Voucher[] =>
  samples.map((sample, at) => ({
    id: String(at + 1),
    origReqId: `R${7001 + at}`,
    couponStartTime: `${dayFromToday(sample.status === 3 ? -90 : -2)} 10:00:00`,
    couponEndTime: `${dayFromToday(sample.status === 3 ? -60 : 28)} 23:59:59`,
    drawFlag: 1,
    drawMsg: '',
    status: 1,
    targetUrl: '',
    useCategory: '',
    useType: '',
    couponDetail: '每笔订单限用一张，用云闪付支付时自动抵扣。逾期作废，不兑换现金。',
    ...sample,
  }))

const vouchers = perWorld(() => new Map<string, Voucher[]>())

/**
 * Returns the stored array itself, not a copy; changes to its vouchers last.
 */
function vouchersOf(world: World, userId: string): Voucher[] {
  const mine = vouchers(world).get(userId) ?? first()
  vouchers(world).set(userId, mine)
  return mine
}

consumerCoupons.get('/coupon/userCoupon/pageForUser', signedIn, needs('status'), (call) => {
  const { page, limit, status } = call.req.query()
  // The query value is text, the field a number. Text that isn't a number becomes NaN, which
  // equals nothing, so the list comes out empty.
  const chosen = vouchersOf(call.var.world, call.var.person.userId).filter((voucher) => voucher.status === Number(status))
  return ok(call, pageOf(chosen, page, limit))
})

/** The second attempt succeeds, unless the account itself is at fault. */
consumerCoupons.get('/coupon/userCoupon/couponLog/reissue', signedIn, needs('origReqId'), (call) => {
  const voucher = vouchersOf(call.var.world, call.var.person.userId).find(({ origReqId }) => origReqId === call.req.query('origReqId'))
  // Of the samples only R7005 starts with flag 2 and moves to 1. Flag 3 stays as it is, and an
  // unknown origReqId changes nothing; the answer is the same in each case.
  if (voucher?.drawFlag === 2) Object.assign(voucher, { drawFlag: 1, drawMsg: '' })
  return ok(call)
})
