// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { parsePageUrl } from '@/platform/pages/query'
import { apiPrefixes } from '@/core/config'
import { routes } from '@/core/config/routes'
import { BusinessType as Business, SubBusinessType as Kind } from '@/core/enums/business-type'
import { DecorationJumpType as Jump } from '@/core/enums/decoration-jump-type'
import { setStorage, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { openWeixinLink } from './app'
import { jumpToCouponUse } from './coupon-use'
import { dispatchDecorationJump, jumpFromRichTextLink } from './decoration'
import { decorateH5Url } from '@/core/service/links/partner-sites'
import type { Id, ProductItem } from './detail-pages'
import { jumpToModule } from './modules'
import { jumpToOrderDetail, jumpToProductDetail } from './products'

/** What was opened last: a page, "tab " or "instead " and a page, or "mini-program " and a path. */
const shown = vi.hoisted(() => ({ last: '', page: {}, isBrowser: false }))

vi.mock('@/platform/pages', async (original) => {
  const pages = await original<typeof import('@/platform/pages')>()
  const openAddress: typeof pages.openAddress = (url, { replace } = {}) => void (shown.last = replace ? `instead ${url}` : url)
  return {
    ...pages,
    getCurrentPages: () => [{ query: shown.page }],
    openAddress,
    openPage: (page: string, query?: object, opening?: object) => openAddress(pages.pageUrl(page, { ...query }), opening),
    navigateTo: async (url: string) => void Object.assign(shown, { last: url, page: {} }),
    redirectTo: async (url: string) => void (shown.last = `instead ${url}`),
    switchTab: async (url: string) => void (shown.last = `tab ${url}`),
  }
})

vi.mock('@/platform/device/phone', () => ({
  isApp: () => true,
  nativePhone: () =>
    shown.isBrowser
      ? undefined
      : {
          info: { platform: 'android' },
          shareServices: async () => ['weixin'],
          launchMiniProgram: async ({ path }: { path: string }) => void (shown.last = `mini-program ${path}`),
        },
}))

const answers: Record<string, unknown> = {
  '/open/getAuthTicket': 'ticket-1',
  '/sso/platIndex': { ticket: 'a=b' },
  '/mall/setting/queryHomePageConfig': [{ type: 2, bizType: 6, name: '指南', jumpMethod: 1 }],
}

vi.mock('@/platform/http', () => ({
  HttpFailure: Error,
  httpRequest: async ({ url }: { url: string }) => ({
    statusCode: 200,
    headers: new Headers(),
    data: { code: 200, data: answers[url.slice(apiPrefixes.httpServer.length).split('?')[0]] },
  }),
}))

beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  shown.last = ''
  shown.isBrowser = false
  feedback.notice = undefined
})

function signIn() {
  setStorage(StorageKey.token, 'session')
  useUserStore().setUserinfo({ userId: '7', mobile: '13800138000', birthday: '未设置' })
}

/** The address that the opened web view shows. */
const shownSite = async () => (await decorateH5Url(parsePageUrl(shown.last).query.url)).h5BusinessLineURL

const paths = new Set(routes.map(({ path }) => path))

test.each<[Id, string]>([
  [Business.Scenic, '/sub/ticket/pages/index/index'],
  ['2', '/sub/hotel/pages/index/index'],
  [Business.Homestay, '/sub/hotel/pages/index/index'],
  ['2,3', '/sub/hotel/pages/index/index'],
  [Business.Route, '/sub/road/pages/home/index'],
  [Business.Travel, '/sub/travel/pages/home/index'],
  [Business.Foods, '/sub/food/pages/guide/index'],
  [Business.Entertainment, '/sub/enjoy/pages/home/decorate'],
  [Business.Movie, '/sub/enjoy/pages/search/goods-list?type=20'],
  [Business.LeisureActivities, '/sub/enjoy/pages/search/goods-list?type=22'],
  [Business.Strategy, '/sub/strategy/pages/index'],
  [Business.News, '/sub/message/pages/news-message/index'],
  [Business.ScenicDestination, '/sub/destination/pages/home/index'],
  [Business.Convenientervice, '/sub/mine/pages/public-services/index?type=0'],
  [Business.TourGuideService, '/sub/mine/pages/public-services-monitoring/index?type=0'],
  [Business.SmartRoute, '/sub/smart-route/pages/home/index'],
  [Business.UniqueCredentialVerification, '/sub/mine/pages/special-certificate/home/index'],
  [Business.UniqueCredentialQuestion, '/sub/mine/pages/special-certificate/question/index'],
  [Business.RealName, '/sub/real-name/pages/choose-type/index'],
])('business %s starts at %s', async (business, page) => {
  await jumpToModule(business)
  expect(shown.last).toBe(page)
  expect(paths).toContain(parsePageUrl(page).path)
})

