/*
 * Books hotel rooms, homestays and packages, and follows the orders through payment to refund.
 * Each test opens an order form with the house and, where needed, the nights in its query, fills
 * in travellers through `choose` and submits. Requests are counted, delayed by a fault or given
 * altered answers, to show that one booking stays one order whatever happens on the way. The lower
 * pages remain in the stack, so their locators are used again after going back.
 */
import type { Page } from '@playwright/test'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber, signIn } from './support/session'

const hotel = '/sub/hotel/pages'
/**
 * Adds whole days of 86,400,000 ms and keeps the first ten characters of the ISO form: year, month
 * and day in UTC. Ends of months need no care, since the sum is made in milliseconds.
 */
const dayAfter = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10)

test.use({ provoked: ['/thirdPlaceOrder'] })

/** Chooses somebody for a field of the form, from the first on. */
async function choose(page: Page, field: number, name: string) {
  const people = page.getByRole('dialog').filter({ hasText: '选择常用旅客' })
  // `field` counts from 0, in the order of the buttons on the form.
  await page.getByRole('button', { name: '常用旅客' }).nth(field).tap()
  await people.getByRole('button', { name }).first().tap()
  await people.getByRole('button', { name: '确定' }).tap()
  // Waits until the sheet is gone; otherwise the next tap on the form could meet the sheet
  // instead.
  await expect(people).toBeHidden()
}

test('a guest signs in on the way, books a room once, pays what the nights come to, and gives it back', async ({ page }) => {
  let orders = 0
  // Counts requests as they are sent, so one whose answer gets lost is counted too.
  page.on('request', (request) => request.url().endsWith('/thirdPlaceOrder') && orders++)
  // Arrival in 5 days and departure in 7 make two nights. The JSON has quotes and brackets, which
  // must be encoded to pass through a query.
  const date = encodeURIComponent(JSON.stringify([dayAfter(5), dayAfter(7)]))
  await openApp(page, `${hotel}/home/confirm-an-order-type/index?id=2002&houseId=200212&businessType=1&date=${date}`)
  const form = screen(page, `${hotel}/home/confirm-an-order-type/index`)
  await form.getByRole('button', { name: '去登录' }).tap()
  await enterNumber(page)
  await choose(page, 0, '龙建国')
  await choose(page, 1, '杨秀英')

  // Laid only after the form has read the room, so the form knows the old rule and the next
  // reading brings the new one. A string pattern replaces just the first match.
  await page.route('**/txfcHotel/roomDetail', async (route) => {
    const answer = await (await route.fetch()).text()
    await route.fulfill({ contentType: 'application/json', body: answer.replace('"cancelType":1', '"cancelType":0') })
  })
  await form.getByRole('button', { name: '提交订单' }).tap()
  // The changed rule stops the submission. The user has to see it and submit again, and the count
  // of 1 further down includes this first try.
  await page.getByRole('alertdialog').filter({ hasText: '退订规则刚刚有变动，请确认后再次提交。' }).getByRole('button').tap()
  await expect(form.getByText('该订单不可被取消更改，若未入住费用将不予退还')).toBeVisible()

  // The order goes out but its answer doesn't come back. The app must still find its way to the
  // bill without ordering twice.
  await page.request.post('/-/control/faults', { data: { path: '/thirdPlaceOrder', kind: 'lost', times: 1 } })
  // Read before the form is left, to be compared with the amount on the bill.
  const sum = await form.locator('.pay-bar b').innerText()
  await form.getByRole('button', { name: '提交订单' }).tap()
  const bill = screen(page, `${hotel}/home/pay-order/index`)
  await expect(bill.locator('main')).toContainText(sum)
  expect(orders).toBe(1)

  const list = `${hotel}/order/index`
  await pushPage(page, list)
  await expect(screen(page, list).getByRole('article').first().getByRole('timer')).toBeVisible()
  // Returns from the list to the bill, which was left open underneath and can still be paid.
  await page.goBack()

  await bill.getByRole('button', { name: '发起支付' }).tap()
  await page.getByText('确认支付').tap()
  await screen(page, '/pages/pay-success/index').getByText('查看订单').tap()
  const order = screen(page, `${hotel}/order/housang-order-details/index`)
  await order.getByRole('button', { name: '申请退款' }).tap()
  const refund = screen(page, `${hotel}/order/refund-application/index`)
  // Submitted without a description first, which is refused; the page keeps its state for the
  // second try.
  await refund.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('请输入退款说明')).toBeVisible()
  await refund.getByPlaceholder('退款说明').fill('行程有变')
  await refund.getByRole('button', { name: '提交' }).tap()
  await refund.getByRole('button', { name: '确认' }).tap()
  await expect(order.getByRole('heading', { name: '售后中' })).toBeVisible()
})

