/*
 * Runs the whole app in memory, without a network port, and checks what crosses service borders:
 * sessions, encryption and signatures, body encodings, tickets, digests and provoked faults. Each
 * test gets freshly created services, while the keys stay the same for the whole run. Most tests
 * sign in through signIn first and then call paths with the Authorization value it returns. send
 * is the plain way to call, and sealed adds the encryption and signature that some calls demand.
 */
import { createHmac } from 'node:crypto'
import { beforeEach, expect, it, vi } from 'vitest'
import { localKeys } from '../build/local-keys'
import { sampleCodes } from '../build/settings'
import { createServices } from './app'
import { decryptPayload, encryptPayload, signatureOf, type EncryptedPayload } from './lib/cipher'

/**
 * Made once, outside beforeEach, so that a token from one set of services can still be read by the
 * next.
 */
const keys = localKeys()
const signInPage = `/account/index?viz=${sampleCodes.APP_KEY}`
let services: ReturnType<typeof createServices>

// New services start with an empty map of worlds, so no test sees the records that another left in
// one. The spy keeps console.info out of the test output.
beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined)
  services = createServices(keys)
})

interface Answer {
  status: number
  headers: Headers
  body: { code?: number; msg?: string; data?: Record<string, string> }
}

/**
 * Puts the "/-" in front of the path and reads the body as text first: an empty answer becomes {},
 * where response.json() would throw.
 */
async function send(path: string, method = 'GET', body?: unknown, headers: Record<string, string> = {}): Promise<Answer> {
  const init = { method, headers: { 'Content-Type': 'application/json', ...headers }, body: body === undefined ? undefined : JSON.stringify(body) }
  const response = await services.fetch(new Request(`http://local/-${path}`, init))
  const text = await response.text()
  return { status: response.status, headers: response.headers, body: text ? JSON.parse(text) : {} }
}

/**
 * The signature covers the plain body, not the encrypted one. The caller's headers come last, so a
 * test can replace sign with a wrong one.
 */
const sealed = (path: string, body: Record<string, unknown>, headers: Record<string, string> = {}) =>
  send(path, 'POST', encryptPayload(JSON.stringify(body), keys.services.publicKey), {
    timestamp: String(Date.now()),
    sign: signatureOf(body),
    ...headers,
  })

/**
 * Three steps, each needing the result of the one before: the sign-in page gives rst, the login
 * turns it into a ticket, and the ticket is traded for the Authorization header.
 */
async function signIn(mobile: string): Promise<string> {
  const { rst } = (await send(signInPage, 'POST')).body.data!
  const login = await sealed('/account/m/loginByEncrypt?nowarn_wx=1', { rst, mobile, validCode: '123456', device: 4 })
  const { ticket } = login.body.data!
  return (await send(`/gateway/api/ticket?ticket=${ticket}`)).headers.get('Authorization')!
}

it('keeps a session from sign-in to sign-out, over a restart', async () => {
  const Authorization = await signIn('13912345678')
  // Stands for the restart: the worlds of the first services are gone, so the session has to hold
  // without them.
  services = createServices(keys)
  const user = await send('/gateway/api/userSetting/getUserInfo', 'GET', undefined, { Authorization })
  expect(user.body.data).toMatchObject({ mobile: 13912345678, nickName: '旅客5678' })
  expect(user.body.data).not.toHaveProperty('password')

  await send('/gateway/api/loginout', 'GET', undefined, { Authorization })
  const late = await send('/gateway/api/userSetting/getUserInfo', 'GET', undefined, { Authorization })
  expect(late.status).toBe(401)
  // The two services refuse differently: above it is the HTTP status that counts, here the code in
  // the body.
  expect((await send(`/account/checkUserInfoByToken?appKey=${sampleCodes.APP_KEY}&OSAuth=${Authorization}`)).body.code).toBe(401)
})

it('opens encrypted requests, refuses forged ones and encrypts its answers', async () => {
  const Authorization = await signIn('13800000002')
  const edit = (headers = {}) =>
    sealed('/gateway/api/userSetting/editUserInfo', { userName: '山里人_1', note: '' }, { Authorization, ...headers })

  // The signature is well formed but made for another userName, so it doesn't fit the body it
  // comes with.
  expect((await edit({ sign: signatureOf({ userName: '别人_1' }) })).body).toMatchObject({ code: 4004, msg: '签名错误' })
  const answer: unknown = (await edit()).body
  // Two key pairs are at work: requests are encrypted with the services' public key, answers are
  // opened with the app's private key.
  expect(JSON.parse(decryptPayload(answer as EncryptedPayload, keys.app.privateKey) ?? '')).toMatchObject({ code: 200, msg: '修改成功' })
  const user = await send('/gateway/api/userSetting/getUserInfo', 'GET', undefined, { Authorization })
  expect(user.body.data).toMatchObject({ identifier: '山里人_1' })
})

