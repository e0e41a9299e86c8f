/*
 * Puts the hiking service together: searching hikes, their details and points, walking routes and
 * notices are answered here, and the growth, point and attempt calls are mounted at the end. A
 * request finds its hikes in the shared catalogue, `itemOf` or `lineOf` shapes them for the app,
 * and the result is paged where it is a list. Hikes that are not offered are left out of the lists
 * but can still be opened by id.
 */
import { HikingRouteKind } from '../../src/core/enums/trekla'
import { distanceInMeters } from '../../src/core/utils/distance'
import { ok, pageOf, Refusal } from '../lib/answers'
import { bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { visitor } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { hikes, timesOf, type Hike } from './activities.data'
import { attemptCalls, attemptsOf, isUnlocked } from './attempts'
import { growthCalls } from './growth'
import { lineOf, walk } from './lines'
import { notices } from './notices'
import { pointCalls } from './points'
import { areaTree } from '../lib/areas'

/** Activities on foot, those who walk them and what it brings them. */
export const hiking = service()

interface Here {
  userLongitude: number
  userLatitude: number
}

const picture = ({ picture: name }: Hike) => stored(`/decoration/${name}.jpg`)
/**
 * Derived from the id, so the number stays the same between calls and sorting by it is steady. For
 * 7101 it is 262,737 % 900 = 837, and 837 % 4 shows one face.
 */
const walkers = ({ id }: Hike) => (Number(id) * 37) % 900

/**
 * The distance is in kilometres from the user to the hike's first place. Coordinates left out
 * count as 0, which measures from latitude 0, longitude 0.
 */
const itemOf = (hike: Hike, { userLongitude = 0, userLatitude = 0 }: Partial<Here>) => ({
  id: hike.id,
  activityName: hike.name,
  coverImageUrl: picture(hike),
  startPoint: hike.start,
  expectTime: hike.time,
  activityHighlight: hike.highlight,
  activityDistance: distanceInMeters(hike.places[0]!, { longitude: Number(userLongitude), latitude: Number(userLatitude) }) / 1000,
  activityDegree: hike.degree,
  participateFaceUrlList: Array.from({ length: walkers(hike) % 4 }, (_, at) => stored(`/avatar/${Number(hike.id) + at}.jpg`)),
  participateNumber: walkers(hike),
  activityFormat: hike.format,
  requirementType: hike.requirement,
  customTravelPrice: hike.price,
})

hiking.post('/activity/config/list', needs('activityIds', 'userLongitude', 'userLatitude'), async (call) => {
  const { activityIds = [], pageCurrent, pageSize, ...here } = await bodyOf<Here & { activityIds: string[]; pageCurrent: number; pageSize: number }>(call)
  // Keeps the order in which the ids were asked for. An unknown id or a hike not offered becomes
  // an empty list, which `flatMap` drops.
  const found = activityIds.flatMap((id) => hikes.find((hike) => hike.id === id && hike.isOffered) ?? [])
  return ok(call, withAddresses(call, pageOf(found.map((hike) => itemOf(hike, here)), pageCurrent, pageSize)))
})

interface Search extends Here {
  pageCurrent: number
  pageSize: number
  cityCode: string
  areaCode: string
  activityType: string
  sortType: number
}

const byHeat = 2

hiking.post('/activity/config/listNew', needs('userLongitude', 'userLatitude'), async (call) => {
  const { pageCurrent, pageSize, cityCode, areaCode, activityType, sortType, ...here } = await bodyOf<Search>(call)
  // Hikes carry the city's name while the search sends its code, so the code is translated first.
  // The county is stored as a code and compared directly.
  const city = areaTree[0]!.child.find(({ code }) => code === cityCode)?.name
  // An empty filter lets everything through. Sorting comes after `itemOf` because it needs the
  // walker count and the distance worked out there; a sort type other than 2 puts the nearest
  // first.
  const found = hikes
    .filter((hike) => hike.isOffered && (!cityCode || hike.city === city) && (!areaCode || hike.county === areaCode))
    .filter(({ kind }) => !activityType || kind === activityType)
    .map((hike) => itemOf(hike, here))
    .sort((a, b) => (sortType === byHeat ? b.participateNumber - a.participateNumber : a.activityDistance - b.activityDistance))
  return ok(call, withAddresses(call, pageOf(found, pageCurrent, pageSize)))
})

function hikeAsked(call: Call): Hike {
  const hike = hikes.find(({ id }) => id === call.req.query('activityId'))
  if (!hike) throw new Refusal('活动不存在或已删除')
  return hike
}

/**
 * Indexed by the degree rounded up: 1.5 gives entry 2, and 4.5 gives entry 5, the last. A degree
 * above 5 would have no text.
 */
const degrees = ['轻松', '轻松', '适中', '有点累', '较难', '很难']
const sumOf = ({ places }: Hike) => places.reduce((sum, { points }) => sum + points, 0)
const forSteps = 50
/**
 * The same 100 that `clockIn` pays on completion. The two numbers are separate, so changing one
 * means changing the other.
 */
const forFinish = 100

hiking.get('/activity/detailById', needs('activityId'), (call) => {
  const hike = hikeAsked(call)
  const userId = visitor(call)?.userId
  // Newest first, so the first entry gives the status shown. A visitor has no attempts and gets a
  // null status and a count of 0.
  const attempts = userId ? attemptsOf(call, userId, hike.id) : []
  // Hikes without an age range answer null for both ends, and those without hours answer empty
  // text.
  const [minimumAge = null, maximumAge = null] = hike.ages ?? []
  const [clockStartTime = '', clockEndTime = ''] = hike.hours ?? []
  // A hike of the `line` format counts as unlocked for anyone; for the others `isUnlocked` looks
  // for a paid order. The reward is the most that can be earned: for 7101 it is 50 from places, 50
  // for steps and 100 for finishing, together 200.
  return ok(
    call,
    withAddresses(call, {
      id: hike.id,
      activityName: hike.name,
      coverImageUrl: picture(hike),
      activityStatus: hike.status,
      activityFormat: hike.format,
      hikingStatus: attempts[0]?.status ?? null,
      unlockFlag: hike.format === HikingRouteKind.line || isUnlocked(call, hike, userId),
      customTravelId: hike.routeId,
      lineIds: [`9${hike.id}`],
      ...timesOf(hike),
      clockStartTime,
      clockEndTime,
      partakeCount: attempts.length,
      totalLimit: hike.limit,
      activityShelfStatus: hike.isOffered,
      activityDegree: hike.degree,
      activityDegreeDesc: degrees[Math.ceil(hike.degree)],
      rewardPoints: sumOf(hike) + forSteps + forFinish,
      minimumAge,
      maximumAge,
      activityIntro: `<p><strong>${hike.highlight}</strong></p><p>从${hike.places[0]!.name}出发，走到${hike.places.at(-1)!.name}。全程有路牌，沿途补水点在第二个打卡点旁边。</p><p><img src="${picture(hike)}"/></p>`,
      requirementClock: hike.enough,
    }),
  )
})

hiking.get('/activity/points/detailById', needs('activityId'), (call) => {
  const sumLocationPoints = sumOf(hikeAsked(call))
  // The total has to agree with `rewardPoints` in the details, which adds up the same three parts.
  return ok(call, {
    totalPoints: sumLocationPoints + forSteps + forFinish,
    stepLimit: 20_000,
    stepRewardCoefficient: 1.5,
    maxStepPoints: forSteps,
    sumLocationPoints,
    finishPoints: forFinish,
  })
})

hiking.get('/activity/line/detailById', needs('activityId'), (call) => ok(call, withAddresses(call, lineOf(hikeAsked(call)))))

/** As the map service says it: a text of its own. */
hiking.post('/api/route/walking', needs('origin', 'destination'), async (call) => {
  const { origin = '', destination = '' } = await bodyOf<{ origin: string; destination: string }>(call)
  const [from, to] = [origin, destination].map((place) => {
    // Longitude comes first in this text, the reverse of the tuples in the catalogue. A missing
    // part becomes 0.
    const [longitude = 0, latitude = 0] = place.split(',').map(Number)
    return { longitude, latitude }
  })
  const { distance, duration, points } = walk(from!, to!)
  // Pairs of longitude and latitude with six decimals, joined by semicolons, so the whole way is
  // one step.
  const polyline = points.map(({ lng, lat }) => `${lng.toFixed(6)},${lat.toFixed(6)}`).join(';')
  // Turned into text inside the answer, so the receiver has to parse it a second time.
  return ok(call, JSON.stringify({ info: 'ok', route: { paths: [{ distance: String(distance), duration: String(duration), steps: [{ polyline }] }] } }))
})

hiking.post('/systemConfig/getSystemConfig', needs('type'), async (call) => {
  const { type } = await formOf<'type'>(call)
  // The type arrives as form text and has to become a number for the lookup. A type without a
  // notice leaves the content undefined.
  return ok(call, { type: Number(type), content: notices[Number(type)] })
})

// `attemptCalls` puts its sign-in check on '*' and is mounted last, after the routes that visitors
// may use. Keep it there, since a wildcard registered earlier could catch those routes as well.
hiking.route('/', growthCalls)
hiking.route('/', pointCalls)
hiking.route('/', attemptCalls)
