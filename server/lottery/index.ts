/*
 * Lets a signed-in user trade a code for a prize, ask how the draw went and list past draws. A
 * draw's status isn't stored: `statusOf` works it out from the time of the draw and the wait of
 * its prize whenever somebody asks, so a client can poll `/queryExchangeResult` until it settles.
 * The coupon enters the wallet with the first such answer after success. Draws are shared by all
 * users of a world, so the reading routes filter by user.
 */
import { randomInt } from 'node:crypto'
import { DrawStatus, PrizeChannel } from '../../src/core/enums/lottery'
import { heldRecord, termsOf } from '../coupons'
import { activities } from '../coupons/activities.data'
import { addTo, walletOf } from '../coupons/wallet'
import { pageIds } from '../decoration/page-ids'
import { fail, ok } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'

/** Raffles behind the codes on products: a code is good for one draw. */
export const lottery = service()

/** Codes begin with it. */
const activityId = '1945301501094653001'

interface Prize {
  name: string
  channel: PrizeChannel
  /** Milliseconds until it is handed over. */
  wait: number
  /** Of its coupon. */
  couponId?: string
  /**
   * When set, the draw ends as failed once `wait` is over.
   */
  failMsg?: string
}

const coupon = { name: '景区门票5元立减券', channel: PrizeChannel.MarketingCenter, couponId: '5002' }

/** By the end of the code. */
const prizes: Partial<Record<string, Prize>> = {
  coupon: { ...coupon, wait: 0 },
  slow: { ...coupon, wait: 5000 },
  failing: { ...coupon, wait: 3000, failMsg: '优惠券发放失败，请联系客服' },
  goods: { name: '刺梨汁5元换购券', channel: PrizeChannel.Bazmoqu, wait: 0 },
}

interface Draw {
  id: string
  code: string
  userId: string
  time: number
  prize: Prize
  /** The winner's coupon, once he has it. */
  userCouponId?: string
}

/**
 * Newest first: `/exchange` adds at the front, and the record pages keep that order.
 */
const draws = perWorld((): Draw[] => [])

/**
 * A `slow` draw is in progress for 5000 ms and then succeeds; a `failing` one turns to failure
 * after 3000 ms.
 */
function statusOf({ time, prize: { wait, failMsg } }: Draw): DrawStatus {
  if (Date.now() < time + wait) return DrawStatus.InProgress
  return failMsg ? DrawStatus.Fail : DrawStatus.Success
}

/**
 * Gives the coupon's terms and, once it is won, the winner's own copy. A prize without a known
 * campaign, such as `goods`, adds nothing to the answer.
 */
function handOver(world: World, person: Person, draw: Draw) {
  const activity = activities.find((one) => one.activityId === draw.prize.couponId)
  if (!activity) return {}
  const wallet = walletOf(world, person)
  // `userCouponId` marks the draw as paid out, so polling again doesn't add a second coupon.
  if (statusOf(draw) === DrawStatus.Success && !draw.userCouponId) {
    addTo(wallet, person.userId, { activityId: activity.activityId, from: dateTime(), until: `${dayFromToday(30)} 23:59:59` })
    // The last entry is taken for the new coupon, so `addTo` has to append to this same array.
    draw.userCouponId = wallet[wallet.length - 1].id
  }
  const held = wallet.find(({ id }) => id === draw.userCouponId)
  const { discountAmount, discountConditions, maxReducedAmount, ...terms } = termsOf(activity)
  return {
    couponDetailDto: { ...terms, id: activity.activityId, discountConfigList: [{ discountAmount, discountConditions, maxReducedAmount }] },
    userCouponDetailDto: held && heldRecord(held),
  }
}

function resultOf(world: World, person: Person, draw: Draw) {
  const drawStatus = statusOf(draw)
  const { name, channel, failMsg } = draw.prize
  // The failure text is held back until the draw has failed, or a poll during the wait would give
  // the end away.
  return { id: draw.id, drawStatus, name, channel, failMsg: drawStatus === DrawStatus.Fail ? failMsg : '', ...handOver(world, person, draw) }
}

// Stands before the routes, which rely on it for `call.var.person`.
lottery.use(signedIn)

lottery.post('/exchange', needs('qrCode'), async (call) => {
  const { world, person } = call.var
  const { qrCode = '' } = await bodyOf<{ qrCode: string }>(call)
  // What follows the activity id picks the prize: `1945301501094653001slow` gives the coupon with
  // the wait of 5 seconds. An unknown ending gives none.
  const prize = qrCode.startsWith(activityId) ? prizes[qrCode.slice(activityId.length)] : undefined
  if (!prize) return fail(call, '抽奖码无效或活动已结束')
  // Searches everybody's draws, so one use spends a code for all users. The repeat is answered
  // with `ok` and a failed draw, whose `failCode` tells whether the caller or somebody else used
  // it.
  const before = draws(world).find(({ code }) => code === qrCode)
  if (before) {
    const isOwn = before.userId === person.userId
    const failCode = isOwn ? 'prize_exchanged_by_myself' : 'prize_exchanged'
    return ok(call, { id: '', drawStatus: DrawStatus.Fail, failCode, failMsg: isOwn ? '您已兑换过该奖品' : '该抽奖码已被他人使用' })
  }
  const draw = { id: String(randomInt(1e9, 1e10)), code: qrCode, userId: person.userId, time: Date.now(), prize }
  draws(world).unshift(draw)
  return ok(call, resultOf(world, person, draw))
})

lottery.get('/queryExchangeResult', needs('id'), (call) => {
  const { world, person } = call.var
  // The user must match too, so the id of another user's draw reads as not found.
  const draw = draws(world).find(({ id, userId }) => id === call.req.query('id') && userId === person.userId)
  return draw ? ok(call, resultOf(world, person, draw)) : fail(call, '抽奖记录不存在')
})

lottery.get('/queryDetail', needs('activityId'), (call) =>
  call.req.query('activityId') === activityId
    ? ok(call, { activityId, skipUrl: `/pages/index/special?id=${pageIds.raffle}` })
    : fail(call, '活动不存在或已结束'),
)

lottery.post('/queryExchangeRecordPage', async (call) => {
  const { pageNum = 1, pageSize = 10 } = await bodyOf<{ pageNum: number; pageSize: number }>(call)
  const mine = draws(call.var.world).filter(({ userId }) => userId === call.var.person.userId)
  // Pages count from 1: page 2 of size 10 takes the entries at 10 to 19. `totalCount` is of all
  // the user's draws, not of the page.
  const recordList = mine
    .slice((pageNum - 1) * pageSize, pageNum * pageSize)
    .map((draw) => ({ id: draw.id, drawTime: dateTime(draw.time), name: draw.prize.name, drawStatus: statusOf(draw), channel: draw.prize.channel }))
  return ok(call, { recordList, totalCount: mine.length })
})
