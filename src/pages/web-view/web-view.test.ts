// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { parsePageUrl } from '@/platform/pages/query'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { LocationKey, setStorage, StorageDomain, StorageKey } from '@/core/storage'
import { augmentWebViewUrl, siteAddress, webViewSharePath } from './address'
import { readSiteRequest } from './messages'

const { bazmoqu, foodDomain, foodObsUrl, httpServer, shoppingDomain } = apiPrefixes

// Storage is emptied before the token is written, since the other order would wipe the token. The
// fresh Pinia keeps a store from an earlier test from carrying its state over.
beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  setStorage(StorageKey.token, 'session-1')
})

const twice = (url: string) => encodeURIComponent(encodeURIComponent(url))
/**
 * The inner address is itself encoded, so one decoding too many would turn `%26` into `&` and
 * split its query. The bare `%` at the end makes `decodeURIComponent` throw on the plain form.
 */
const nested = 'https://a.example/x?back=https%3A%2F%2Fb.example%3Fa%3D1%26b%3D2&off=50%'

test.each([
  [nested, nested],
  [encodeURIComponent(nested), nested],
  [twice(nested), nested],
  [' Https://a.example/x', 'Https://a.example/x'],
  ['javascript:alert(document.cookie)', ''],
  [encodeURIComponent('javascript:alert(1)'), ''],
  ['data:text/html,<script>alert(1)</script>', ''],
  ['//a.example', ''],
  ['https://', ''],
  [undefined, ''],
])('opens %s as %s', (given, address) => expect(siteAddress(given)).toBe(address))

// Where `undefined` is expected, the session must not appear anywhere in the result. The last host
// begins with the text of our own origin, so comparing prefixes would wrongly match it.
test.each([
  ['own service', `${httpServer}/page`, 'token=session-1'],
  ['site with a name of its own for it', `${shoppingDomain}goods`, 'osToken=session-1'],
  ['site that wants none', `${bazmoqu.domain}pages/x`, undefined],
  ['site that has one', `${httpServer}/page?token=other`, undefined],
  ['stranger', 'https://evil.example/', undefined],
  ['stranger who names a site of ours', `https://evil.example/?a=${shoppingDomain}`, undefined],
  ['stranger with a similar host', `${new URL(httpServer).origin}.evil.example/`, undefined],
])('hands the session to a %s: %s', (_, address, expected) => {
  const url = augmentWebViewUrl(address)
  expect(url).toContain('inVarneloApp=true')
  if (expected) expect(url).toContain(expected)
  else expect(url).not.toContain('session-1')
})

test('tells our own sites where the phone is, in place of an older position', () => {
  const address = `${httpServer}/page?location=1,2&b=3&token=other`
  expect(augmentWebViewUrl(address)).toContain('location=1,2')
  setStorage(LocationKey.latitude, 26.6, StorageDomain.location)
  setStorage(LocationKey.longitude, 106.7, StorageDomain.location)
  // With a new Pinia, nothing that a store took up during the first call can hide the position
  // stored since.
  setActivePinia(createPinia())
  // The old `location=1,2` goes from its place and the new one comes last, latitude first, its
  // comma not encoded. The token already there stays `other`.
  expect(augmentWebViewUrl(address)).toBe(`${httpServer}/page?b=3&token=other&inVarneloApp=true&location=26.6,106.7`)
  expect(augmentWebViewUrl('https://a.example/')).toBe('https://a.example/?inVarneloApp=true')
})

test('shares nothing about the user', () => {
  const address = `${shoppingDomain}goods?id=7&osToken=a&token=b&ticket=c&phone=13800000001&userId=u1&openId=d`
  const { path, query } = parsePageUrl(webViewSharePath(address))
  expect([path, siteAddress(query.url)]).toEqual(['/pages/web-view/index', `${shoppingDomain}goods?id=7`])
  // On a site that isn't ours the same parameter name belongs to that site, so it stays.
  expect(siteAddress(parsePageUrl(webViewSharePath('https://blog.example/?userId=author')).query.url)).toContain('userId=author')
})

const suffix = '?x-image-process=image/resize,m_fill,h_400,w_500'

// The trailing slash is cut from the domain because each path brings its own: `/store` must not
// follow a second slash. Only Foods pictures get the suffix, and only relative ones the host.
test.each([
  [BusinessType.Foods, '/store?id=1', '/a.jpg', foodDomain.replace(/\/$/, '') + '/store?id=1', `${foodObsUrl}/a.jpg${suffix}`],
  [BusinessType.Foods, '/store', 'https://i.example/a.jpg', foodDomain.replace(/\/$/, '') + '/store', `https://i.example/a.jpg${suffix}`],
  [BusinessType.Bazmoqu, '/goods', '/a.jpg', bazmoqu.domain.replace(/\/$/, '') + '/goods', '/a.jpg'],
  [undefined, 'https://a.example/', undefined, 'https://a.example/', undefined],
])('reads what a site of business %s shares', (businessType, shareUrl, imageUrl, url, picture) => {
  const record = { title: '茶 & 酒', shareUrl, imageUrl, businessType }
  const request = readSiteRequest(record)
  // A bare record and a list of messages must read alike; the first entry has no `params` and must
  // not end the search.
  expect(request).toEqual(readSiteRequest([{ type: 'share' }, { type: 'shareParam', params: { data: record } }]))
  if (request?.type !== 'shareParam') throw new Error('not read as a share')
  // An unencoded `&` would cut the title short after `茶`.
  expect(parsePageUrl(request.share.shareUrl ?? '').query).toEqual({ url, title: '茶 & 酒' })
  expect(request.share.imageUrl).toBe(picture)
})

// Decoding happens once: `%25202` becomes `%202`, not a space. In the second row, turning the
// object into a string would throw, yet an empty address is expected.
test.each([
  [{ type: 'pay', params: { url: encodeURIComponent('https://pay.example/?a=1%202'), orderId: 7 } }, 'https://pay.example/?a=1%202', '7'],
  [{ type: 'pay', params: { url: { toString: 'x' } } }, '', undefined],
])('reads a request to pay', (message, url, orderId) => {
  expect(readSiteRequest(message)).toEqual({ type: 'pay', url, orderId })
})

// Each value sits in an array of its own because `test.each` spreads a row into arguments; `[[]]`
// thus passes an empty list.
test.each([[undefined], [null], ['hello'], [[]], [{ type: 'close' }], [{ source: 'some-tool' }], [{ type: {} }]])(
  'passes over %j',
  (message) => expect(readSiteRequest(message)).toBeUndefined(),
)
