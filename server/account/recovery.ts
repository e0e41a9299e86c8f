/*
 * Lets somebody who forgot his password choose a new one, in steps tied together by one `rst`
 * token. The token is issued first, then `proveRecovery` files the person under it once the
 * captcha and user name hold. The later routes find him through `recoveryOf` and refuse when that
 * step was left out.
 */
import { requireApp } from '../applications'
import { fail, ok, Refusal } from '../lib/answers'
import { formOf, needs, service, type Call } from '../lib/service'
import { issueToken, readToken } from '../lib/tokens'
import { perWorld } from '../lib/world'
import type { Person } from '../people'
import { checkCode } from '../sms'

/** Drawn in every captcha image; capitals don't matter. */
const captcha = 'gz25'

/**
 * What a new recovery starts with in `codesLeft`, reported to the client as `remainder`.
 */
const freeCodes = 5

/** Password recoveries under way: the person whom the user name and the captcha proved, by `rst`. */
const proven = perWorld(() => new Map<string, { person: Person; codesLeft: number }>())

export const recovery = service()

recovery.get('/user/forgetpwd/index', needs('viz', 'endpoint'), (call) => {
  requireApp(call.req.query('viz'))
  return ok(call, { rst: issueToken(call.var.world, 'signIn') })
})

recovery.get('/getCode', needs('rst'), (call) =>
  call.body(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="60" viewBox="0 0 160 60"><rect width="160" height="60" fill="#eef4ee"/><path d="M4 44Q50 4 90 36T156 16" fill="none" stroke="#8fb8a0" stroke-width="2"/><text x="80" y="42" font-family="monospace" font-size="36" font-weight="700" letter-spacing="6" text-anchor="middle" fill="#2f6b4f" transform="rotate(-4 80 30)">${captcha}</text></svg>`,
    200,
    { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'no-store' },
  ),
)

recovery.get('/user/forgetpwd/checkmobile', needs('rst'), (call) => {
  const { person, codesLeft } = recoveryOf(call, call.req.query('rst'))
  // Hides the middle four digits: 13800000011 becomes 138****0011.
  return ok(call, { mobile: person.mobile.replace(/(\d{3})\d{4}/, '$1****'), remainder: codesLeft })
})

recovery.post('/user/forgetpwd/resetpwd', needs('rst', 'captcha', 'password'), async (call) => {
  const { rst, captcha: code, password = '' } = await formOf<'rst' | 'captcha' | 'password'>(call)
  const { person } = recoveryOf(call, rst)
  // The field is called `captcha`, but here it carries the code that the SMS module checks, not
  // the text of the picture.
  checkCode(code)
  const chosen = Buffer.from(password, 'base64url').toString()
  if (chosen.length < 6) return fail(call, '新密码格式错误')
  // Changes the stored person himself, so the next sign-in by password compares with the new one.
  // The length is checked on the decoded text, as the encoded form is longer.
  person.password = chosen
  return call.json({ code: 200, msg: '密码重置成功', data: null })
})

/**
 * The checks go from token to captcha to person, so whether a user name exists is told only after
 * the captcha was right. Proving again with the same `rst` replaces the entry and sets `codesLeft`
 * back to 5.
 */
export function proveRecovery(call: Call, rst: string, person: Person | undefined, text: string): void {
  if (!readToken(call.var.world, 'signIn', rst)) throw new Refusal('页面已失效，请返回后重试')
  // Only the input is lowercased, so the constant itself must stay in lower case.
  if (text.toLowerCase() !== captcha) throw new Refusal('图形验证码错误')
  if (!person) throw new Refusal('用户名不存在')
  proven(call.var.world).set(rst, { person, codesLeft: freeCodes })
}

/**
 * Answers the stored entry itself and not a copy, so a change to it lasts for later requests in
 * the same world.
 */
export function recoveryOf(call: Call, rst = '') {
  const found = proven(call.var.world).get(rst)
  if (!found) throw new Refusal('请先验证用户名')
  return found
}
