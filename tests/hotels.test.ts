/*
 * Searches and views hotels, homestays and packages, with dates, filters, the map, films, coupons
 * and a timed sale. Dates are reckoned from today with dayjs, so the tests don't age, and days are
 * picked in the calendar through the month they belong to. Several checks are about timing: late
 * answers, a paused film, a wrong clock. For these the listeners, faults or clock are set up
 * before the action they are to catch.
 */
import dayjs from 'dayjs'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber } from './support/session'

const pages = '/sub/hotel/pages'

test('a family finds a room: another city, two nights, at a price of its own', async ({ page }) => {
  await openApp(page, `${pages}/index/index`)
  // With the position refused, the home page shows the whole province instead of a city, which is
  // why 贵州 is tapped further down.
  await page.getByRole('button', { name: '拒绝' }).tap()

  const home = screen(page, `${pages}/index/index`)
  let fieldSearches = 0
  // Counts the requests with this word in their body. Requests without a body give null, which the
  // optional call passes over.
  page.on('request', (request) => request.postData()?.includes('田间') && fieldSearches++)
  await home.getByRole('tab', { name: '严选民宿' }).tap()
  await home.getByRole('button', { name: '田间' }).tap()
  // It is full tonight, which nobody has asked for.
  await expect(screen(page, `${pages}/jump-page/goods-list/index`).getByText('万峰林田间民宿')).toBeVisible()
  await page.goBack()
  await home.getByRole('tab', { name: '酒店专区' }).tap()

  await home.getByRole('button', { name: '入住' }).tap()
  for (const days of [10, 12]) {
    const day = dayjs().add(days, 'day')
    // The same day number occurs in several months, so the month's block is chosen first, by its
    // first day. `exact` keeps 1 from matching 11 or 21.
    await page.locator(`[data-month="${day.format('YYYY-MM-01')}"]`).getByText(String(day.date()), { exact: true }).tap()
  }
  // From day 10 to day 12 makes two nights. Choosing them must not repeat the earlier search for
  // the word, so its count is still 1.
  await expect(home.getByRole('button', { name: '入住' })).toContainText('2晚')
  expect(fieldSearches).toBe(1)

  await home.getByRole('button', { name: '贵州' }).tap()
  await page.getByRole('button', { name: '贵阳市' }).first().tap()
  await home.getByRole('button', { name: '查询' }).tap()

  const list = screen(page, `${pages}/home/strict-selection/index`)
  const hotels = list.getByRole('article')
  await expect(list.getByRole('button', { name: '贵阳市' })).toBeVisible()
  // The departure chosen on the home page has to arrive in the list as well.
  await expect(list.getByRole('button', { name: /^住/ })).toContainText(dayjs().add(12, 'day').format('MM-DD'))

  // The dearest come late, after the cheapest were asked for.
  await page.request.post('/-/control/faults', { data: { path: '/es/searchHomeIndexV2', kind: 'slow', delay: 1500, times: 1 } })
  // Recognises the first of the two sortings by its request body and waits from before the taps.
  // `?? false` covers requests that have no body.
  const lateAnswer = page.waitForResponse((answer) => answer.request().postData()?.includes('"sortType":"3"') ?? false)
  for (const sort of ['高价优先', '低价优先']) {
    await list.locator('.van-dropdown-menu__item').first().tap()
    await list.getByRole('menuitem', { name: sort }).tap()
  }
  // By now both answers are in, the outdated one last. The cheapest hotel must still lead; checked
  // earlier, this would prove nothing.
  await lateAnswer
  await expect(hotels.first()).toContainText('南明山水酒店')

  await list.getByText('价格星级').tap()
  await list.getByRole('button', { name: '300-400' }).tap()
  await list.getByRole('button', { name: '完成' }).tap()
  // A list of patterns demands exactly two hotels, in this order.
  await expect(hotels).toHaveText([/甲秀楼/, /观山湖/])

  await list.getByRole('searchbox').fill('客栈')
  await list.getByRole('searchbox').press('Enter')
  await expect(list.getByText('商品不存在，看看其他的吧~')).toBeVisible()
  await list.getByRole('button', { name: '还包含一些特色民宿推荐哦' }).tap()
  // The word typed for hotels is carried over to the homestays.
  await expect(screen(page, `${pages}/home/homestays-list/index`).getByRole('searchbox')).toHaveValue('客栈')
})

test('sees on the map where he is', async ({ page }) => {
  await openApp(page, `${pages}/index/index`)
  await page.getByRole('button', { name: '允许' }).tap()
  // Here the position is allowed, so the button names the city that was found.
  await screen(page, `${pages}/index/index`).getByRole('button', { name: '贵阳市' }).tap()
  const address = '贵州省贵阳市人民路1号'
  await screen(page, `${pages}/home/select-location/index`).getByRole('button', { name: address }).tap()
  await expect(screen(page, '/pages/app/amap/index').getByRole('heading', { name: address })).toBeVisible()
})