it('takes a body in the encoding of its call alone, and with all that it needs', async () => {
  const Authorization = await signIn('13800000002')
  // Goes around send, which would turn the form text into a JSON string.
  const mark = (type: string, body: string) =>
    services.request('/-/gateway/api/user/message/userMessageMarkRead', { method: 'POST', headers: { Authorization, 'Content-Type': type }, body })
  const [form, json] = ['application/x-www-form-urlencoded', 'application/json']
  // The JSON body does contain msgTag, so it is the encoding that is refused. The next call has
  // the right encoding but lacks the field.
  expect((await mark(json, '{"msgTag":"order"}')).status).toBe(400)
  expect(await (await mark(form, 'subMsgTag=like')).json()).toMatchObject({ code: 400, msg: '请求缺少参数：msgTag' })
  expect((await mark(form, 'msgTag=order')).status).toBe(200)
})

it('signs in with the password that a recovery set', async () => {
  const [username, password] = ['yang_xiuying', Buffer.from('Miaoling-2026').toString('base64url')]
  const signInWithPassword = async () => {
    const { rst } = (await send(signInPage, 'POST')).body.data!
    return (await sealed('/account/loginByEncrypt', { rst, username, password, appKey: sampleCodes.APP_KEY })).body.code
  }
  // The failure beforehand shows that the later success comes from the recovery, not from a
  // password the account already had.
  expect(await signInWithPassword()).toBe(500)

  const { rst } = (await send(`/account/user/forgetpwd/index?viz=${sampleCodes.APP_KEY}&endpoint=${sampleCodes.APP_ENDPOINT}`)).body.data!
  await sealed('/gateway/api/userSetting/forgetpwd/cname', { username, captcha: 'GZ25', rst })
  // The form names no user. The rst, sent along with the username one step earlier, is what ties
  // the new password to the account.
  const form = new URLSearchParams({ rst, captcha: '123456', password })
  await services.fetch(new Request('http://local/-/account/user/forgetpwd/resetpwd', { method: 'POST', body: form }))
  expect(await signInWithPassword()).toBe(200)
})

// Keys and values are joined in order of the keys, without separators. Empty text and null drop
// out, while 0 and false stay. In the second row 9 comes before 10 and B before a, and key 10 with
// value 0 reads "100". In the third, values are turned into text the way String does it, so a
// nested object loses its content.
it.each([
  [{ b: '2', a: 1, c: '', d: null }, 'a1b2'],
  [{ a: 'y', B: 'x', 10: 0, 9: false }, '9false100Bxay'],
  [{ p: { x: 1 }, list: [1, 2] }, 'list1,2p[object Object]'],
])('signs %o as %s', async (body, text) => {
  const { createHash } = await import('node:crypto')
  expect(signatureOf(body)).toBe(createHash('md5').update(text).digest('hex'))
})

it('lets the member platform in with a ticket of its own, once', async () => {
  const Authorization = await signIn('13800000001')
  const query = `appKey=${sampleCodes.MEMBER_KEY}&endpoint=${sampleCodes.MEMBER_ENDPOINT}`
  const { ticket } = (await send(`/gateway/api/sso/platIndex?${query}`, 'GET', undefined, { Authorization })).body.data!
  // The wrong door gives no session and doesn't use the ticket up either: the right one still
  // takes it on the next line, and then refuses it the second time.
  expect((await send(`/gateway/api/ticket?ticket=${ticket}`)).headers.has('Authorization')).toBe(false)
  expect((await send(`/member/memweb/sso/ticket?ticket=${ticket}`)).headers.has('Authorization')).toBe(true)
  expect((await send(`/member/memweb/sso/ticket?ticket=${ticket}`)).body.code).toBe(500)
})

it('takes only batches with the right digest', async () => {
  const projectId = sampleCodes.COLLECTOR_TOKEN
  const data = [{ trackId: '1', triggerTime: '2025-03-03 09:05:07', event: 'click' }]
  // The digest covers the shared fields and then those of the record, in this fixed order. The
  // event name isn't part of it.
  const text = `projectId=${projectId}&anonymousId=a&trackId=1&triggerTime=2025-03-03 09:05:07`
  const dataAbstract = createHmac('sha256', sampleCodes.COLLECTOR_KEY).update(text).digest('hex')
  const upload = (digest: string) =>
    send('/collector/client/api/event', 'POST', { projectId, anonymousId: 'a', data, dataAbstract: digest }, { appKey: projectId, projectId })

  expect((await upload('0'.repeat(64))).body.code).toBe(403)
  expect((await upload(dataAbstract)).body).toEqual({})
  // The data appears once, so the refused batch left nothing behind.
  expect((await send('/collector/received')).body.data).toEqual({ events: data, pageViews: [] })
})

it('spoils the calls that a test asks it to, in the world of that test alone', async () => {
  await send('/control/faults', 'POST', { path: '/account/index', kind: 'expire', times: 1 }, { cookie: 'world=a' })
  const status = async (cookie: string) => (await send(signInPage, 'POST', undefined, { cookie })).status
  // The array is filled from left to right. World b is untouched although the fault is already
  // waiting, and world a fails once and then recovers, as times is 1.
  expect([await status('world=b'), await status('world=a'), await status('world=a')]).toEqual([200, 401, 200])
})
