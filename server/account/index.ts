/*
 * Answers the sign-in requests of the account service, with people and tokens kept apart by world.
 * A visit to `/index` gives an `rst` token, which both ways of signing in demand back. Either then
 * ends in `ticketFor`, which hands out a ticket unless the account is locked. Session tokens are
 * another kind, and are checked by a route of their own.
 */
import { requireApp } from '../applications'
import { countInvitation } from '../invitations'
import { fail, ok, Refusal } from '../lib/answers'
import { encryptedRequest } from '../lib/encrypted'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { issueToken, readToken } from '../lib/tokens'
import { findPerson, personByMobile, type Person } from '../people'
import { checkCode } from '../sms'
import { recovery } from './recovery'

/** Proves who somebody is: sign-in by code or password, token checks, password recovery. */
export const account = service()

account.route('/', recovery)

account.post('/index', (call) => {
  requireApp(call.req.query('viz'))
  return ok(call, { rst: issueToken(call.var.world, 'signIn') })
})

account.post('/m/loginByEncrypt', encryptedRequest, needs('mobile', 'validCode'), async (call) => {
  const { rst, mobile = '', validCode, inviteCode } = await bodyOf<Record<'rst' | 'mobile' | 'validCode' | 'inviteCode', string>>(call)
  requireSignIn(call, rst)
  checkCode(validCode)
  // Must be asked before `personByMobile`, which answers with a person even for a number that was
  // unknown. Asked after it, a newcomer could pass for a known person and his invitation would not
  // count.
  const isNew = !findPerson(call.var.world, mobile)
  const person = personByMobile(call.var.world, mobile)
  if (isNew) countInvitation(call.var.world, inviteCode, person)
  return ticketFor(call, person)
})

account.post('/loginByEncrypt', encryptedRequest, needs('username', 'password', 'appKey'), async (call) => {
  const { rst, username = '', password = '' } = await bodyOf<{ rst: string; username: string; password: string }>(call)
  requireSignIn(call, rst)
  const person = findPerson(call.var.world, username)
  // The password arrives as base64url and is compared decoded. An unknown user name gives
  // undefined here, which equals no string, so it gets the same answer as a wrong password.
  const isRight = person?.password === Buffer.from(password, 'base64url').toString()
  return person && isRight ? ticketFor(call, person) : fail(call, '用户名或密码错误')
})

account.get('/checkUserInfoByToken', needs('OSAuth', 'appKey'), (call) => {
  requireApp(call.req.query('appKey'))
  const claims = readToken(call.var.world, 'session', call.req.query('OSAuth'))
  return claims ? ok(call, { userId: claims.userId }) : fail(call, '登录已过期', 401)
})

function requireSignIn(call: Call, rst: string | undefined): void {
  if (!readToken(call.var.world, 'signIn', rst)) throw new Refusal('页面已失效，请返回后重试')
}

function ticketFor(call: Call, { userId, trouble }: Person) {
  // Checked after the code or password has proved right, so a wrong password on a locked account
  // still gets the ordinary answer.
  if (trouble === 'locked') return fail(call, '您的账号因多次输错密码已被锁定，请24小时后再试')
  return ok(call, { ticket: issueToken(call.var.world, 'ticket', userId) })
}
