// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { localKeys } from '../../../build/local-keys'
import { createServices } from '~server/app'
import { issueToken } from '~server/lib/tokens'
import type { PhoneHttp } from '@/platform/device/phone-http'
import { feedback } from '@/platform/feedback'
import { getCurrentPages, startPages } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { routes } from '@/core/config/routes'
import { checkToken, exchangeTicket, refreshSession } from '@/core/service/auth/auth'
import { guardSession } from '@/core/service/auth/session'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { getStorage, setStorage, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { listContacts } from './contacts'
import { locateFoodSite } from './food'
import { enterMemberPlatform } from './member'
import { request, type CodeEnvelope } from './request'

const keys = localKeys()
const main = apiPrefixes.httpServer
const userInfo = `${main}/userSetting/getUserInfo`
/**
 * Signed with the same keys that `createServices` gets below, so the services of each test accept
 * the ticket.
 */
const ticketOf = (mobile: string) => issueToken({ keys }, 'ticket', `20${mobile}`)

let services: ReturnType<typeof createServices>
let calls: string[]
let stack: ReturnType<typeof startPages>
const json = { 'Content-Type': 'application/json' }
/**
 * Goes straight to the services and not through the stubbed `fetch`, so setting a fault adds
 * nothing to `calls`.
 */
const spoil = (fault: object) => services.request('/-/control/faults', { method: 'POST', headers: json, body: JSON.stringify(fault) })

// Each test gets services, pages and stores of its own, so neither a fault nor a session is
// carried into the next one.
beforeEach(() => {
  localStorage.clear()
  feedback.notice = undefined
  services = createServices(keys)
  calls = []
  vi.spyOn(console, 'warn').mockReturnValue()
  // Keeps just the last part of the path: a request for `/userSetting/getUserInfo` is noted as
  // `getUserInfo`, the form in which tests count calls.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => {
    calls.push(new URL(url).pathname.split('/').pop() ?? '')
    const answer = services.fetch(new Request(url, init))
    // The race makes an abort reject at once, even while the services are still holding their
    // answer back; the timeout test rests on this.
    const aborted = new Promise((_, reject) => init.signal?.addEventListener('abort', () => reject(new Error('aborted'))))
    return Promise.race([answer, aborted])
  })
  setActivePinia(createPinia())
  stack = startPages({ routes })
  guardSession()
})

test('a ticket becomes a session, whose user changes his record by an encrypted call', async () => {
  expect(await exchangeTicket(ticketOf('13800000002'))).toBe(true)
  const sealed = { encrypt: true, decrypt: true }
  expect(await request(`${main}/userSetting/editUserInfo`, 'POST', { userName: '山里人_1' }, sealed)).toMatchObject({ code: 200 })
  expect(await request(userInfo)).toMatchObject({ code: 200, data: { identifier: '山里人_1' } })
})

// Both rows end in code 500, so only the message shows which kind of failure came.
test.each([
  ['refuse', { code: 500 }, '当前访问人数较多，请稍后再试'],
  ['fail', { code: 500 }, '系统繁忙，请稍后再试'],
])('an answer of the kind "%s" resolves', async (kind, answer, message) => {
  await spoil({ path: '/getUserInfo', kind })
  expect(await request(userInfo)).toMatchObject(answer)
  expect(feedback.notice?.title).toBe(message)
})

// Without a `toast` option the message is shown, since only `false` silences it. The record
// resolves with its `msg` either way.
test.each([
  [undefined, '活动不存在或已结束'],
  [false, undefined],
])('a refusal that comes encrypted is told like any other: with toast %s the user reads %s', async (toast, message) => {
  await exchangeTicket(ticketOf('13800000001'))
  const claim = request(`${main}/market/coupon/receiveCoupon`, 'POST', { activityId: 'none' }, { encrypt: true, decrypt: true, toast })
  expect(await claim).toMatchObject({ code: 500, msg: '活动不存在或已结束' })
  expect(feedback.notice?.title).toBe(message)
})

