// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { getQrcodeBySceneKey, queryCommonConfig, queryQrSceneParams } from './common-config'
import { queryCanReceiveCoupons } from './coupons'
import { queryScenicNotices } from './destination'
import { queryEnjoyWalletPage } from './enjoy/wallet'
import { querySearchIndexInfo, searchHomeIndex } from './home-search'
import { queryLotteryRecordPage } from './lottery'
import { queryPointsLogPage } from './member'
import { listArticles, queryDefaultMessageList, queryMessageList } from './messages'
import { listBrowsingHistory, listUserComments, queryUserCollect } from './personal-records'
import { queryDefaultPlayStrategies } from './play-strategies'
import { apiRequest } from './request'
import { findAgencyUserByMobile } from './sub-managers'
import { getApplyOverview } from './travel-agency'
import { getOneWeekCheckInList } from './trekla/user'
import { queryUserOrderPage } from './user-orders'
import { queryUserVehicle } from './vehicle-licence'

// Vitest hoists this above the imports, so the query modules already load with the replaced
// `apiRequest`. The helpers in `answers` stay real: each test picks an envelope and sees what the
// query makes of it.
vi.mock('./request', () => ({ apiRequest: vi.fn() }))

const paging = { pageNo: 1, pageSize: 10 }

// Each row pairs a query with the value expected for a success without data. That value must stay
// distinct from a refusal, or a page would show an empty list where the service merely failed.
test.each<[what: string, ask: () => Promise<unknown>, none: unknown]>([
  ['the days of a hiker', getOneWeekCheckInList, { list: [], concDays: 0 }],
  ['prizes', () => queryLotteryRecordPage({ pageNum: 1, pageSize: 10 }), { records: [], total: 0 }],
  ['coupons to claim', () => queryCanReceiveCoupons({}), []],
  ['travel notes', () => queryDefaultPlayStrategies(paging), { records: [], total: 0 }],
  ['notices of a spot', () => queryScenicNotices({ ...paging, scenicId: 1001 }), { records: [], total: 0 }],
  ['agencies', getApplyOverview, undefined],
  ['settings of the operators', () => queryCommonConfig('any'), undefined],
  ['a scanned code', () => getQrcodeBySceneKey('any'), undefined],
  ['the scene of a code', () => queryQrSceneParams('any'), undefined],
  ['the licence of a car', queryUserVehicle, undefined],
  ['the user of a number', () => findAgencyUserByMobile('13800000001'), undefined],
])('a refusal doesn\'t say that there are no %s', async (_, ask, none) => {
  // The refusal resolves as an ordinary envelope, so the rejection has to come from the query's
  // own handling. Code 500 counts as trouble in `answers`, which makes even `dataOrNone` reject.
  vi.mocked(apiRequest).mockResolvedValue({ code: 500, msg: '系统繁忙' })
  await expect(ask()).rejects.toThrow('系统繁忙')
  vi.mocked(apiRequest).mockResolvedValue({ code: 200 })
  expect(await ask()).toEqual(none)
})

// These queries don't reject when refused: they give undefined, which the caller has to tell apart
// from a page with a total of 0.
test.each<[what: string, ask: () => Promise<unknown>]>([
  ['favourites', () => queryUserCollect(paging)],
  ['visits', () => listBrowsingHistory(paging)],
  ['reviews', () => listUserComments(paging)],
  ['messages of the platform', () => queryDefaultMessageList({ ...paging, msgTag: 'system' })],
  ['messages of orders', () => queryMessageList({ ...paging, msgTag: 'order' })],
  ['news', () => listArticles(paging)],
  ['points', () => queryPointsLogPage({ page: 1, limit: 10 })],
])('no %s yet is an empty page; a refusal is none, which can be asked for again', async (_, ask) => {
  vi.mocked(apiRequest).mockResolvedValue({ code: 200 })
  // `toEqual` passes over properties that are undefined, so a page carrying an undefined list
  // would match as well.
  expect(await ask()).toEqual({ total: 0 })
  vi.mocked(apiRequest).mockResolvedValue({ code: 500, msg: '查询失败' })
  expect(await ask()).toBeUndefined()
})

// None of these codes is 200, 401 or between 500 and 599, so they mean that nothing was found and
// give undefined. The same query rejects with 500 in the first table; 40001 shows that a large
// code isn't taken for trouble.
test.each([204, 404, 40001])('a service that knows no such code has answered, with %s', async (code) => {
  vi.mocked(apiRequest).mockResolvedValue({ code, msg: '二维码已失效' })
  expect(await getQrcodeBySceneKey('any')).toBeUndefined()
})

// `rows` is the field of `data` in which the mocked service delivers the list.
test.each<[what: string, ask: () => Promise<unknown>, rows: string]>([
  ['the wallet', () => queryEnjoyWalletPage({ page: 1, size: 10 }), 'data'],
  ['all orders', () => queryUserOrderPage({ page: 1, pageSize: 10 }), 'data'],
  ['the search', () => searchHomeIndex({ name: '瀑布', page: 1, pageSize: 8 }), 'data'],
  ['the ranking', querySearchIndexInfo, 'redesignGoodsAdList'],
  ['favourites', () => queryUserCollect(paging), 'list'],
  ['visits', () => listBrowsingHistory(paging), 'list'],
  ['reviews', () => listUserComments(paging), 'list'],
])('a row of %s knows its line of business also where that comes as text', async (_, ask, rows) => {
  const name = rows === 'redesignGoodsAdList' ? 'linkBusinessLine' : 'businessType'
  vi.mocked(apiRequest).mockResolvedValue({ code: 200, data: { [rows]: [{ [name]: '101' }] } })
  // Searching the serialised answer finds the row wherever the query puts it. The missing quotes
  // around 101 prove the conversion: a value left as text would read "101" and not match.
  expect(JSON.stringify(await ask())).toContain(`"${name}":101`)
})