test.each([
  [Business.Trekla, '/sub/trekla/pages/index/index'],
  [Business.TreklaCheckIn, '/sub/trekla/pages/achievement/index?from=decoration&redirect=true'],
  [Business.TreklaFreeWalker, '/sub/trekla/pages/check-in/free-walker'],
])('business %s starts in the mini-program at %s, and in a browser here', async (business, path) => {
  await jumpToModule(business)
  expect(shown.last).toBe(`mini-program ${path}`)
  shown.isBrowser = true
  await jumpToModule(business)
  expect(shown.last).toBe(path.includes('redirect') ? `instead ${path}` : path)
})

test.each([
  [Business.Buy, apiPrefixes.shoppingDomain, 'bazmoLogin=true'],
  [Business.Bazmoqu, `${apiPrefixes.bazmoqu.domain}pages/subsite/index`, 'ticket=a%3Db'],
  [Business.AiAssistant, apiPrefixes.varneloH5WebDomainAiAssistantEntry, ''],
  [Business.AiHelper, apiPrefixes.pmrv, 'userId=ticket-1&ticket=ticket-1'],
])('business %s starts on the site %s', async (business, site, query) => {
  signIn()
  await jumpToModule(business)
  expect(parsePageUrl(shown.last).path).toBe('/pages/web-view/index')
  expect((await shownSite()).split('?')[0]).toBe(site)
  expect(await shownSite()).toContain(query)
})

test('a guest signs in before what is for users opens; what has no page is still to come', async () => {
  for (const business of [Business.AiAssistant, Business.TravelCertificate]) {
    shown.last = ''
    await jumpToModule(business)
    expect(parsePageUrl(shown.last).path).toBe('/sub/sign-in/pages/by-mobile/index')
    expect(feedback.notice).toBeUndefined()
  }

  shown.last = ''
  for (const business of [Business.Activity, Business.Spot]) {
    feedback.notice = undefined
    await jumpToModule(business)
    expect(feedback.notice).toMatchObject({ title: '敬请期待' })
  }
  expect(shown.last).toBe('')
})

test('an address that comes after the user went elsewhere opens nothing', async () => {
  signIn()
  const site = { jumpType: Jump.FORWARD_Link, jumpContent: apiPrefixes.varneloH5WebDomain, isLogin: true }
  const jumps = [jumpToModule(Business.AiHelper), jumpFromRichTextLink({ href: JSON.stringify(site) })]
  shown.page = {}
  await Promise.all(jumps)
  expect(shown.last).toBe('')
})

test.each<[Id, ProductItem, string, string]>([
  [Business.Scenic, { reservationId: 5, isOld: '1' }, '', '/sub/ticket/pages/detail/index?scenicId=9&reservationId=5&isOld=1'],
  [Business.Hotel, {}, '', '/sub/hotel/pages/home/details/index?id=9'],
  [Business.Hotel, {}, 'pms', '/sub/hotel/pages/home/pms-details/index?id=9'],
  [Business.Hotel, { subBizType: '33' }, '', '/sub/hotel/pages/home/pms-details/index?id=9'],
  [Business.Homestay, {}, 'hotel', '/sub/hotel/pages/home/details/index?id=9'],
  [Business.Homestay, { subBizType: 32 }, 'pms', '/sub/hotel/pages/home/pms-details/index?id=9'],
  [Business.Homestay, { subBizType: '33' }, '', '/sub/hotel/pages/home/pms-details/index?id=9'],
  [Business.Homestay, { subBizType: 34 }, '', '/sub/hotel/pages/home/hot-sale-details/index?id=9'],
  [Business.Route, {}, '', '/sub/road/pages/product-detail/index?id=9'],
  [Business.Travel, {}, '', '/sub/travel/pages/charter/detail?routeId=9'],
  [Business.Entertainment, { type: '3', storeId: 4 }, '', '/sub/enjoy/pages/g-activity/detail?id=9&mchId=4'],
  [Business.Entertainment, { type: '1', reservationId: 5 }, '', '/sub/enjoy/pages/g-venue/detail?id=9&reservationId=5'],
  [Business.Strategy, {}, '', '/sub/strategy/pages/strategy-detail/index?id=9'],
])('a product of business %s (%o %s) has the page %s', async (business, item, source, page) => {
  await jumpToProductDetail(9, business, source, item)
  expect(shown.last).toBe(page)
  expect(paths).toContain(parsePageUrl(page).path)
})

