/*
 * Keeps the points, growth, sign-ins, finished tasks and log of each user, in memory and per
 * world. `memberOf` makes the record when it is first asked for, with a made-up history for
 * somebody who has a grade already. `signIn` and `complete` first mark the thing as done and then
 * pay through `earn`, which also updates the grade. That grade is kept on the person, not in the
 * record.
 */
import { dateTime, dayFromToday, weekdayOf } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { tabOf } from '../user-orders/status'
import { ordersBy } from '../user-orders/store'
import { grades, signPoints, tasks } from './programme.data'

interface Entry {
  description: string
  logCreateTime: string
  changePoints: number
}

/**
 * `points` is the sum of the changes in `log`, since `enter` alters both together. `growValue` is
 * counted apart and decides the grade.
 */
export interface Member {
  points: number
  growValue: number
  signRemindFlag: number
  /** Days of this week, Monday first. */
  signed: Set<number>
  done: Set<string>
  log: Entry[]
}

const members = perWorld(() => new Map<string, Member>())

/**
 * Gives 0 for Monday to 6 for Sunday, by looking up the weekday without its first character: 三 is
 * 2.
 */
export const weekdayToday = () => '一二三四五六日'.indexOf(weekdayOf(dayFromToday()).slice(1))

export function memberOf(world: World, person: Person): Member {
  const known = members(world).get(person.userId)
  if (known) return known
  const grade = grades.find(({ gradeName }) => gradeName === person.memberInfoVO.currentGrade)
  // Growth starts at 999 for a plain member, at 1000 + 260 = 1260 for a silver one and at 0 for a
  // newcomer. Tasks put in `done` here bring no points, or a member's old deeds would be paid at
  // the first look.
  const member: Member = {
    points: 0,
    // One more sign-in, and a plain member has reached the next grade.
    growValue: grade === grades[0] ? 999 : (grade?.growValue ?? 0) + (grade ? 260 : 0),
    signRemindFlag: 0,
    signed: new Set(),
    // A newcomer is paid for his first orders when he looks.
    done: new Set(seenDone(grade ? { ...ofAccount, ...ofOrders } : ofAccount, world, person)),
    log: [],
  }
  if (grade) {
    // Writes 33 daily entries, oldest first because `enter` adds at the front. Day 40 gives
    // `signPoints[5]`, which is 6. Using `enter` and not `earn` leaves the growth set above alone.
    for (let days = 40; days > 7; days--) enter(member, '每日签到', signPoints[days % 7]!, Date.now() - days * 24 * 3_600_000)
    enter(member, '兑换景区优惠券', -60, Date.now() - 5 * 24 * 3_600_000)
    // On a Monday, day 0 is today and stays open, so that the member can still sign in.
    if (weekdayToday() > 0) member.signed.add(0)
  }
  members(world).set(person.userId, member)
  return member
}

function enter(member: Member, description: string, changePoints: number, time = Date.now()) {
  member.points += changePoints
  member.log.unshift({ description, changePoints, logCreateTime: dateTime(time) })
}

/** Frozen members do things for nothing. */
function earn(person: Person, member: Member, description: string, points: number) {
  if (person.trouble === 'frozenMember') return
  enter(member, description, points)
  member.growValue += points
  // Takes the last grade whose threshold is met: 999 is still the first grade, 1000 the second. It
  // relies on `grades` rising.
  person.memberInfoVO.currentGrade = grades.filter(({ growValue }) => growValue <= member.growValue).pop()?.gradeName
}

/** 0 for a member who hasn't earned anything yet. */
export function gradeNumber(person: Person): number {
  return grades.findIndex(({ gradeName }) => gradeName === person.memberInfoVO.currentGrade) + 1
}

/** False for a day that is signed already. */
export function signIn(person: Person, member: Member): boolean {
  const today = weekdayToday()
  if (member.signed.has(today)) return false
  member.signed.add(today)
  earn(person, member, '每日签到', signPoints[today]!)
  return true
}

/** Each task counts once. */
export function complete(person: Person, member: Member, id: string): boolean {
  const task = tasks.find((one) => one.id === id)
  // An unknown id gives false as well, and nothing is recorded.
  if (!task || member.done.has(id)) return false
  member.done.add(id)
  earn(person, member, task.taskName, task.pointValue)
  return true
}

type Sight = Readonly<Record<string, (world: World, person: Person) => boolean>>
/**
 * `buy_goods` counts orders in the tabs above this one; a reviewed order counts whatever its tab.
 */
const unpaidTab = 1

/** What the platform sees for itself of an account. */
const ofAccount: Sight = {
  realName_auth: (_, { identityAuthVO }) => Boolean(identityAuthVO.serialNo),
  mobile_binding: (_, { mobile }) => Boolean(mobile),
}
/** The same of somebody's orders. */
const ofOrders: Sight = {
  buy_goods: (world, person) => ordersBy(world, person).some((order) => order.isReviewed || Number(tabOf(order)) > unpaidTab),
  order_comment: (world, person) => ordersBy(world, person).some(({ isReviewed }) => isReviewed),
}

const seenDone = (sight: Sight, world: World, person: Person) =>
  tasks.flatMap(({ id, sceneCode }) => (sight[sceneCode]?.(world, person) ? id : []))

/**
 * Can run on every call, because `complete` passes over tasks that are in `done`.
 */
export function creditSeenTasks(world: World, person: Person): void {
  const member = memberOf(world, person)
  for (const id of seenDone({ ...ofAccount, ...ofOrders }, world, person)) complete(person, member, id)
}
