import { dateTime, dayFromToday, weekdayOf } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { grades, signPoints, tasks } from './programme.data'

interface Entry {
  description: string
  logCreateTime: string
  changePoints: number
}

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

export const weekdayToday = () => '一二三四五六日'.indexOf(weekdayOf(dayFromToday()).slice(1))

export function memberOf(world: World, person: Person): Member {
  const known = members(world).get(person.userId)
  if (known) return known
  const grade = grades.find(({ gradeName }) => gradeName === person.memberInfoVO.currentGrade)
  const member: Member = {
    points: 0,
    // One more sign-in, and a plain member has reached the next grade.
    growValue: grade === grades[0] ? 999 : (grade?.growValue ?? 0) + (grade ? 260 : 0),
    signRemindFlag: 0,
    signed: new Set(),
    done: new Set(tasks.filter(({ sceneCode }) => isSeenDone(person, sceneCode)).map(({ id }) => id)),
    log: [],
  }
  if (grade) {
    for (let days = 40; days > 7; days--) enter(member, '每日签到', signPoints[days % 7]!, Date.now() - days * 24 * 3_600_000)
    enter(member, '兑换景区优惠券', -60, Date.now() - 5 * 24 * 3_600_000)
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
  person.memberInfoVO.currentGrade = grades.filter(({ growValue }) => growValue <= member.growValue).pop()?.gradeName
}

/** Who hasn't earned anything yet has no grade. */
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
  if (!task || member.done.has(id)) return false
  member.done.add(id)
  earn(person, member, task.taskName, task.pointValue)
  return true
}

/** The platform sees for itself who is verified and who has a number. */
const isSeenDone = ({ mobile, identityAuthVO }: Person, scene: string) =>
  (scene === 'realName_auth' && Boolean(identityAuthVO.serialNo)) || (scene === 'mobile_binding' && Boolean(mobile))

export function creditSeenTasks(person: Person, member: Member): void {
  for (const { id, sceneCode } of tasks) if (isSeenDone(person, sceneCode)) complete(person, member, id)
}
