/*
 * Runs a user's attempts at hikes, from the start through the clock-ins to completion. `startGame`
 * hands out an attempt id, `clockIn` takes that id and marks places in the attempt's `reached`
 * set, and the last needed place completes the attempt and pays points into the book. The two list
 * calls read the same objects, which are kept per world with the newest first. Callers must be
 * signed in, and an attempt is looked up among the caller's own.
 */
import { UserActivityStatus } from '../../src/core/enums/trekla'
import { distanceInMeters } from '../../src/core/utils/distance'
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { ok, pageOf } from '../lib/answers'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { route } from '../road/line'
import { member } from '../user-orders/samples'
import { tabOf } from '../user-orders/status'
import { ordersOf } from '../user-orders/store'
import { hikes, timesOf, type Hike } from './activities.data'
import { lineOf } from './lines'
import { givePoints } from './points'

/** Users on their way: an attempt knows where it has been. */
export const attemptCalls = service()

export interface Attempt {
  id: string
  userId: string
  hike: Hike
  status: number
  startedAt: number
  finishedAt?: number
  /** Ids of places that have counted. */
  reached: Set<string>
}

const minute = 60_000
const { inProgress, completed, timeoutUncompleted, ended, terminated, refunded } = UserActivityStatus

/**
 * Written from newest to oldest, the order that the lists rely on. A count of 9 places stands for
 * as many as the hike has up to nine, since `slice` stops at the end.
 */
const samples: [hikeId: string, status: number, places: number, minutes: number][] = [
  ['7110', inProgress, 2, 62],
  ['7112', inProgress, 1, 300],
  ['7108', completed, 2, 85],
  ['7104', completed, 2, 60],
  ['7109', timeoutUncompleted, 1, 1440],
  ['7105', terminated, 0, 10],
  ['7201', ended, 1, 90],
  ['7202', refunded, 0, 0],
  ...Array.from({ length: 9 }, (_, at): [string, number, number, number] => [String(7203 + at), completed, 9, 70 + at * 13]),
]

/**
 * Shared by the worlds, so an id isn't given twice while the server runs. The first attempt made
 * gets 88001.
 */
let lastId = 88_000

const attempts = perWorld(() =>
  samples.map(([hikeId, status, places, minutes], at): Attempt => {
    const hike = hikes.find(({ id }) => id === hikeId)!
    // Finished samples lie four days apart. The one at index 2 ended 12 days ago and began 85
    // minutes before that; one in progress simply began its minutes ago.
    const startedAt = Date.now() - minutes * minute - (status === inProgress ? 0 : (at + 1) * 4 * 24 * 60 * minute)
    const finishedAt = status === inProgress ? undefined : startedAt + minutes * minute
    const reached = new Set(hike.places.slice(0, places).map(({ id }) => id))
    return { id: String(++lastId), userId: member, hike, status, startedAt, finishedAt, reached }
  }),
)

/** The newest first. */
export const attemptsOf = (call: Call, userId: string, hikeId?: string) =>
  attempts(call.var.world).filter((one) => one.userId === userId && (!hikeId || one.hike.id === hikeId))

/**
 * An attempt without an end is measured up to now, so its time keeps growing from call to call.
 */
const secondsOf = ({ startedAt, finishedAt = Date.now() }: Attempt) => Math.round((finishedAt - startedAt) / 1000)

attemptCalls.use('*', signedIn)

/** A hike with a route that must be bought can't start before that. One under way goes on. */
attemptCalls.get('/activity/startGame', needs('activityId'), (call) => {
  const { userId } = call.var.person
  const hike = hikes.find(({ id }) => id === call.req.query('activityId'))
  if (!hike) throw new Refusal('活动不存在')
  // Not bought yet: the answer succeeds but carries no attempt id.
  if (hike.routeId && !isUnlocked(call, hike, userId)) return ok(call)
  const earlier = attemptsOf(call, userId, hike.id)
  // Looked for before the limit is checked. With a limit of 1, the attempt under way already uses
  // it up, and the user would otherwise be refused instead of going on.
  const open = earlier.find(({ status }) => status === inProgress)
  if (open) return ok(call, open.id)
  if (hike.limit && earlier.length >= hike.limit) throw new Refusal('参与次数已用完')
  const attempt: Attempt = { id: String(++lastId), userId, hike, status: inProgress, startedAt: Date.now(), reached: new Set() }
  // Put in front, because the details of a hike take the first attempt as the latest one.
  attempts(call.var.world).unshift(attempt)
  return ok(call, attempt.id)
})

