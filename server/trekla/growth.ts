/*
 * Answers the calls for daily check-ins, medals, rankings, WeChat steps and invitations. Check-in
 * days and invited users are remembered per world, while medals, walks and the boards come from
 * constants and formulas. Points connect the parts: a check-in pays into the book through
 * `givePoints`, and the signed-in ranking reads the balance back through `sumsOf`. Some calls are
 * open to visitors, who then get empty or general data.
 */
import { ok, pageOf } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { stored, storedFile, withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import type { Person } from '../people'
import { member } from '../user-orders/samples'
import { givePoints, sumsOf } from './points'

/** Days, medals and boards: what keeps people walking. */
export const growthCalls = service()

/** Today is still open. */
const memberDays = () => [1, 2, 3, 5, 6, 8, 9, 10, 15, 16, 22, 23, 24, 25, 40, 41, 42, 60, 61, 75, 90, 120, 121, 200].map((days) => dayFromToday(-days))

/**
 * `memberDays` is a function so that its days are counted back from when a world's map is built,
 * not from when the module loads.
 */
const checkIns = perWorld(() => new Map([[member, new Set(memberDays())]]))
/**
 * For an unknown user this is a fresh set that isn't in the map yet; a caller that adds to it has
 * to store it, as the check-in does.
 */
const daysOf = (call: Call, userId = '') => checkIns(call.var.world).get(userId) ?? new Set<string>()

/** Ended today or yesterday. */
function rowOf(days: Set<string>): number {
  // Without a check-in today the count starts from yesterday, so the row isn't lost before the day
  // is over. Days 1, 2 and 3 back give 4 - 1 = 3; checking in today makes it 4 - 0 = 4. An empty
  // set gives 0.
  let back = days.has(dayFromToday()) ? 0 : 1
  const first = back
  while (days.has(dayFromToday(-back))) back++
  return back - first
}

growthCalls.post('/userCheckIn/checkIn', signedIn, (call) => {
  const { userId } = call.var.person
  const days = daysOf(call, userId)
  checkIns(call.var.world).set(userId, days)
  // A second check-in on the same day pays nothing, yet the answer is still 10.
  if (!days.has(dayFromToday())) {
    days.add(dayFromToday())
    givePoints(call.var.world, userId, 10, '每日签到')
  }
  return ok(call, 10)
})

growthCalls.post('/userCheckIn/getOneWeekCheckInList', (call) => {
  const days = daysOf(call, visitor(call)?.userId)
  // Makes Monday 0 and Sunday 6: `getUTCDay` gives 0 for Sunday, and (0 + 6) % 7 is 6. Parsing and
  // reading both in UTC keeps the server's zone from shifting the day.
  const weekday = (new Date(`${dayFromToday()}T00:00:00Z`).getUTCDay() + 6) % 7
  const list = Array.from({ length: 7 }, (_, at) => {
    // On a Wednesday the weekday is 2, so the list runs from 2 days back to 4 days ahead.
    const checkInDate = dayFromToday(at - weekday)
    return { checkInDate, isCheckIn: days.has(checkInDate) }
  })
  return ok(call, { list, concDays: rowOf(days) })
})

growthCalls.post('/userCheckIn/getYearCheckInList', signedIn, needs('year'), async (call) => {
  const { year = '' } = await formOf<'year'>(call)
  // Days are text that begins with the year. They keep the order in which they were added, so
  // today's check-in comes after the older sample days.
  const days = [...daysOf(call, call.var.person.userId)].filter((day) => day.startsWith(year))
  return ok(call, days.map((checkInDate) => ({ checkInDate })))
})

const medal = (id: string, medalName: string, medalDescribe: string, conditions: object) => ({
  id,
  medalName,
  medalDescribe,
  medalIcon: stored(`/trekla/medal-badge-${id}.png`),
  ...conditions,
})
/**
 * These helpers return a flag with its number under keys of their own, so conditions can be spread
 * together: medal 4 carries `inRow(21)`, `cities(3)` and `peaks(2)` at once.
 */
const inRow = (dailyCheckInNum: number) => ({ dailyCheckInFlag: true, dailyCheckInNum })
const cities = (completeDifferentCityWorkNum: number) => ({ completeDifferentCityWorkFlag: true, completeDifferentCityWorkNum })
const peaks = (completeOfficialCertificationNum: number) => ({ completeOfficialCertificationFlag: true, completeOfficialCertificationNum })

const medals = [
  medal('1', '山路新人', '第一次出发的人，都值得一枚勋章。', inRow(3)),
  medal('2', '城市漫步者', '用脚认识一座城。', cities(1)),
  medal('3', '七日不停', '一周都没有落下。', inRow(7)),
  medal('4', '黔山行者', '山路走熟了，风也认识你。', { ...inRow(21), ...cities(3), ...peaks(2) }),
  medal('5', '九城过客', '九个市州都留下过脚印。', cities(9)),
  medal('6', '云上人', '站在云海上面的人。', peaks(5)),
  medal('7', '百日签到', '一百天，一天不少。', inRow(100)),
]

/**
 * How many medals are taken from the front of the list. The conditions aren't evaluated, so the
 * order of `medals` decides which ones the member has.
 */
const earned = ({ userId }: Person) => (userId === member ? 2 : 0)

growthCalls.get('/medalConfig/allList', (call) => ok(call, withAddresses(call, medals)))
growthCalls.get('/medalCollection/myList', signedIn, (call) => {
  const count = earned(call.var.person)
  return ok(call, withAddresses(call, { myList: medals.slice(0, count), otherList: medals.slice(count) }))
})

growthCalls.get('/userInfo/getCurrentUser', signedIn, (call) => {
  const { nickName, avatar } = call.var.person
  // The last medal earned. With none, the index is -1, which gives undefined and therefore no
  // icon.
  const best = medals[earned(call.var.person) - 1]
  return ok(call, withAddresses(call, { userNick: nickName, avatar: storedFile(avatar), triumphIcon: best?.medalIcon }))
})

const names = ['山里的风', '走路的阿黔', '13985010077', '云海追逐者', '', '一双老布鞋', '徒步爱好者小周', '爬坡上坎', '石板街的猫', '雾里看花']

/** The quarter is a part of the year. */
function board(call: Call, start = '') {
  // 3 for a period that begins in January of this year, once March is over; otherwise 1. Until
  // then, the year and its first quarter hold the same days, so their boards are equal. The share
  // also shifts names and avatars. With 1, values fall from 4,420,000 to 9,109.
  const share = start.slice(5, 7) === '01' && start.slice(0, 4) === dayFromToday().slice(0, 4) && Number(dayFromToday().slice(5, 7)) > 3 ? 3 : 1
  return withAddresses(
    call,
    Array.from({ length: 100 }, (_, at) => ({
      userId: `88${at}`,
      userNick: names[(at + share) % names.length],
      avatar: at % 7 === 5 ? '' : stored(`/avatar/${at + share}.jpg`),
      value: Math.round((9_000_000 * share) / (at + 2) - 80_000),
    })),
  )
}

growthCalls.post('/userPointsDetail/publicRanking100', needs('createTimeMin', 'createTimeMax'), async (call) => ok(call, board(call, (await bodyOf<{ createTimeMin: string }>(call)).createTimeMin)))

growthCalls.post('/userPointsDetail/top100', signedIn, needs('createTimeMin', 'createTimeMax'), async (call) => {
  const ranking100 = board(call, (await bodyOf<{ createTimeMin: string }>(call)).createTimeMin)
  const { userId, nickName, avatar } = call.var.person
  const value = Math.max(0, sumsOf(call.var.world, userId).availablePoints) * 100
  // One more than the number of entries strictly above, so equal values share a rank. The member's
  // sample balance of 2,780 becomes 278,000, which 24 entries of the smaller board exceed: rank
  // 25. A value of 0 gets no rank.
  const sort = ranking100.filter((entry) => entry.value > value).length + 1
  return ok(call, withAddresses(call, { ranking100, myRanking: { userId, userNick: nickName, avatar: storedFile(avatar), value, sort: value ? sort : null } }))
})

const steps = 1000
/**
 * Points are one for each full thousand: 6,300 steps give 6, the next entry's 9,011 give 9. The
 * remark and the points repeat the same formula and have to change together.
 */
const walks = Array.from({ length: 14 }, (_, at) => ({
  id: String(at + 1),
  remark: `微信步数${6300 + ((at * 2711) % 14_000)}步`,
  createTime: dateTime(Date.now() - (at + 1) * 86_400_000 * 1.4),
  points: Math.floor((6300 + ((at * 2711) % 14_000)) / steps),
}))

growthCalls.post('/userWeChatSteps/getFreeWalkListForPage', signedIn, async (call) => {
  const { pageCurrent, pageSize } = await bodyOf<{ pageCurrent: string; pageSize: string }>(call)
  return ok(call, pageOf(call.var.person.userId === member ? walks : [], pageCurrent, pageSize))
})
growthCalls.post('/pointsRule/getWechatStepsPointsRule', (call) => ok(call, { steps, stepsLimit: 20_000 }))

/** A member who has walked already can't be invited any more. */
const invited = perWorld(() => new Set([member]))
growthCalls.post('/invitationAssociation/addAssociation', signedIn, (call) => {
  const { userId } = call.var.person
  // Asked before the user is added, or the answer would be false even for the first call. The
  // member is in the set from the start and gets false at once.
  const isNew = !invited(call.var.world).has(userId)
  invited(call.var.world).add(userId)
  return ok(call, isNew)
})
