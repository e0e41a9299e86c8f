// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { parsePageUrl } from '@/platform/pages/query'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { setStorage, StorageKey } from '@/core/storage'
import { base64UrlDecode } from '@/core/utils/base64-url'
import { newPhoneUrl, paySuccessUrl } from './app-pages'
import { businessLineOfUrl } from './business-lines'
import { realNameIdCardUrl } from './identity-pages'
import { resolveLegacyPath } from './legacy-paths'
import { decorateH5Url } from './partner-sites'

// The link builders read the user from storage and the location and QR code from Pinia stores
// outside any component, so each test needs an active Pinia and must not inherit the user that
// another one stored.
beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
})

// The fourth case shares the assistant's domain but not its entry path, and the last carries a
// partner's address only inside its query: neither may count as a match.
test.each([
  [`${apiPrefixes.shoppingDomain}goods?itemId=1`, BusinessType.Buy],
  [apiPrefixes.consumerCouponBakDomain, BusinessType.ConsumerCoupon],
  [`${apiPrefixes.varneloH5WebDomainAiAssistantEntry}?a=1`, BusinessType.AiAssistant],
  [`${apiPrefixes.varneloH5WebDomain}pages/other/index`, undefined],
  [`${apiPrefixes.foodDomain}store/arrive/index`, BusinessType.Foods],
  [`https://other.example/?back=${apiPrefixes.shoppingDomain}`, undefined],
])('%s is a site of business %s', (url, line) => {
  expect(businessLineOfUrl(url)).toBe(line)
})

// The expected address ends at `userId`, so an absent `distributionKey` must leave nothing in the
// query.
test('the food site learns who orders, and nothing from a guest', async () => {
  const url = `${apiPrefixes.foodDomain}store/arrive/index?storeId=1`
  expect((await decorateH5Url(url)).h5BusinessLineURL).toBe(url)
  setStorage(StorageKey.userInfo, { userId: 'u7' })
  expect((await decorateH5Url(url)).h5BusinessLineURL).toBe(`${url}&userId=u7`)
})

// With the empty page the address is the bare domain plus a query: the subsite page has to be put
// in between and the query kept. No user is signed in, so `subsiteId` is added without a ticket.
test.each(['', 'pages/commodity-detail/index'])('the sibling shop learns at its page "%s" what its link carries', async (page) => {
  const { domain, subsiteId } = apiPrefixes.bazmoqu
  const query = '?inVarneloApp=true&location=26.6,106.7'
  expect((await decorateH5Url(domain + page + query)).h5BusinessLineURL).toBe(
    `${domain}${page || 'pages/subsite/index'}${query}&subsiteId=${subsiteId}`,
  )
})

// The order's address has its own `?` and `=`, and the redirect has an `&` and Chinese characters;
// unescaped, they would split or garble the outer query. Numbers come back as text, and an empty
// `rst` stays as `rst=`.
test('page addresses carry any text safely', () => {
  const url = '/sub/ticket/pages/order-detail/index?orderId=7'
  const { path, query } = parsePageUrl(paySuccessUrl({ orderId: 7, url, businessType: 1 }))
  expect(path).toBe('/pages/pay-success/index')
  expect(query).toMatchObject({ orderId: '7', businessType: '1' })
  expect(base64UrlDecode(query.url)).toBe(url)

  expect(parsePageUrl(realNameIdCardUrl({ redirectUrl: '/a?b=阿&依' })).query).toEqual({ redirectUrl: '/a?b=阿&依' })
  expect(newPhoneUrl({ isNew: true })).toBe('/sub/mine/pages/settings/phone/new/index?rst=&isNew=true')
})

// The three cases are a path that names a business and so no page, one that names a page and so no
// business, and one that is not in the table and leads to itself.
test.each([
  ['/packageHotel/order/hot-order-details/index?id=1', { businessType: 3, subBizType: 31, page: '' }],
  ['/pages/mine/coupon/index?a=1', { businessType: 0, subBizType: 0, page: '/sub/mine/pages/coupon/index' }],
  ['/pages/index/index', { businessType: 0, subBizType: 0, page: '/pages/index/index' }],
])('the old path %s leads to %o', (path, target) => {
  expect(resolveLegacyPath(path)).toEqual(target)
})