// `request` rejects here without a notice; the text appears only once the caller hands the failure
// to `tellMissingAnswer`.
test.each(['text', 'broken', 'lost'])('what comes in place of a record, as of the kind "%s", is a missing answer and is told as one', async (kind) => {
  await spoil({ kind })
  const failure: unknown = await request(userInfo).catch((error: unknown) => error)
  expect(feedback.notice).toBeUndefined()
  tellMissingAnswer(failure)
  expect(feedback.notice?.title).toBe('服务暂时没有响应，请检查网络后重试')
})

test('nobody is told that a region has no food station: he has not asked for one', async () => {
  expect(await locateFoodSite('522300')).toEqual({ id: '' })
  expect(feedback.notice).toBeUndefined()
})

// The fault names no path, so it reaches the user's record as well as the list of contacts.
test('null fields are absent, in plain and in encrypted answers', async () => {
  await exchangeTicket(ticketOf('13800000001'))
  await spoil({ kind: 'nulls', fields: ['nickName', 'phone'] })
  const { data: user } = await request<CodeEnvelope<object>>(userInfo)
  expect(user).toHaveProperty('userId')
  expect(user).not.toHaveProperty('nickName')
  const [traveller] = await listContacts()
  expect(traveller).toHaveProperty('name')
  expect(traveller).not.toHaveProperty('phone')
})

test('no answer in time rejects, and takes the loading mask along', async () => {
  await spoil({ path: '/getUserInfo', kind: 'slow', delay: 200 })
  // Not awaited yet: the mask goes up before the first `await` inside `request`, so it can be
  // checked right away. The 20 ms limit passes long before the 200 ms answer.
  const late = request(userInfo, 'GET', undefined, { timeout: 20, loading: true })
  expect(feedback.notice?.kind).toBe('loading')
  await expect(late).rejects.toMatchObject({ errMsg: 'request:fail timeout' })
  expect(feedback.notice).toBeUndefined()
})

test('calls refused together end the session once; a user who signs in meanwhile stays signed in', async () => {
  setStorage(StorageKey.token, 'dead')
  await spoil({ path: '/loginout', kind: 'slow', delay: 60 })
  // The delays set the order: logging out takes 60 ms and the ticket 150 ms, so the new sign-in
  // arrives after the old session has been cleared.
  await spoil({ path: '/ticket', kind: 'slow', delay: 150 })
  await Promise.all([request(userInfo), request(userInfo), request(userInfo)])
  expect(getCurrentPages().filter(({ path }) => path.includes('/sign-in/'))).toHaveLength(1)

  const signedIn = exchangeTicket(ticketOf('13800000002'))
  await useUserStore().loggout()
  // The ticket is still on its way at this point, so no token may be stored yet.
  expect(getStorage(StorageKey.token)).toBeUndefined()
  expect(await signedIn).toBe(true)
  expect(await request(userInfo)).toMatchObject({ code: 200 })
  expect(calls.filter((path) => path === 'loginout')).toHaveLength(1)
})

test('a gateway that refuses a token has the account service asked, once, which decides', async () => {
  await exchangeTicket(ticketOf('13800000002'))
  await spoil({ path: '/getUserInfo', kind: 'barred' })
  // Settled rather than awaited with `all`, because a refused call may reject and the counts below
  // matter whatever each call came to.
  const askThrice = () => Promise.allSettled([request(userInfo), request(userInfo), request(userInfo)])
  const checks = () => calls.filter((path) => path === 'checkUserInfoByToken')
  // Six refused calls in two rounds share one check, and the token stays because the account
  // service still knows it.
  await askThrice()
  await askThrice()
  expect(checks()).toHaveLength(1)
  expect(getStorage(StorageKey.token)).toBeTruthy()

  // A different token calls for a check of its own, which brings the total to two; this time the
  // answer ends the session.
  setStorage(StorageKey.token, 'dead')
  await askThrice()
  // `handleResponse` doesn't wait for the check it starts, so the token may outlast the calls for
  // a moment.
  await vi.waitFor(() => expect(getStorage(StorageKey.token)).toBeUndefined())
  expect(checks()).toHaveLength(2)
  expect(getCurrentPages().filter(({ path }) => path.includes('/sign-in/'))).toHaveLength(1)
})

