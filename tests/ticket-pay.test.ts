/*
 * Buys tickets from the order form to the cashier, and checks that the sum shown is the sum asked
 * and that one purchase sends one order. `openPay` signs in and waits until the form is ready;
 * `countOrders` then listens to the requests, so it must be called before the submit that counts.
 * Product ids and phone numbers choose the case: other prices, a lost answer, a user yet to be
 * verified. Flows wait for a visitor or a sum to appear before they submit, because the form goes
 * on filling in after it opens.
 */
import type { Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const pay = '/sub/ticket/pages/pay/index'
const paid = '/pages/pay-success/index'
const mine = '/pages/mine/index'

/**
 * Without a number, the default user of `enterNumber` signs in. The form counts as ready when a
 * day is already pressed, on a button named like 05-17, and the contact part is there. `submit`
 * comes back untapped.
 */
async function openPay(page: Page, id: string, mobile?: string) {
  await signIn(page, mobile)
  await pushPage(page, `${pay}?id=${id}`)
  const form = screen(page, pay)
  const submit = form.getByRole('button', { name: '提交订单' })
  await expect(form.getByRole('button', { name: /\d\d-\d\d/, pressed: true }).first()).toBeVisible()
  await expect(form.getByText('联系人')).toBeVisible()
  return { form, submit }
}

/**
 * The returned array goes on growing with each request that leaves. It counts orders sent, not
 * orders answered.
 */
const countOrders = (page: Page) => {
  const orders: string[] = []
  page.on('request', (request) => request.url().endsWith('/placeOrder') && orders.push(request.url()))
  return orders
}

test('buys tickets of a session for two with a coupon, and pays the sum that the page shows', async ({ page }) => {
  const { form, submit } = await openPay(page, '100102')
  await form.getByText('更多日期').tap()
  await form.getByRole('button', { name: /^\d{4}-\d\d-\d\d$/, disabled: false }).last().tap()
  // The session is either on the form itself or behind 更多, whichever comes first. If it was on the
  // form, the next tap just meets it again; if not, it picks the session from the opened list.
  await form.getByText('14:00-16:00').or(form.getByText('更多', { exact: true })).first().tap()
  await form.getByText('14:00-16:00').last().tap()
  await form.locator('.van-stepper__plus').tap()
  await expect(form.locator('footer b')).toHaveText('¥280.00')
  await submit.tap()
  // Two tickets need two visitors and one is ticked, so the form refuses and names the 1 that is
  // missing.
  await expect(page.getByText('还需选择 1 位游客')).toBeVisible()
  await form.getByText('杨小满').last().tap()
  await expect(form.getByText('还需选择')).toBeHidden()
  const orders = countOrders(page)
  // Three clicks within one task leave the page no time to redraw the button as disabled between
  // them. The app itself has to let only the first through.
  await submit.evaluate((button: HTMLButtonElement) => [1, 2, 3].forEach(() => button.click()))
  await expect(page.getByText('¥280.00')).toBeVisible()
  await page.getByText('确认支付').tap()
  await expect(screen(page, paid)).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('orders at the sum that the page comes to show, also right after the number has changed', async ({ page }) => {
  const { form, submit } = await openPay(page, '100109')
  const total = form.locator('footer b')
  await expect(total).toHaveText('¥42.50')
  // The terms of a coupon lead nowhere but back to the form.
  await form.getByRole('button', { name: /^平台优惠券/ }).tap()
  await page.getByRole('dialog').locator('.coupon-card-scope').first().tap()
  const terms = screen(page, '/sub/mine/pages/coupon/detail/index')
  await expect(terms.getByText('使用规则')).toBeVisible()
  // A count of 0 would also hold on a page that is still empty, so the terms must be visible
  // first.
  await expect(terms.getByRole('button', { name: /去使用|立即领取/ })).toHaveCount(0)
  await page.goBack()
  await page.getByRole('button', { name: '确定', exact: true }).tap()

  const count = form.getByRole('spinbutton')
  await count.fill('12')
  // Twelve is more than the form allows; it falls back to 5, and the sum has to follow the
  // corrected number.
  await expect(count).toHaveValue('5')
  await expect(total).toHaveText('¥230.00')
  await count.fill('1')
  await expect(total).toHaveText('¥42.50')

  // From here the coupons for a changed number come a second late. The field is emptied and
  // submitted at once, and the cashier must still ask ¥42.50, the sum for one ticket, not one from
  // a half-finished reckoning.
  await page.request.post('/-/control/faults', { data: { path: 'queryUsableCoupon', kind: 'slow', delay: 1000 } })
  await form.locator('.van-stepper__input').fill('')
  await submit.tap()
  await expect(page.getByText('¥42.50')).toBeVisible()
})

// The user and the product together make the price, so each row signs in with a number of its own.
for (const [what, mobile, id, sum] of [
  ['a student’s ticket for a guest of his agency', '13800000011', '100103', '¥63.75'],
  ['a relative’s ticket for the hour at which he goes himself', '13800000014', '100116', '¥75.00'],
] as const) {
  test(`buys ${what}`, async ({ page }) => {
    const { form, submit } = await openPay(page, id, mobile)
    await expect(form.getByText('游客1')).toBeVisible()
    await submit.tap()
    await expect(page.getByText(sum)).toBeVisible()
  })
}

test.describe('on a bad line', () => {
  // Parts of the addresses that fail below, which the check for hidden faults would otherwise
  // report.
  test.use({ provoked: ['/placeOrder', '/queryOrderListForClient'] })

  test('finds the order again when its answer was lost, and pays that one', async ({ page }) => {
    const { form, submit } = await openPay(page, '101610')
    await expect(form.getByText('游客1')).toBeVisible()
    const orders = countOrders(page)
    // The order goes out but its answer is lost, and now the list of orders can't be read either.
    // The app can't tell whether the order exists, so it must say so instead of ordering again.
    await page.route('**/queryOrderListForClient', (route) => route.abort())
    await submit.tap()
    await expect(page.getByText('没有收到下单结果')).toBeVisible()
    await page.getByText('确定', { exact: true }).tap()
    await page.unroute('**/queryOrderListForClient')
    // The list can be read again, so this submit has to find the first order; a second
    // `placeOrder` would make the count 2.
    await submit.tap()
    await expect(page.getByText('确认支付')).toBeVisible()
    expect(orders).toHaveLength(1)
  })
})

test('goes back from the cashier and on with the order that waits there', async ({ page }) => {
  const { form, submit } = await openPay(page, '101605')
  await expect(form.getByText('游客1')).toBeVisible()
  const orders = countOrders(page)
  await submit.tap()
  await expect(page.getByText('确认支付')).toBeVisible()
  await page.goBack()
  // The form is no longer under the cashier: one step back leads to the personal tab.
  await expect(screen(page, mine)).toBeVisible()
  await expect(page.getByRole('alertdialog')).toContainText('订单还在等您付款')

  await pushPage(page, `${pay}?id=101605`)
  // `form` is looked up by its path, so it now matches the newly opened page.
  await expect(form.getByText('游客1')).toBeVisible()
  await submit.tap()
  // That one holds the coupon.
  await page.getByRole('menuitem', { name: '支付原订单' }).tap()
  await expect(page.getByText('确认支付')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('asks no more for an order once its page is left', async ({ page }) => {
  const { form, submit } = await openPay(page, '101609')
  await expect(form.getByText('游客1')).toBeVisible()
  // Turns the wait into an answer: true as soon as a request goes out, false when the time runs
  // out, instead of an error.
  const polled = (timeout?: number) => page.waitForRequest(/queryAsynOrder/, { timeout }).then(() => true, () => false)
  const asked = polled()
  await submit.tap()
  expect(await asked).toBe(true)
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
  await expect(page.getByText('正在生成订单...')).toBeHidden()
  // Here the timeout is the hoped-for result: 2500 ms without a question after the page was left.
  expect(await polled(2500)).toBe(false)
})

test('lets the user prove who he is on the way to a ticket that asks for it', async ({ page }) => {
  const { form, submit } = await openPay(page, '101606', '13800000007')
  await expect(form.getByText('游客1')).toBeVisible()
  await submit.tap()
  await page.getByRole('button', { name: '去认证' }).tap()
  const facts = screen(page, '/sub/real-name/pages/id-card-certification/index')
  await facts.getByRole('textbox', { name: '真实姓名' }).fill('侗寨阿妹')
  await facts.getByRole('textbox', { name: '证件号' }).fill('52010219900307001X')
  await facts.getByRole('checkbox').tap()
  await facts.getByRole('button', { name: '同意协议并提交' }).tap()
  await screen(page, '/sub/real-name/pages/id-card-success/index').getByText('您已实名认证').waitFor()
  // One step back from the success page leads straight to the form, without the page for the
  // identity card.
  await page.goBack()
  await expect(form).toBeVisible()
  await submit.tap()
  await expect(page.getByText('¥25.00')).toBeVisible()
})

test('adds a new visitor to those who were ticked before', async ({ page }) => {
  const { form } = await openPay(page, '100101')
  // The coupons of each number are read behind a mask, which would take the next tap.
  for (const sum of ['¥280.00', '¥430.00']) {
    // Two taps take the number from 1 to 3; each sum shows that the form has caught up.
    await form.locator('.van-stepper__plus').tap()
    await expect(form.locator('footer b')).toHaveText(sum)
  }
  await expect(form.getByText('游客1')).toBeVisible()
  await form.getByRole('button', { name: '新增/' }).last().tap()
  const sheet = page.locator('.van-popup').filter({ hasText: '选择身份证认证游客' })
  // Ticked but not confirmed yet. The way to the traveller's page and back must keep this tick, so
  // that with the visitor already on the form and the new one all three places are filled.
  await sheet.getByText('杨小满').tap()
  await sheet.getByText('添加常用旅客').tap()
  const traveller = screen(page, '/sub/mine/pages/common-info/add-guest/index')
  await traveller.getByRole('checkbox').tap()
  await traveller.getByLabel('中文姓名').fill('杨奶奶')
  await traveller.getByLabel('证件号码').fill('520102195602034420')
  await traveller.getByLabel('手机号+86').fill('13900007777')
  await traveller.getByRole('button', { name: '保 存' }).tap()
  await expect(sheet.getByText('杨奶奶')).toBeVisible()
  await sheet.getByText('确定').tap()
  await expect(form.getByText('还需选择')).toBeHidden()
  // The new visitor comes third, behind those ticked before, and replaces none of them.
  await expect(form.getByText('游客3 杨奶奶')).toBeVisible()
})
