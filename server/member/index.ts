/*
 * Answers for the member platform: entry by ticket, member details, daily sign-ins, tasks, grades,
 * benefits and the points log. `/sso/ticket` stands before the middleware because it hands out the
 * member token that the later `member` routes ask for. Those routes also check the app key and
 * credit tasks that the account has met meanwhile. Points and growth change through `./members`,
 * never here. `benefitCoupons` is separate and uses the ordinary session.
 */
import { sampleCodes } from '../../build/settings'
import { heldRecord } from '../coupons'
import { walletOf } from '../coupons/wallet'
import { fail, ok, pageOf } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { memberSignedIn, signedIn } from '../lib/session'
import { issueToken, readToken, revokeToken } from '../lib/tokens'
import { complete, creditSeenTasks, gradeNumber, memberOf, signIn } from './members'
import { grades, signPoints, tasks, type Benefit } from './programme.data'

/** The member platform; its calls need `memberSignedIn`. */
export const member = service()

// Trades a ticket for a member token, which goes back in the `Authorization` header while the body
// carries no data.
member.get('/sso/ticket', needs('ticket'), (call) => {
  const { world } = call.var
  const claims = readToken(world, 'ticket', call.req.query('ticket'))
  // A dead ticket gives no claims, so this one test turns it away along with a ticket for another
  // application.
  if (claims?.application !== sampleCodes.MEMBER_KEY) return fail(call, '会员登录凭证已失效')
  // A ticket carries its own claims and would work again until it expires; remembering its id
  // makes it good for one exchange.
  revokeToken(world, claims)
  call.header('Authorization', issueToken(world, 'member', claims.userId))
  return ok(call)
})

member.use(memberSignedIn)
member.use((call, next) => (call.req.header('appKey') === sampleCodes.APP_KEY ? next() : Promise.resolve(fail(call, '应用未授权'))))

// Runs ahead of the routes below, so the points and the grade in an answer include tasks met since
// the last call.
member.use((call, next) => {
  creditSeenTasks(call.var.world, call.var.person)
  return next()
})

/**
 * The short form for lists; coupons and limits are left to `/memberBenefitConfig/get`.
 */
const listed = ({ id, benefitName, description, image }: Benefit) => ({ id, benefitName, description, image })

member.get('/memberInfo/getMemberInfo', (call) => {
  const { person, world } = call.var
  const { points, growValue, signRemindFlag } = memberOf(world, person)
  const grade = gradeNumber(person)
  // The grade counts from 1, so it is both the number of grades reached and the index of the next.
  // Grade 2 takes the first two and finds 3000 as the next goal; grade 4 has no next one and keeps
  // its own 10000. With 0 the list is empty.
  const reached = grades.slice(0, grade)
  return ok(call, {
    id: `9${person.userId}`,
    status: person.trouble === 'frozenMember' ? 0 : 1,
    grade,
    currentGrade: person.memberInfoVO.currentGrade ?? '',
    points,
    growValue,
    nextGradeGrowValue: (grades[grade] ?? grades[grades.length - 1]!).growValue,
    signRemindFlag,
    backgroundImage: grade ? `/grades/card-bg-${grade}.png` : '',
    benefitList: reached.flatMap(({ benefitList }) => benefitList.map(listed)),
    upgradeGift: grade > 1 ? { couponList: [{ couponId: '5001' }, { couponId: '5002' }], points: 20 } : {},
  })
})

member.put('/memberInfo/update', needs('id', 'signRemindFlag'), async (call) => {
  const { signRemindFlag } = await bodyOf<{ signRemindFlag: number }>(call)
  memberOf(call.var.world, call.var.person).signRemindFlag = Number(signRemindFlag)
  return ok(call)
})

member.get('/memberSign/signRecordWeek', (call) => {
  const { signed } = memberOf(call.var.world, call.var.person)
  // The position is the weekday, 0 for Monday, in `signPoints` and in `signed` alike.
  return ok(call, signPoints.map((points, day) => ({ isSign: signed.has(day) ? 1 : 0, points })))
})

member.post('/memberSign/signIn', (call) => {
  const { person, world } = call.var
  return signIn(person, memberOf(world, person)) ? ok(call) : fail(call, '今日已签到')
})

member.get('/memberTask/taskList', (call) => {
  const known = memberOf(call.var.world, call.var.person)
  return ok(call, tasks.map((task) => ({ ...task, status: known.done.has(task.id) ? 2 : 0 })))
})

member.post('/memberTask/doTask', needs('taskConfigId'), async (call) => {
  const { person, world } = call.var
  const { taskConfigId } = await bodyOf<{ taskConfigId: string }>(call)
  // Tasks are found by strict comparison, so an id sent as a number is made text first. An unknown
  // id gets the same answer as a finished task.
  return complete(person, memberOf(world, person), String(taskConfigId)) ? ok(call) : fail(call, '任务已完成')
})

member.get('/memberPlatformConfig/getByPlatformId', (call) => ok(call, { pointName: '积分', platformSignRemindFlag: 1 }))

member.get('/memberGradeConfig/list', (call) =>
  ok(
    call,
    grades.map(({ benefitList, ...grade }, index) => ({
      ...grade,
      grade: index + 1,
      backgroundImage: `/grades/card-bg-${index + 1}.png`,
      benefitList: benefitList.map(listed),
    })),
  ),
)

member.get('/memberBenefitConfig/get', needs('id'), (call) => {
  // Searches the benefits of all grades, whether or not the member has reached them.
  const benefit = grades.flatMap(({ benefitList }) => benefitList).find(({ id }) => id === call.req.query('id'))
  if (!benefit) return fail(call, '权益不存在')
  // `coupons` is JSON text inside the JSON answer: for 6301 it lists 5004 and 5005. The period is
  // set around today, so a benefit is current whenever it is asked for.
  return ok(call, {
    ...benefit,
    benefitType: benefit.coupons ? 1 : 0,
    startTime: `${dayFromToday(-100)} 00:00:00`,
    endTime: `${dayFromToday(200)} 23:59:59`,
    coupons: JSON.stringify((benefit.coupons ?? []).map((couponId) => ({ couponId }))),
  })
})

member.get('/points/userDetail/getLogPage', (call) => {
  const { log } = memberOf(call.var.world, call.var.person)
  const { page, limit } = call.req.query()
  const { records, total } = pageOf(log, page, limit)
  // The log has the newest entry first, so ids count from its end: of 35 entries the first gets 35
  // and the last 1. An entry keeps its id when new ones come in at the front. `indexOf` needs the
  // entries themselves, not copies.
  return ok(call, { records: records.map((entry) => ({ id: log.length - log.indexOf(entry), ...entry })), total })
})

/** The main platform's part: the user's own coupons of a benefit. */
export const benefitCoupons = service()

benefitCoupons.post('/queryUserBizCoupon', signedIn, needs('coupons'), async (call) => {
  const { coupons = [] } = await bodyOf<{ coupons: { couponId: string }[] }>(call)
  // `couponId` names a campaign here, and is matched with the `activityId` of the coupons in the
  // wallet.
  const ids = coupons.map(({ couponId }) => couponId)
  return ok(call, walletOf(call.var.world, call.var.person).filter(({ activityId }) => ids.includes(activityId)).map(heldRecord))
})