/** By a paid order of its route that is still to be used. The member bought the second of the two before it was sold out. */
export const isUnlocked = (call: Call, hike: Hike, userId?: string) =>
  (hike.id === '7107' && userId === member) ||
  ordersOf(call.var.world, route).some((order) => order.userId === userId && order.route.id === hike.routeId && tabOf(order) === 2)

/**
 * The id may come as a number or as text. Somebody else's attempt gets the same refusal as one
 * that doesn't exist.
 */
function attemptAsked(call: Call, id: unknown): Attempt {
  const attempt = attemptsOf(call, call.var.person.userId).find((one) => one.id === String(id))
  if (!attempt) throw new Refusal('挑战记录不存在')
  return attempt
}

attemptCalls.get('/activity/user/line/list', needs('activityId', 'userActivityId'), (call) => {
  const { hike, reached } = attemptAsked(call, call.req.query('userActivityId'))
  return ok(call, withAddresses(call, [lineOf(hike, reached)]))
})

attemptCalls.post('/activity/user/active/list', async (call) => {
  const { pageCurrent, pageSize } = await bodyOf<{ pageCurrent: number; pageSize: number }>(call)
  const rows = attemptsOf(call, call.var.person.userId).map((attempt) => ({
    userActivityId: attempt.id,
    activityId: attempt.hike.id,
    activityName: attempt.hike.name,
    coverImageUrl: stored(`/decoration/${attempt.hike.picture}.jpg`),
    hikingStatus: attempt.status,
    activityShelfStatus: attempt.hike.isOffered,
    timeSpent: secondsOf(attempt),
    finishTime: attempt.finishedAt ? dateTime(attempt.finishedAt) : null,
  }))
  return ok(call, withAddresses(call, pageOf(rows, pageCurrent, pageSize)))
})

interface ClockBody {
  userActivityId: string
  locationId: string
  userLongitude: number
  userLatitude: number
}

/** Metres. */
const reach = 200

/** Somebody tried here before: the second try counts. */
const tries = perWorld(() => new Set<string>())

attemptCalls.post('/activity/clockIn', needs('userLongitude', 'userLatitude'), async (call) => {
  const { userActivityId, locationId, userLongitude, userLatitude } = await bodyOf<ClockBody>(call)
  const attempt = attemptAsked(call, userActivityId)
  const { hike, reached } = attempt
  const place = hike.places.find(({ id }) => id === locationId)
  if (!place) throw new Refusal('打卡点不存在')
  // A place that has counted skips the checks and the points and gets the usual answer, so
  // repeating a clock-in does no harm, even after completion.
  if (!reached.has(place.id)) {
    if (attempt.status !== inProgress) throw new Refusal('本次挑战已结束')
    if (Date.now() > timeOfEnd(hike)) throw new Refusal('活动已结束')
    const distance = distanceInMeters(place, { latitude: Number(userLatitude), longitude: Number(userLongitude) })
    // Written as a negation so that NaN, which comes from coordinates that aren't numbers, is
    // refused too; `distance > reach` would let it through.
    if (!(distance <= reach)) throw new Refusal('您当前不在打卡范围内')
    const seen = tries(call.var.world)
    // The attempt is part of the key, so a new attempt at the same hike has its first try turned
    // down again. That first try leaves `reached` untouched and gives no points.
    const key = `${attempt.id} ${place.id}`
    if (place.name === hike.doubtful && !seen.has(key)) {
      seen.add(key)
      return ok(call, { userClockRecordId: null, hikingStatus: inProgress })
    }
    // Added before the test below, or the place just reached would be missing from the count. Hike
    // 7101 needs 3 of its four places, including both ends: the first, second and fourth complete
    // it, while the first three don't.
    reached.add(place.id)
    if (place.points) givePoints(call.var.world, attempt.userId, place.points, `打卡${place.name}`)
    if (reached.size >= hike.enough && hike.places.every(({ id, must }) => !must || reached.has(id))) {
      // Changes the stored attempt itself. From here on, places not yet reached are refused, as
      // the attempt is no longer in progress.
      Object.assign(attempt, { status: completed, finishedAt: Date.now() })
      givePoints(call.var.world, attempt.userId, 100, `完成${hike.name}`)
    }
  }
  return ok(call, {
    clockStatus: 1,
    userClockRecordId: `${attempt.id}${place.id}`,
    hikingStatus: attempt.status,
    timeSpent: secondsOf(attempt),
    finishTime: attempt.finishedAt && dateTime(attempt.finishedAt),
  })
})

/**
 * The offset makes 18:00 mean 10:00 UTC wherever the server runs; without it `Date.parse` would
 * take the server's own zone.
 */
const timeOfEnd = (hike: Hike) => Date.parse(`${timesOf(hike).endTime.replace(' ', 'T')}+08:00`)
