/*
 * Buys evenings and cinema seats and follows the orders to their tickets, in part over a line that
 * fails on purpose. Each test signs in for itself and makes its way from a form, a site in a frame
 * or the list of orders. Where an order has a price, the cashier comes next; a free one goes
 * straight to its order. When the answer to an order is lost, the order must still be found and
 * lead to its tickets.
 */
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const pages = '/sub/enjoy/pages'
const success = '/pages/pay-success/index'

test.use({ provoked: ['/placeOrderEncrypt'] })

test('buys an evening for two, and gives one of the tickets back to the fen', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${pages}/g-activity/order?id=8001&mchId=8101`)
  const form = screen(page, `${pages}/g-activity/order`)
  // The second evening from now: a fifth is kept of what goes back a day before.
  await form.getByRole('button', { name: '明天' }).tap()
  await form.getByRole('button', { name: '20:00~21:30' }).tap()
  await form.getByRole('button', { name: '前排席' }).tap()
  await form.getByRole('button', { name: '龙建国' }).tap()
  // Adding one name makes it two tickets, so the price reads 168×2.
  await expect(form.getByText('单价：¥168×2')).toBeVisible()
  // Refused once: the first submission ends at the message, and the same form has to get through
  // at the second.
  await page.request.post('/-/control/faults', { data: { path: '/queryAsyncOrder', kind: 'refuse', times: 1 } })
  await form.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('当前访问人数较多，请稍后再试')).toBeVisible()
  await form.getByRole('button', { name: '提交订单' }).tap()
  await page.getByText('确认支付').tap()
  await screen(page, success).getByRole('button', { name: '查看订单' }).tap()

  const order = screen(page, `${pages}/order/g-activity/detail`)
  await expect(order.getByText('1 / 2')).toBeVisible()
  await pushPage(page, `${pages}/wallet/index`)
  await screen(page, `${pages}/wallet/index`).getByText('前排席').first().tap()
  // The wallet has to lead to the same order page as the payment did.
  await expect(order.getByText('1 / 2')).toBeVisible()
  await order.getByRole('button', { name: '申请退款' }).tap()
  const refund = screen(page, `${pages}/order/g-refund/apply`)
  await refund.getByRole('checkbox', { name: '龙建国' }).tap()
  await refund.getByText('换票不方便').tap()
  await refund.getByRole('button', { name: '提交退款申请' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(page.getByText('已提交申请，请等待商家审核')).toBeVisible()
  await page.getByRole('button', { name: '确定', exact: true }).tap()

  await expect(order.getByText('待退款')).toBeVisible()
  // The order held two tickets that could be used; with one given back, the counter of two has to
  // vanish.
  await expect(order.getByText('1 / 2')).toBeHidden()
})

test('leads to the order of a free ticket, which has no cashier', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${pages}/g-activity/order?id=8003&mchId=8103`)
  const form = screen(page, `${pages}/g-activity/order`)
  await form.getByRole('button', { name: '儿童免费票' }).tap()
  await form.getByRole('button', { name: '提交订单' }).tap()
  await expect(screen(page, `${pages}/order/g-activity/detail`).getByText('待使用').first()).toBeVisible()
})

