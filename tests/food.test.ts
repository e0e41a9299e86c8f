/*
 * Takes a user through the food pages: search and payment, coupons, failed requests, a city found
 * late and a visit as a guest. Pages are either pushed onto a running app or opened as the first
 * one, and then addressed through `screen`. Faults are posted before the page that sends the
 * request is opened, and each is set for one call, so the next call gets a normal answer.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const food = '/sub/food/pages'

test('finds a meal in another city, pays for it at the partner and has the order in both lists', async ({ page }) => {
  await signIn(page, '13800000002')
  await pushPage(page, `${food}/index/index`)
  await screen(page, `${food}/index/index`).getByRole('button', { name: '请输入门店/商品/攻略' }).tap()

  const search = screen(page, `${food}/search/index`)
  await search.getByRole('button', { name: '酸汤鱼' }).tap()
  // This button carries the name of the current city, and tapping it opens the choice of another.
  await search.getByRole('button', { name: '贵阳' }).tap()
  await search.getByRole('button', { name: '黔东南州' }).tap()
  await search.getByRole('tab', { name: '到店套餐' }).tap()
  await search.getByRole('button', { name: '凯里酸汤鱼 单人餐' }).first().tap()

  // The partner's shop runs in an iframe, and locators made from `page` don't look inside frames.
  const buy = page.frameLocator('iframe').getByRole('button', { name: '立即抢购' })
  await expect(buy).toBeVisible()
  // It stands where the last tap was, whose second half isn't meant for it.
  await expect(page.locator('.opening-tap')).toHaveCount(0)
  await buy.tap()
  // The cashier belongs to the app and not to the shop, so it is sought in the outer page again.
  await page.getByRole('dialog', { name: '收银台' }).getByRole('button', { name: '确认支付' }).tap()
  await expect(screen(page, '/pages/pay-success/index')).toContainText('支付成功')

  await pushPage(page, `${food}/order/index`)
  const orders = screen(page, `${food}/order/index`)
  // Finding the meal under this tab shows that the payment has reached the order, which the
  // success page alone would not prove.
  await orders.getByRole('tab', { name: '待使用' }).tap()
  await expect(orders.getByText('凯里酸汤鱼 单人餐')).toBeVisible()
  await pushPage(page, '/sub/mine/pages/order/index')
  await expect(screen(page, '/sub/mine/pages/order/index').getByText('凯里酸汤鱼 单人餐')).toBeVisible()
})

test('claims a coupon for meals, which is there to use at once', async ({ page }) => {
  await signIn(page, '13800000002')
  await pushPage(page, `${food}/coupon/index`)
  const coupons = screen(page, `${food}/coupon/index`)
  const offer = coupons.getByRole('article').filter({ hasText: '来一锅酸汤' })
  // Two quick clicks stand for an impatient user. They may not leave a second copy of the coupon,
  // hence the count of 1 below.
  await offer.getByRole('button', { name: '立即领取' }).dblclick()
  await coupons.getByText('继续抢券').tap()
  await expect(offer).toHaveCount(1)
  await expect(offer.getByRole('button', { name: '去使用' })).toBeVisible()
})

test.describe('on a line that fails', () => {
  test.use({ provoked: ['/order/page', '/listDisplayDistricts'] })

  test('asks again when he says so, and only then', async ({ page }) => {
    await signIn(page)
    // Both faults are laid before either page is opened, one for the orders and one for the
    // districts.
    for (const path of ['/order/page', '/listDisplayDistricts']) {
      await page.request.post('/-/control/faults', { data: { path, kind: 'fail', times: 1 } })
    }
    await pushPage(page, `${food}/order/index`)
    const orders = screen(page, `${food}/order/index`)
    // Only the first call fails. A page that asked again by itself would get its orders at once,
    // and this button would be gone before the tap.
    await orders.getByRole('button', { name: '重试' }).tap()
    await expect(orders.getByText('花溪牛肉粉 单人套餐').first()).toBeVisible()

    await orders.getByRole('button', { name: '攻略' }).tap()
    const guides = screen(page, `${food}/guide/index`)
    await guides.getByRole('button', { name: '贵阳' }).tap()
    await guides.getByRole('button', { name: '点击重试' }).tap()
    await guides.getByRole('button', { name: '安顺市' }).tap()
    await expect(guides.getByText('安顺·关岭')).toBeVisible()
  })
})

test('comes back to guides of the city that was found meanwhile', async ({ page }) => {
  // The slow weather answer keeps the city unknown long enough for the guides to be seen without
  // one.
  await page.request.post('/-/control/faults', { data: { path: '/queryWeather', kind: 'slow', delay: 2000, times: 1 } })
  // The wait starts before the app is opened, since an answer that came earlier would be missed
  // and the await below would hang.
  const station = page.waitForResponse(/locateSite/)
  await openApp(page, `${food}/guide/index`)
  const guides = screen(page, `${food}/guide/index`)
  await expect(guides.getByRole('button', { name: '选择城市' })).toBeVisible()
  await pushPage(page, `${food}/coupon/index`)
  // The city becomes known while the coupons cover the guides, so the page below has to take it up
  // on return.
  await station
  await page.goBack()
  await expect(guides.getByRole('button', { name: '贵阳' })).toBeVisible()
})

test('opens a link to the food home as a guest', async ({ page }) => {
  await openApp(page, `${food}/index/index`)
  const home = screen(page, `${food}/index/index`)
  await home.getByRole('tab', { name: '门店榜' }).tap()
  await home.getByRole('button', { name: '查看更多' }).tap()
  // The pattern is anchored: it wants a name that begins with 8, not one with an 8 somewhere in
  // it.
  await expect(screen(page, `${food}/morerank/index`).getByRole('button', { name: /^8/ })).toBeVisible()
})