test.each<[Id, ProductItem, string]>([
  [Business.Foods, { moduleType: 'store', storeId: 4 }, `${apiPrefixes.foodDomain}store/arrive/index?storeId=4`],
  [
    Business.Foods,
    { id: 4 },
    `${apiPrefixes.foodDomain}store/arrive/package-detail-middle/index?storeId=4&packageId=9`,
  ],
  [Business.Buy, { spuId: 6 }, `${apiPrefixes.shoppingDomain}goods?itemId=6&appKey=`],
  [Business.Bazmoqu, { spuId: 6, skuId: 8 }, `${apiPrefixes.bazmoqu.domain}pages/commodity-detail/index?itemId=6&skuId=8`],
  [Business.Entertainment, { type: 4 }, `${apiPrefixes.movie}pages/film/movieTheater/movieTheater?my=1&agent_id=`],
])('a product of business %s (%o) is shown on its site', async (business, item, address) => {
  await jumpToProductDetail(9, business, '', item)
  expect(await shownSite()).toContain(address)
})

test.each<[Id, Id | undefined, string]>([
  [Business.Scenic, Kind.ScenicAppoint, '/sub/ticket/pages/appoint-detail/index?appointId=9'],
  [Business.Scenic, '12', '/sub/ticket/pages/order-detail/index?orderId=9'],
  [Business.Hotel, undefined, '/sub/hotel/pages/order/housang-order-details/index?orderNo=9'],
  [Business.Homestay, Kind.HomestayHot, '/sub/hotel/pages/order/hot-order-details/index?orderNo=9'],
  [Business.Homestay, Kind.HomestayHotel, '/sub/hotel/pages/order/housang-order-details/index?orderNo=9'],
  [Business.Homestay, Kind.HomestayPmsHotel, '/sub/hotel/pages/order/pms-order-details/index?orderNo=9'],
  [Business.Route, undefined, '/sub/road/pages/order-detail/index?orderId=9'],
  [Business.Entertainment, Kind.EntertainmentPerform, '/sub/enjoy/pages/order/g-activity/detail?id=9'],
  [Business.Entertainment, Kind.EntertainmentVenue, '/sub/enjoy/pages/order/g-venue/detail?id=9'],
  [Business.Scenic, 13, ''],
  [Business.Foods, undefined, ''],
])('an order of business %s, kind %s, has the page "%s"', async (business, kind, page) => {
  await jumpToOrderDetail(9, business, kind)
  expect(shown.last).toBe(page)
  if (page) expect(paths).toContain(parsePageUrl(page).path)
})

const longId = '1955196417245425666'

test.each<[Jump, unknown, string]>([
  [Jump.ONLY_SHOW, '1', ''],
  [Jump.FORWARD_MINIPROGRAM, [4, 2], '/sub/hotel/pages/index/index'],
  [Jump.FORWARD_MINIPROGRAM_V2, 4, '/sub/road/pages/home/index'],
  [
    Jump.FORWARD_GOOD,
    { bizType: 4, spuId: 1, extInfo: `{"linkBusinessLine":2,"type":"hotel","storeId":${longId}}` },
    `/sub/hotel/pages/home/details/index?id=${longId}`,
  ],
  [Jump.FORWARD_OTHER, { wxOriginalId: 'gh_1', path: 'pages/x' }, 'mini-program pages/x'],
  [Jump.FORWARD_ESSAY, 3, '/sub/mine/pages/article/index?id=3'],
  [Jump.FORWARD_PAGE, { id: longId, pageType: '4' }, `/sub/road/pages/home/special?id=${longId}`],
  [Jump.FORWARD_PAGE, { id: 3, renovationType: 8 }, '/sub/enjoy/pages/home/special?id=3'],
  [Jump.FORWARD_PAGE, { id: 3 }, '/pages/index/special?id=3'],
  [Jump.FORWARD_Link, '/pages/mine/index', 'tab /pages/mine/index'],
  [Jump.FORWARD_Link, ' /pages/mine/index', 'tab /pages/mine/index'],
  [Jump.FORWARD_Link, '/pages/mine/index?a=1', '/pages/mine/index?a=1'],
  [Jump.FORWARD_Link, apiPrefixes.consumerCouponDomain, 'mini-program ?cardSrc=KQPTE&appId=wx0000000000000001'],
  [Jump.FORWARD_GOODS_LIST, 'yes', '/sub/hotel/pages/jump-page/goods-list/index?decorationId=7&tabId=8'],
  [Jump.FORWARD_FULL_PRODUCT_LIST, undefined, '/sub/road/pages/product-list/index'],
  [Jump.FORWARD_KEYWORD_PRODUCT_LIST, '黄&果', '/sub/road/pages/product-list/index?name=%E9%BB%84%26%E6%9E%9C'],
  [Jump.FORWARD_CATEGORY_PRODUCT_LIST, 3, '/sub/road/pages/product-list/index?categoryId=3'],
])('a link of kind %s with %o leads to "%s"', async (kind, content, target) => {
  await dispatchDecorationJump(kind, content, { decorationId: 7, tabId: 8 })
  await vi.waitFor(() => expect(shown.last).toBe(target))
})

