import { dateTime } from './lib/dates'
import { perWorld, type World } from './lib/world'
import { samplePeople } from './people.data'

/** What goes wrong for an account that is kept for it. */
export type Trouble = 'locked' | 'tooManyCodes' | 'openOrders' | 'tooManyProofs' | 'frozenMember'

export interface Person {
  userId: string
  mobile: string
  nickName: string
  avatar: string
  identifier: string
  /** 0 unknown, 1 man, 2 woman. */
  sex: number
  birthday: string
  realName: string
  createTime: string
  memberInfoVO: { currentGrade?: string }
  /** The mobile number belongs to a proof of all three facts. */
  identityAuthVO: { type?: number; serialNo?: string; name?: string; mobile?: string; authDate?: number }
  varneloMemberVO: { socialSecurityMember?: boolean }
  password: string
  isDriver?: boolean
  /** No number is bound yet; he signs in with his user name. */
  isUnbound?: boolean
  trouble?: Trouble
}

export const samplePassword = 'Varnelo2025'

const people = perWorld(() => new Map<string, Person>(samplePeople.map(samplePerson)))

const samplePerson = (sample: (typeof samplePeople)[number]): [string, Person] => [
  idOf(sample.mobile),
  { ...blank(sample.mobile), ...structuredClone(sample), mobile: sample.isUnbound ? '' : sample.mobile },
]

/** The id holds the number that the account was opened with, so a session finds its person again after a restart. */
const idOf = (mobile: string) => `20${mobile}`

const blank = (mobile: string): Person => ({
  userId: idOf(mobile),
  mobile,
  nickName: `旅客${mobile.slice(-4)}`,
  avatar: '/quillor-travel/miniprogram/common/components/default-avatar.png',
  identifier: `user_${mobile.slice(-6)}`,
  sex: 0,
  birthday: '',
  realName: '',
  createTime: dateTime(),
  memberInfoVO: {},
  identityAuthVO: {},
  varneloMemberVO: {},
  password: samplePassword,
})

export function personById(world: World, userId: string): Person {
  const known = people(world)
  const person = known.get(userId) ?? { ...blank(userId.slice(2, 13)), userId }
  known.set(userId, person)
  return person
}

/** A number without an account gets one, also when its last holder took his account to another number. */
export function personByMobile(world: World, mobile: string): Person {
  const known = findPerson(world, mobile)
  if (known) return known
  let userId = idOf(mobile)
  while (people(world).has(userId)) userId += '0'
  return personById(world, userId)
}

/** By mobile number or user name. */
export const findPerson = (world: World, name: string): Person | undefined =>
  [...people(world).values()].find(({ mobile, identifier }) => name === mobile || name === identifier)

/** The user who is verified with this identity number. */
export const holderOf = (world: World, serialNo: string): Person | undefined =>
  [...people(world).values()].find(({ identityAuthVO }) => identityAuthVO.serialNo === serialNo)

export const removePerson = (world: World, { userId }: Person) => people(world).delete(userId)
