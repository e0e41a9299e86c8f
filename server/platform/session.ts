/*
 * These calls get a user into the app, renew and end the session, and send the SMS codes needed
 * before sign-in. Several of them end in a ticket, a short-lived proof handed to the client, and
 * GET `/ticket` turns a ticket without an application into a session. Password recovery is a
 * separate path: `/userSetting/forgetpwd/cname` proves who asks under an `rst`, and
 * `/mobile/sendCode` finds the same recovery again by that `rst`.
 */
import { applications } from '../applications'
import { fail, ok, Refusal } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, needsInQuery, service } from '../lib/service'
import { signedIn, startSession } from '../lib/session'
import { issueToken, readToken, revokeToken } from '../lib/tokens'
import { findPerson, personByMobile } from '../people'
import { proveRecovery, recoveryOf } from '../account/recovery'
import { checkCode, sendCode } from '../sms'

export const session = service()

// The ticket is revoked before the session starts, so that one ticket stands for one sign-in.
session.get('/ticket', (call) => {
  const { world } = call.var
  const claims = readToken(world, 'ticket', call.req.query('ticket'))
  // A ticket issued for an application, by `/sso/platIndex` or `/open/getAuthTicket`, opens no
  // session here. It is refused before the revoking, so it stays usable where it belongs.
  if (!claims || claims.application) return fail(call, '登录凭证已失效，请重新登录')
  revokeToken(world, claims)
  startSession(call, claims.userId)
  return ok(call)
})

// The refresh token is spent and only a ticket comes back; the client must still call GET
// `/ticket` to have a session again.
session.post('/sso/refresh', needsInQuery('endpoint'), (call) => {
  const { world } = call.var
  const claims = readToken(world, 'refresh', call.req.header('refresh_token'))
  if (!claims) return fail(call, '登录已过期，请重新登录')
  revokeToken(world, claims)
  return ok(call, { ticket: issueToken(world, 'ticket', claims.userId) })
})

session.get('/sso/platIndex', signedIn, needs('appKey', 'endpoint'), (call) => {
  const appKey = call.req.query('appKey') ?? ''
  // The endpoint must equal the one listed under the key, character for character. An unlisted key
  // yields undefined, which no given endpoint equals.
  if (!appKey || applications[appKey] !== call.req.query('endpoint')) return fail(call, '应用未开通单点登录')
  return ok(call, { ticket: issueToken(call.var.world, 'ticket', call.var.person.userId, appKey) })
})

// Here the ticket itself is the data, not an object with a `ticket` field as in the other calls.
session.get('/open/getAuthTicket', signedIn, (call) =>
  ok(call, issueToken(call.var.world, 'ticket', call.var.person.userId, 'partner')),
)

session.get('/loginout', signedIn, (call) => {
  const claims = readToken(call.var.world, 'session', call.req.header('Authorization'))
  // A token that can't be read any more is no error: the user is out either way.
  if (claims) revokeToken(call.var.world, claims)
  return ok(call)
})

session.get('/oauth/removeAuthInfoByUserIdAndAppKey', signedIn, (call) => ok(call))
session.get('/userAuthorization/agree', signedIn, needs('type'), (call) => ok(call))

session.post('/mobile/rcode', encrypted, needs('mobile'), async (call) => {
  const { mobile = '' } = await bodyOf<{ mobile: string }>(call)
  sendCode(call.var.world, mobile)
  return ok(call)
})

/** A nonce that an outside caller hands over with a number reads "bind-" and that number here. */
const mobileOfNonce = (nonce = '') => {
  // "bind-13800000001" passes and gives "13800000001". A missing nonce becomes an empty text and
  // is refused, and throwing lets both callers use the result without a test.
  if (!/^bind-1[3-9]\d{9}$/.test(nonce)) throw new Refusal('绑定请求已失效')
  return nonce.slice('bind-'.length)
}

session.post('/sso/getMobileCode', needs('nonce'), async (call) => {
  const { nonce } = await bodyOf<{ nonce: string }>(call)
  sendCode(call.var.world, mobileOfNonce(nonce))
  return ok(call)
})

session.post('/sso/mobileAuth', needs('nonce', 'mobileCode'), async (call) => {
  const { nonce, mobileCode } = await bodyOf<{ nonce: string; mobileCode: string }>(call)
  checkCode(mobileCode)
  const { userId } = personByMobile(call.var.world, mobileOfNonce(nonce))
  return ok(call, { ticket: issueToken(call.var.world, 'ticket', userId) })
})

session.post('/userSetting/forgetpwd/cname', encrypted, needs('username', 'captcha', 'rst'), async (call) => {
  const { username = '', captcha = '', rst = '' } = await bodyOf<{ username: string; captcha: string; rst: string }>(call)
  proveRecovery(call, rst, findPerson(call.var.world, username), captcha)
  return ok(call)
})

session.get('/mobile/sendCode', needs('rst'), (call) => {
  const recovery = recoveryOf(call, call.req.query('rst'))
  // The count lives on the recovery record itself. With 1 left the code is sent and the count
  // drops to 0, so the next call is refused. It is lowered after the sending, so a send that
  // throws costs nothing.
  if (!recovery.codesLeft) return fail(call, '今日获取次数已用完')
  sendCode(call.var.world, recovery.person.mobile)
  recovery.codesLeft -= 1
  return call.json({ code: 200, msg: '验证码已发送', data: null })
})