test('a link for users asks guests to sign in, and names the user to our own sites only', async () => {
  const site = `${apiPrefixes.varneloH5WebDomain}pages/a?b=1`
  const open = (jumpTarget: string) =>
    jumpFromRichTextLink({ href: JSON.stringify({ jumpType: Jump.FORWARD_Link, jumpContent: { jumpTarget, isLogin: true } }) })

  await open(site)
  expect(parsePageUrl(shown.last).path).toBe('/sub/sign-in/pages/by-mobile/index')

  signIn()
  await open(site)
  expect(await shownSite()).toBe(`${site}&ticket=ticket-1`)
  await open(`https://evil.example/?a=${apiPrefixes.varneloH5WebDomain}`)
  expect(await shownSite()).not.toContain('ticket')
})

test.each([
  { jumpType: '__proto__', jumpContent: 1 },
  { jumpType: Jump.FORWARD_GOOD, jumpContent: { id: 1, bizType: '__proto__' } },
])('a link made up as %o leads nowhere', async (jump) => {
  await jumpFromRichTextLink({ href: JSON.stringify(jump) })
  expect(shown.last).toBe('')
})

test('a "weixin://" link opens its page here, in place of the current one', () => {
  expect(openWeixinLink('weixin://dl/business/?appid=wx1&path=sub/a/index&query=a%3D1%26b%3D2')).toBe(true)
  expect(shown.last).toBe('instead /sub/a/index?a=1&b=2')
  expect(openWeixinLink('https://x.example')).toBe(false)
})

const target = (key: string, value = '') => JSON.stringify([{ key, value }])

test.each([
  [{ publicCouponUrl: target('2,3') }, '/sub/hotel/pages/index/index'],
  [{ publicCouponUrl: target('10001') }, '/pages/index/index'],
  [{ publicCouponUrl: target('10002'), itemType: 1 }, '/pages/index/index'],
  [{ itemType: 1, activityItemList: [{ businessId: 3 }, { businessId: '2' }] }, '/sub/hotel/pages/index/index'],
  [{ itemType: 1, activityItemList: [{ businessId: 1 }, { businessId: 2 }] }, '/pages/index/index'],
  [{ itemType: 1, itemFilterType: 3, activityItemList: [{ businessId: 2 }] }, '/pages/index/index'],
  [
    { publicCouponUrl: target('10002'), itemType: 2, activityId: 5 },
    '/sub/mine/pages/coupon/range-list/index?type=2&couponId=5',
  ],
  [
    { publicCouponUrl: target('10002'), itemType: 3, activityId: 5 },
    '/sub/mine/pages/coupon/range-list/index?type=1&couponId=5',
  ],
  [{ publicCouponUrl: target('10003', '/pages/index/special?id=1') }, '/pages/index/special?id=1'],
  [{ publicCouponUrl: target('10004') }, '/pages/index/index'],
  [{ publicCouponUrl: '{' }, '/pages/index/index'],
  [{ itemType: 2, activityId: 5 }, '/sub/mine/pages/coupon/range-list/index?type=2&couponId=5'],
  [{ publicCouponUrl: target('10001'), couponStartDate: '2999-01-01' }, ''],
])('the coupon %o is used at "%s"', async (coupon, page) => {
  await jumpToCouponUse(coupon)
  expect(shown.last).toBe(page)
})
