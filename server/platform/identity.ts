/*
 * Keeps the proved identity of the signed-in person and answers from it. Both proofs run through
 * one function, which checks the form, counts the attempt, looks for refusals and only then writes
 * to the person. The member card rests on the proved number, so changing or removing that number
 * clears the card as well.
 */
import { fail, nothing, ok, Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { perWorld } from '../lib/world'
import { holderOf, type Person } from '../people'

/** The identity that the user has proved, and what it entitles him to. */
export const identity = service()

identity.get('/identity/auth/get', signedIn, (call) => {
  const { identityAuthVO } = call.var.person
  return identityAuthVO.serialNo ? ok(call, identityAuthVO) : nothing(call)
})

/** The stricter proof alone. */
identity.get('/identity/auth/getMobileAuth', signedIn, (call) => {
  const { identityAuthVO } = call.var.person
  // Only the proof by phone stores a mobile, so its presence tells the two kinds apart.
  return identityAuthVO.mobile ? ok(call, identityAuthVO) : nothing(call)
})

interface Proof {
  name?: string
  serialNo?: string
  mobile?: string
  coverTwoElement?: boolean
}

const attemptsADay = 5
const attempts = perWorld(() => new Map<string, number>())

/** Each that is looked at counts, also one that is refused. */
function countAttempt({ world, person }: Call['var']) {
  // The day is part of the key, so each person starts again from zero on the next day.
  const key = `${person.userId} ${dayFromToday()}`
  const made = (attempts(world).get(key) ?? 0) + 1
  // Five attempts pass; the sixth makes 6 and throws before anything is stored.
  if (made > attemptsADay || person.trouble === 'tooManyProofs') throw new Refusal('今日提交次数已用完', 5100)
  attempts(world).set(key, made)
}

/** Names that nothing fits; README.md lists them. */
const refusedNames: Partial<Record<string, [code: number, message: string]>> = {
  故障: [6000, '公安核验系统维护中，请于22:00后再试'],
  不符: [5101, '姓名与证件号不一致'],
}

async function prove(call: Call, isMobileProof: boolean) {
  const { person, world } = call.var
  const { name = '', serialNo = '', mobile, coverTwoElement } = await bodyOf<Proof>(call)
  // Expects 17 digits and then a digit or a capital X. Malformed input returns here and costs no
  // attempt.
  if (!name || !/^\d{17}[\dX]$/.test(serialNo) || (isMobileProof && !mobile)) return fail(call, '参数错误', 5101)
  const known = person.identityAuthVO
  // Whoever has only the plain proof must agree to replace it. This question comes before the
  // count, so asking is free.
  if (isMobileProof && known.serialNo && !known.mobile && !coverTwoElement) return fail(call, '已有二要素认证信息', 2070)
  countAttempt(call.var)
  const [code, message] = refusedNames[name] ?? []
  if (code) return fail(call, message!, code)
  // The page for those whom another way refused sends no number.
  if (name === '换法' && mobile) return fail(call, '请切换认证方式', 5103)
  const holder = holderOf(world, serialNo)
  // The same person may prove his own number again; only another holder blocks it.
  if (holder && holder !== person) return fail(call, '身份信息已被其他账户认证', 5102)
  // The card belongs to the old number. This must compare before the new identity is stored below.
  if (known.serialNo !== serialNo) person.varneloMemberVO = {}
  person.realName = name
  // The object is replaced whole, so a plain proof made after one by phone leaves no mobile.
  person.identityAuthVO = { type: 1, name, serialNo, authDate: Date.now(), ...(isMobileProof && { mobile }) }
  return ok(call)
}

identity.post('/identity/auth', signedIn, (call) => prove(call, false))
identity.post('/identity/authUserMobile', signedIn, (call) => prove(call, true))

identity.post('/identity/auth/remove', signedIn, needs('level'), (call) => {
  forget(call.var.person)
  return ok(call)
})

function forget(person: Person) {
  // Empty objects, not undefined, because the handlers read fields from them without a check.
  person.identityAuthVO = {}
  person.varneloMemberVO = {}
  person.realName = ''
}

/** The province knows the cards of its own people. */
identity.post('/member/bindingCard', signedIn, needs('cardType'), (call) => {
  const { identityAuthVO, varneloMemberVO } = call.var.person
  if (!identityAuthVO.serialNo?.startsWith('52')) return fail(call, '未查询到社保卡')
  varneloMemberVO.socialSecurityMember = true
  return ok(call)
})

identity.post('/member/unbindingCard', signedIn, needs('cardType'), (call) => {
  call.var.person.varneloMemberVO = {}
  return ok(call)
})