test('finds a hotel by a word, and a package by another or among all of them', async ({ page }) => {
  await openApp(page, `${pages}/home/search/index`)
  const field = screen(page, `${pages}/home/search/index`).getByRole('searchbox')
  await field.fill('观瀑')
  await field.press('Enter')
  await expect(screen(page, `${pages}/home/search-results/index`).getByText('黄果树观瀑酒店')).toBeVisible()

  const results = screen(page, `${pages}/home/search-results/index`)
  await results.getByRole('searchbox').fill('雪后')
  await results.getByRole('searchbox').press('Enter')
  // The same search page finds packages too: the word typed here leads to a sale, the one before
  // to a hotel.
  await results.getByText('梵净山雪后温泉').tap()
  const sale = screen(page, `${pages}/home/hot-sale-details/index`)
  await expect(sale.getByText('下山就泡汤，送姜茶', { exact: true }).first()).toBeVisible()
  await pushPage(page, `${pages}/jump-page/goods-list/index?tabId=hot`)
  await screen(page, `${pages}/jump-page/goods-list/index`).getByText('梵净山雪后温泉').tap()
  await expect(sale.getByText('下山就泡汤，送姜茶', { exact: true }).first()).toBeVisible()
})

test('plays one film for one tap, and none below another page', async ({ page }) => {
  await openApp(page, `${pages}/index/special?id=2001000000000000103`)
  const films = page.locator('video')
  // The page may hold several sliders; this picks the one with a film in it.
  await screen(page, `${pages}/index/special`).locator('.u-swiper').filter({ has: page.getByLabel('播放视频') }).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: '播放视频' }).tap()
  // A film that reaches its end is paused by the browser. Looping prevents that, so the last check
  // can only pass if the app paused it.
  await films.first().evaluate((film: HTMLVideoElement) => (film.loop = true))
  await expect(films.first()).toHaveJSProperty('paused', false)
  // Once round, every slide has been drawn.
  await expect.poll(() => page.getByLabel('播放视频').or(films).count()).toBe(6)
  // Play buttons and films together made six, and just one of them may be a film after a single
  // tap.
  await expect(films).toHaveCount(1)

  await pushPage(page, `${pages}/home/search/index`)
  await expect(films).toHaveJSProperty('paused', true)
})

test('a guest keeps a homestay, claims its coupon and sees the price of the nights he changes to', async ({ page }) => {
  // dayjs starts a week on Sunday by default, so one day more is Monday. If a month from now is
  // Wednesday the 15th, this gives the 13th, and `friday` the 17th.
  const monday = dayjs().add(1, 'month').startOf('week').add(1, 'day')
  const friday = monday.add(4, 'day')
  const date = JSON.stringify([monday, monday.add(1, 'day')].map((day) => day.format('YYYY-MM-DD')))
  await openApp(page, `${pages}/home/pms-details/index?id=3001&date=${encodeURIComponent(date)}`)
  await page.getByRole('button', { name: '拒绝' }).tap()

  const homestay = screen(page, `${pages}/home/pms-details/index`)
  const room = homestay.getByRole('button', { name: '观景大床房 32m²' })
  await expect(room).toContainText('358')
  await homestay.getByRole('button', { name: '收藏' }).tap()
  await enterNumber(page)
  // The first tap only led to the sign-in; the homestay is kept by tapping again afterwards.
  await homestay.getByRole('button', { name: '收藏' }).tap()
  await expect(homestay.getByRole('button', { name: '取消收藏' })).toBeVisible()

  await homestay.getByRole('button', { name: '领券' }).tap()
  await page.getByRole('button', { name: '立即领取' }).first().tap()
  await page.getByRole('button', { name: '继续抢券' }).tap()
  // The coupon sheet below can be closed only once this message is out of the way.
  await expect(page.getByRole('button', { name: '继续抢券' })).toBeHidden()
  await page.getByRole('button', { name: '关闭' }).tap()

  await homestay.getByRole('button', { name: '入住' }).tap()
  for (const day of [friday, friday.add(1, 'day')]) {
    await page.locator(`[data-month="${day.format('YYYY-MM-01')}"]`).getByText(String(day.date()), { exact: true }).tap()
  }
  // The one night from Friday to Saturday costs 430, where the night from Monday cost 358, so the
  // room must have been priced anew.
  await expect(room).toContainText('430')
})

test('a sale opens by the clock of the service, however wrong that of the phone is', async ({ page }) => {
  // The clock is replaced before the app loads and stands a full day ahead.
  await page.clock.install({ time: dayjs().add(1, 'day').toDate() })
  await openApp(page, `${pages}/home/hot-sale-details/index?id=5003`)
  const sale = screen(page, `${pages}/home/hot-sale-details/index`)
  await expect(sale.getByText('离开抢时间')).toBeVisible()
  // Less than a minute is left by the service's time. Reckoned with the phone's clock, the opening
  // would already be past.
  await expect(sale.getByRole('timer')).toHaveText(/^0天 00:00:\d\d$/)
})