test('picks seats at the cinema’s site, pays the order whose answer was lost in time and fetches the tickets', async ({ page, baseURL }) => {
  await signIn(page)
  // The site's address has a fragment and a query of its own, so it is encoded to arrive as a
  // single value.
  await pushPage(page, `/pages/web-view/index?url=${encodeURIComponent(`${baseURL}/-/site/movie/#/?id=8203`)}`)
  const site = page.frameLocator('iframe')
  await expect(async () => {
    // The tap is repeated until the seat reports being pressed, with just 100 ms for each look, so
    // a tap that the site didn't take up is made good by the next.
    await site.getByRole('button', { name: '6排7座' }).tap()
    await expect(site.getByRole('button', { name: '6排7座' })).toHaveAttribute('aria-pressed', 'true', { timeout: 100 })
  }).toPass()
  await site.getByRole('button', { name: '确认选座' }).tap()

  await screen(page, `${pages}/g-movie/order`).getByRole('button', { name: '去支付' }).tap()
  // Armed while the form still waits for 继续支付, so the order sent by that tap is the one without an
  // answer. The cashier has to come up nonetheless.
  await page.request.post('/-/control/faults', { data: { path: '/placeOrderEncrypt', kind: 'lost', times: 1 } })
  await page.getByRole('button', { name: '继续支付' }).tap()
  await page.getByText('确认支付').tap()
  await screen(page, success).getByRole('button', { name: '查看订单' }).tap()
  const order = screen(page, `${pages}/order/g-movie/detail`)
  await expect(order.getByText('6排7座')).toBeVisible()
  const issued = order.getByText('请扫描下方二维码取票')
  await expect(async () => {
    // Refreshes only while the code isn't there yet. The short limits end a round early, so a
    // button that is missing for a moment costs one round and not the whole test.
    if (!(await issued.isVisible())) await order.getByRole('button', { name: '刷新' }).tap({ timeout: 1000 })
    await expect(issued).toBeVisible({ timeout: 1000 })
  }).toPass()
})

test('pays a film from its card in the list of orders', async ({ page }) => {
  await signIn(page)
  await pushPage(page, '/sub/mine/pages/order/index?type=1')
  const film = page.getByRole('article').filter({ hasText: '影院：' })
  await expect(async () => {
    // The film may lie further down than the list has loaded; each round scrolls to the last card
    // so that more can follow.
    await page.getByRole('article').last().scrollIntoViewIfNeeded()
    await expect(film).toBeVisible({ timeout: 500 })
  }).toPass()
  await film.getByRole('button', { name: '去支付' }).tap()
  // Awaited from before the payment, since the answer may be over by the time the success page is
  // checked.
  const posters = page.waitForResponse('**/queryOngoingActivityList')
  await page.getByText('确认支付').tap()
  expect((await posters).status()).toBe(200)
  await expect(screen(page, success)).toBeVisible()
})

test.describe('on a bad line', () => {
  // This replaces the file's own list for the group, so the path named there is named again.
  test.use({ provoked: ['/placeOrderEncrypt', '/queryOrderList'] })

  test('finds the evening whose answer was lost also once it was paid from the list of orders', async ({ page }) => {
    await signIn(page)
    await pushPage(page, `${pages}/g-activity/order?id=8001&mchId=8101`)
    const form = screen(page, `${pages}/g-activity/order`)
    await form.getByRole('button', { name: '明天' }).tap()
    await form.getByRole('button', { name: '前排席' }).tap()
    await page.request.post('/-/control/faults', { data: { path: '/placeOrderEncrypt', kind: 'lost', times: 1 } })
    // The orders from before are known; the line breaks with the new one.
    await page.route('**/placeOrderEncrypt', async (route) => {
      // Set up only when the order is placed, so earlier reads of the list get through and later
      // ones fail. With the answer lost as well, the page can't tell whether there is an order.
      await page.route('**/queryOrderList', (list) => list.abort())
      await route.continue()
    })
    await form.getByRole('button', { name: '提交订单' }).tap()
    await page.getByRole('alertdialog').filter({ hasText: '没有收到下单结果' }).getByRole('button').tap()
    // The line works again from here on, so the order can be found in the list and paid there.
    await page.unrouteAll()

    await pushPage(page, '/sub/mine/pages/order/index?type=1')
    await page.getByRole('article').first().getByRole('button', { name: '去支付' }).tap()
    await page.getByText('确认支付').tap()
    await expect(screen(page, success)).toBeVisible()
    // Two pages back, past the success page and the list, lies the form that never learnt of its
    // order. Submitting it again must open the paid order instead of leading to another payment.
    await page.evaluate(() => window.varneloPages.navigateBack(2))
    await form.getByRole('button', { name: '提交订单' }).tap()
    await expect(screen(page, `${pages}/order/g-activity/detail`).getByText('待使用').first()).toBeVisible()
  })
})
