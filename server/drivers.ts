/*
 * Runs a campaign in which users sign up as drivers by means of codes and passengers review the
 * driver behind a code. Its state lies in memory, looked up by the world of the call: a map of
 * codes, and a map of review results keyed by user and code. A code without a driver is free;
 * /signup fills it, and from then on it can be reviewed but not taken again. Before that,
 * /validSignup checks the plate and answers with a validCode, which /signup demands back for the
 * same plate.
 */
import { fail, nothing, ok, Refusal } from './lib/answers'
import { encrypted } from './lib/encrypted'
import { bodyOf, needs, service, type Call } from './lib/service'
import { signedIn } from './lib/session'
import { perWorld } from './lib/world'
import type { Person } from './people'

/** Good drivers: passengers review them, taxis carry their codes. README.md lists those. */
export const drivers = service()
// Stands ahead of the routes because middleware covers just what is registered after it, and
// handlers below read `call.var.person`.
drivers.use(signedIn)

interface Driver {
  userId: string
  name: string
  carLicenseNumber: string
}

interface Code {
  status: 1 | 2
  driver?: Driver
}

/**
 * Shared by two codes and by the maps of different worlds, so it must not be changed in place;
 * /signup puts a new object into a code instead.
 */
const chen: Driver = { userId: '2013800000006', name: '陈师傅', carLicenseNumber: '贵AD12345' }

/**
 * The maps are built inside the function, so a signup or review in one world leaves the codes of
 * another alone.
 */
const campaign = perWorld(() => ({
  codes: new Map<string, Code>([
    ['driver', { status: 1, driver: chen }],
    ['free', { status: 1 }],
    ['disabled', { status: 2, driver: chen }],
  ]),
  /** The result of each user's review of a code. */
  reviews: new Map<string, number>(),
}))

const known = (call: Call) => campaign(call.var.world)
/**
 * The key comes from the query unless the caller passes one from the body. An unknown key gives
 * undefined, which callers have to handle.
 */
const codeAsked = (call: Call, key = call.req.query('sceneKey')) => known(call).codes.get(key ?? '')
/**
 * Whoever holds a code counts as a driver too, so a signup takes effect at once without touching
 * the person.
 */
const isDriver = (call: Call) => call.var.person.isDriver || [...known(call).codes.values()].some(({ driver }) => driver?.userId === call.var.person.userId)
const reviewBy = ({ userId }: Person, key = '') => `${userId} ${key}`

/** 1 for a driver, 2 for a passenger. */
drivers.get('/queryUserType', (call) => ok(call, { userType: isDriver(call) ? 1 : 2 }))

drivers.get('/discernQRCode', needs('sceneKey'), (call) => {
  const sceneKey = call.req.query('sceneKey')
  const code = codeAsked(call)
  if (!code) return nothing(call)
  // A free code has no driver to compare, so this is false for it.
  const selfCode = code.driver?.userId === call.var.person.userId
  return ok(call, {
    qrCodeInfo: { status: code.status, sceneParam: code.driver && sceneKey },
    allowReview: Boolean(code.driver) && !selfCode && !known(call).reviews.has(reviewBy(call.var.person, sceneKey)),
    alreadySettled: isDriver(call),
    selfCode,
  })
})

drivers.get('/getDriverInfoBySceneKey', needs('sceneKey'), (call) => ok(call, codeAsked(call)?.driver))

drivers.get('/getDriverInfo', needs('queryStartDateTime', 'queryEndDateTime'), (call) => {
  if (!isDriver(call)) throw new Refusal('您还不是活动司机')
  // Figures are computed from the start date alone and so repeat themselves: 2024-05-13 gives 5 *
  // 4 + 13 = 33, 13 % 5 = 3 and 13 % 3 = 1, in total 37. The odd day ranks 3 + 13 = 16; an even
  // day has rank 0.
  const month = Number(call.req.query('queryStartDateTime')?.slice(5, 7))
  const day = Number(call.req.query('queryStartDateTime')?.slice(8, 10))
  const [prefectReview, neutralReview, negativeReview] = [month * 4 + day, day % 5, day % 3]
  const rank = day % 2 ? 3 + day : 0
  return ok(call, { totalReview: prefectReview + neutralReview + negativeReview, prefectReview, neutralReview, negativeReview, rank, allRank: 26 })
})

drivers.post('/submitReview', async (call) => {
  const { sceneKey, reviewResult } = await bodyOf<{ sceneKey: string; reviewResult: number }>(call)
  const { reviews } = known(call)
  const key = reviewBy(call.var.person, sceneKey)
  // 0 is a valid result, so a missing one is turned into -1, which is not in the list, rather than
  // tested for truth.
  if (!codeAsked(call, sceneKey)?.driver || ![0, 5, 10].includes(reviewResult ?? -1)) throw new Refusal('评价失败')
  if (reviews.has(key)) throw new Refusal('您已评价过该司机')
  reviews.set(key, reviewResult!)
  return call.json({ code: 200, msg: '评价成功', data: null })
})

/** Nobody has two taxis, and no taxi two drivers. */
drivers.post('/validSignup', needs('carLicenseNumber', 'sceneKey'), async (call) => {
  const { carLicenseNumber = '' } = await bodyOf<Driver>(call)
  // Compares with the driver of each code in this world, so 贵AD12345 is taken from the start.
  const isTaken = [...known(call).codes.values()].some(({ driver }) => driver?.carLicenseNumber === carLicenseNumber)
  if (isTaken) return ok(call, { validResult: null, errorMsg: '该车牌号已报名' })
  if (!carLicenseNumber.startsWith('贵')) return ok(call, { validResult: null, errorMsg: '仅限贵州省内出租车报名' })
  return ok(call, { validResult: `valid-${carLicenseNumber}` })
})

drivers.post('/signup', encrypted, needs('validCode', 'sceneKey'), async (call) => {
  const { name = '', carLicenseNumber = '', validCode, sceneKey = '' } = await bodyOf<Driver & { validCode: string; sceneKey: string }>(call)
  const code = codeAsked(call, sceneKey)
  // From here to the assignment nothing is awaited, so two signups cannot both find the same code
  // free.
  if (!code || code.driver) throw new Refusal('二维码已失效')
  // Ties the signup to the plate that was checked: valid-贵B1 does not pass for 贵B2.
  if (validCode !== `valid-${carLicenseNumber}`) throw new Refusal('车牌号未通过校验')
  if (name.includes('不符')) return fail(call, '姓名与车辆登记信息不一致', 5102)
  code.driver = { userId: call.var.person.userId, name, carLicenseNumber }
  return call.json({ code: 200, msg: '报名成功', data: null })
})