test('pays the homestay that was ordered, though its service refused at first to tell of the order, and gives it back', async ({ page }) => {
  let orders = 0
  page.on('request', (request) => request.url().endsWith('/thirdPlaceOrder') && orders++)
  const date = encodeURIComponent(JSON.stringify([dayAfter(5), dayAfter(7)]))
  const path = `${hotel}/home/confirm-pms-order/index`
  await signIn(page)
  await pushPage(page, `${path}?houseId=300312&date=${date}`)
  const form = screen(page, path)
  for (const field of [0, 1]) await choose(page, field, '杨秀英')
  // The order itself succeeds and only the question about it is refused. The second submission
  // must take up the existing order, which the count of 1 confirms.
  await page.request.post('/-/control/faults', { data: { path: '/thirdQueryForDetail', kind: 'refuse', times: 1 } })
  await form.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('当前访问人数较多，请稍后再试')).toBeVisible()
  await form.getByRole('button', { name: '提交订单' }).tap()
  await screen(page, `${hotel}/home/pay-order/index`).getByRole('button', { name: '发起支付' }).tap()
  expect(orders).toBe(1)

  await page.getByText('确认支付').tap()
  await screen(page, '/pages/pay-success/index').getByText('查看订单').tap()
  const order = screen(page, `${hotel}/order/pms-order-details/index`)
  await order.getByRole('button', { name: '申请退款' }).tap()
  const refund = screen(page, `${hotel}/order/refund-application/index`)
  // With this reason chosen, the refund goes through without a description.
  await refund.getByText('商家无法接待').tap()
  await refund.getByRole('button', { name: '提交' }).tap()
  await refund.getByRole('button', { name: '确认' }).tap()
  await expect(order.getByRole('heading', { name: '售后中' })).toBeVisible()
})

test('books for a guest as he is after an edit, also when the sheet is closed without a new choice, but for none who lost his verification by it', async ({ page }) => {
  const date = encodeURIComponent(JSON.stringify([dayAfter(5), dayAfter(7)]))
  const path = `${hotel}/home/confirm-pms-order/index`
  await signIn(page)
  await pushPage(page, `${path}?houseId=300112&date=${date}`)
  const form = screen(page, path)
  await choose(page, 0, '龙建国')
  await form.getByRole('button', { name: '常用旅客' }).first().tap()
  await form.getByRole('button', { name: '编辑龙建国' }).tap()
  const editor = screen(page, '/sub/mine/pages/common-info/add-guest/index')
  // Waits until the editor has loaded the traveller; a value filled in earlier could be
  // overwritten by the loading.
  await expect(editor.getByLabel('中文姓名')).toHaveValue('龙建国')
  await editor.getByLabel('中文姓名').fill('龙建华')
  await editor.getByRole('checkbox').check()
  await editor.getByRole('button', { name: '保 存' }).tap()
  // Closing is not confirming, yet the traveller already chosen must appear on the form under his
  // new name.
  await form.getByRole('dialog').getByRole('button', { name: '关闭' }).tap()
  await expect(form.getByPlaceholder('请选择住客姓名')).toHaveValue('龙建华')

  await form.getByRole('button', { name: '常用旅客' }).first().tap()
  await form.getByRole('button', { name: '编辑龙建华' }).tap()
  await expect(editor.getByLabel('中文姓名')).toHaveValue('龙建华')
  // Changing the number costs him his verification, as the alert says. The form then has to drop
  // him, so the name field ends up empty.
  await editor.getByLabel('手机号').fill('13908510004')
  await editor.getByRole('checkbox').check()
  await editor.getByRole('button', { name: '保 存' }).tap()
  await page.getByRole('alertdialog').filter({ hasText: '当前【龙建华】未实名认证' }).getByRole('button').tap()
  await form.getByRole('dialog').getByRole('button', { name: '关闭' }).tap()
  await expect(form.getByPlaceholder('请选择住客姓名')).toHaveValue('')
})

test('orders as many packages as the stepper shows when no more are left, and is reminded of them anywhere but on their order', async ({ page }) => {
  // Set before the page opens, so the form never sees another stock. The `g` flag changes every
  // stock figure in the answer to 1.
  await page.route('**/hot/detailForPay/*', async (route) => {
    const answer = await (await route.fetch()).text()
    await route.fulfill({ contentType: 'application/json', body: answer.replace(/"remnantInventory":\d+/g, '"remnantInventory":1') })
  })
  await signIn(page)
  await pushPage(page, `${hotel}/home/confirm-an-order/index?id=5001&roomId=50011`)
  const form = screen(page, `${hotel}/home/confirm-an-order/index`)
  const count = form.getByRole('spinbutton')
  await form.getByRole('button', { name: '增加数量' }).tap()
  await expect(page.getByText('剩余库存不足')).toBeVisible()
  await expect(count).toHaveValue('1')
  // A typed number is cut down like a stepped one: with 1 left, 7 becomes 1.
  await count.fill('7')
  await expect(count).toHaveValue('1')

  await choose(page, 0, '杨秀英')
  await form.getByRole('button', { name: '提交订单' }).tap()
  const pay = screen(page, `${hotel}/home/pay-order/index`).getByRole('button', { name: '发起支付' })
  // The bill must have opened before going back, or the step would leave another page.
  await expect(pay).toBeVisible()
  await page.goBack()
  await page.getByRole('alertdialog').getByRole('button', { name: '查看订单' }).tap()
  const payAgain = screen(page, `${hotel}/order/hot-order-details/index`).getByRole('button', { name: '去支付' })
  await payAgain.tap()
  await expect(pay).toBeVisible()
  await page.goBack()
  // Back on the order itself no reminder may appear; a dialog lying over the button would block
  // this tap.
  await payAgain.tap()
  await expect(pay).toBeVisible()
})
