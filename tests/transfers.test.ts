/*
 * Takes an airport transfer from the search form to the refund, with an interruption at each
 * stage: a sign-in halfway, a lost answer when the order is created, and a reload before payment.
 * A counter on the page's requests proves that the lost answer doesn't lead to a second order. The
 * search needs airport, destination, flight and time filled in first. After the reload the order's
 * own page takes over, and both payment and refund start from there.
 */
import type { Locator } from '@playwright/test'
import { expect, openApp, screen, test } from './support/app'
import { enterNumber } from './support/session'

const travel = '/sub/travel/pages'

test.use({ provoked: ['/createTransferOrder'] })

/** So fast that the wheel turns to its end, which takes it a second. */
const flickUp = (wheel: Locator) =>
  wheel.evaluate((target) => {
    // Builds a touch with one finger. `clientX` stays 0, so the movement is purely vertical.
    const touch = (type: string, clientY: number) =>
      target.dispatchEvent(new TouchEvent(type, { touches: [new Touch({ identifier: 0, target, clientX: 0, clientY })], bubbles: true, cancelable: true }))
    // All three events are sent within one call in the page, so hardly any time passes between 100
    // and 0. That makes the speed high enough for the wheel to keep turning after the finger is
    // lifted.
    touch('touchstart', 100)
    touch('touchmove', 0)
    touch('touchend', 0)
  })

test('a guest is picked up at the airport: he signs in on the way, orders one car over a broken line, finds it again when the phone has ended the app, pays it and gives it back', async ({ page }) => {
  let orders = 0
  // Counts requests as they leave, not answers, so an order whose answer is lost counts too. It is
  // registered before the app opens and survives the reload.
  page.on('request', (request) => request.url().endsWith('/createTransferOrder') && orders++)
  await openApp(page, `${travel}/home/index`)
  const home = screen(page, `${travel}/home/index`)
  await home.getByRole('tab', { name: '接送飞机' }).tap()
  await home.getByRole('button', { name: '查 询' }).tap()
  // The search is tapped with an empty form, and the same words must then stand on the page twice.
  // Hence `first()` when the field is tapped next.
  await expect(home.getByText('请选择到达机场')).toHaveCount(2)

  await home.getByText('请选择到达机场').first().tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await home.getByText('请选择目的地').first().tap()
  await page.getByRole('button', { name: '允许', exact: true }).tap()
  await page.getByRole('button', { name: '甲秀楼' }).tap()
  await home.getByPlaceholder('请输入航班号').fill('CZ-3665 次')
  // Hyphen, space and the trailing character are dropped: `CZ-3665 次` becomes `CZ3665`.
  await expect(home.getByPlaceholder('请输入航班号')).toHaveValue('CZ3665')
  await home.getByText('请选择用车时间').first().tap()
  // The date two days ahead in a zone eight hours before UTC: 56 hours are 48 plus 8, and
  // `toISOString` gives the UTC date. At 20:00 UTC on the 1st it is already the 2nd there, and the
  // sum gives 04:00 on the 4th, so the 4th is tapped.
  await page.getByRole('button', { name: new Date(Date.now() + 56 * 3_600_000).toISOString().slice(0, 10) }).tap()
  await flickUp(page.locator('.van-picker-column').first())
  await page.getByRole('button', { name: '确定' }).tap()
  // Hour 23 shows that the flick has reached the end of the first wheel. The minutes are left
  // open.
  await expect(home.getByText(/ 23:\d\d出发/)).toBeVisible()
  await home.getByRole('button', { name: '查 询' }).tap()

  const cars = screen(page, `${travel}/transfer/service`)
  await cars.getByRole('button', { name: '儿童座椅' }).tap()
  await cars.getByRole('button', { name: '举牌接人' }).tap()
  await expect(cars.locator('.pay-bar')).toContainText('111.00')
  await cars.getByRole('button', { name: '确认' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap()
  await enterNumber(page)
  // The first confirmation ended in the sign-in, so the chosen car has to be confirmed again.
  await cars.getByRole('button', { name: '确认' }).tap()

  const form = screen(page, `${travel}/transfer/order`)
  await expect(form.getByText('138****0001')).toBeVisible()
  await form.getByRole('checkbox').tap()
  await form.getByRole('button', { name: '《下单须知》' }).tap()
  await expect(page.getByRole('tab', { name: '下单须知', selected: true })).toBeVisible()
  await page.getByRole('button', { name: '我已阅读' }).tap()
  // The order is made but its answer goes missing once. Payment must open all the same, with a
  // single request counted.
  await page.request.post('/-/control/faults', { data: { path: '/createTransferOrder', kind: 'lost', times: 1 } })
  await form.getByRole('button', { name: '支付' }).tap()
  await expect(page.getByText('确认支付')).toBeVisible()
  expect(orders).toBe(1)

  // Stands for the phone ending the app: whatever lived only in memory is gone, and the order must
  // be found again unpaid.
  await page.reload()
  const order = screen(page, `${travel}/order/transfer/detail`)
  await order.getByRole('button', { name: '去支付' }).tap()
  await expect(page.getByText('111.00').last()).toBeVisible()
  await page.getByText('确认支付').tap()
  await screen(page, '/pages/pay-success/index').getByText('查看订单').tap()
  // The order's page was already open before payment, so going there from the success page must
  // not put a second copy into the document.
  await expect(page.locator(`.page[data-page="${travel}/order/transfer/detail"]`)).toHaveCount(1)
  await expect(order.getByText('CZ3665')).toBeVisible()
  await order.getByRole('button', { name: '申请退款' }).tap()
  const refund = screen(page, `${travel}/order/transfer/refund-apply`)
  await refund.getByRole('radio', { name: '行程取消' }).tap()
  await refund.getByRole('button', { name: '提交' }).tap()
  await refund.getByRole('button', { name: '确认' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await order.getByRole('button', { name: '查看退款记录' }).tap()
  await expect(screen(page, `${travel}/order/refund-list`).getByText('¥111.00')).toBeVisible()
})