test.each([
  [200, true],
  [401, false],
  [204, false],
  [4004, false],
  [500, 'nobody knows'],
  [503, 'nobody knows'],
  [undefined, 'nobody knows'],
])('the account service answers with the code %s: %s', async (code, known) => {
  // The HTTP status is 200 in every row; only the code in the body differs. An undefined code
  // drops out of the JSON, leaving an empty record.
  vi.stubGlobal('fetch', () => Promise.resolve(Response.json({ code })))
  expect(await checkToken().catch(() => 'nobody knows')).toBe(known)
})

test('that a session has ended is told where one signs in again, however long that page takes to come', async () => {
  setStorage(StorageKey.token, 'dead')
  await request(userInfo)
  // The message waits for the sign-in page to be ready, so the request resolves before anything is
  // shown.
  expect(feedback.notice).toBeUndefined()
  stack.top.value?.becomeReady(true)
  await vi.waitFor(() => expect(feedback.notice?.title).toBe('登录已过期，请重新登录'))
})

test('a user who has signed out is told nothing of what he had asked for before', async () => {
  await exchangeTicket(ticketOf('13800000002'))
  await spoil({ path: '/getUserInfo', kind: 'expire', delay: 60 })
  const late = request(userInfo)
  // Signing out before the 60 ms are over leaves no current session: the late 401 then resolves
  // silently. Had somebody else signed in, it would reject.
  useUserStore().clearLoginInfo()
  expect(await late).toMatchObject({ code: 401 })
  expect(await enterMemberPlatform()).toBe(false)
  expect(feedback.notice).toBeUndefined()
})

test('what a former user asked for brings the next one neither his tokens nor his data', async () => {
  await exchangeTicket(ticketOf('13800000001'))
  await spoil({ path: '/ticket', kind: 'slow', delay: 100, times: 2 })
  await spoil({ path: '/getUserInfo', kind: 'slow', delay: 100, times: 1 })
  const late = Promise.allSettled([refreshSession(), enterMemberPlatform(), request(userInfo)])
  // The first sign-in counts as one ticket call, the renewal and the member platform as two more.
  // Waiting for all three uses up both slow tickets, so the next sign-in isn't delayed.
  await vi.waitFor(() => expect(calls.filter((path) => path === 'ticket')).toHaveLength(3))

  useUserStore().clearLoginInfo()
  await exchangeTicket(ticketOf('13800000002'))
  expect((await late).map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected'])
  expect(getStorage(StorageKey.memberToken)).toBeUndefined()
  expect(await request(userInfo)).toMatchObject({ data: { mobile: 13800000002 } })
})

test('signs in over the phone’s own client, which reads every header of a service elsewhere', async () => {
  const sendRequest: PhoneHttp['sendRequest'] = async ({ url, ...init }) => {
    const answer = await services.request(url, init)
    return { statusCode: answer.status, headers: Object.fromEntries(answer.headers), body: await answer.text() }
  }
  // Gives neither a token nor a user, so the sign-in below can only succeed through `sendRequest`.
  vi.stubGlobal('fetch', () => Promise.resolve(Response.json({ code: 200 })))
  vi.stubGlobal('varneloPhone', { sendRequest })
  await exchangeTicket(ticketOf('13800000002'))
  expect(await request(userInfo)).toMatchObject({ code: 200, data: { mobile: 13800000002 } })
  // `beforeEach` replaces `fetch` but not `varneloPhone`, which would otherwise stay in place for
  // later tests.
  vi.unstubAllGlobals()
})
