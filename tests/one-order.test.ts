/*
 * Checks, by counting unpaid orders at the service, that a purchase leaves one order behind
 * however often its form is submitted. The forms table gives each kind of purchase its address and
 * its own way of being filled in, and the first two tests run once for each entry. Filling ends
 * with a wait for the discount, because the sum is read right afterwards. Every test takes the
 * count before opening the form and compares it at the end; the last pair changes coupons between
 * two submits.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

test.use({ provoked: ['/placeOrder', '/queryAsynOrder', '/queryOrderListForClient'] })

/** The booker and the travellers are chosen alike, one section after the other. */
const forms = {
  ticket: {
    path: '/sub/ticket/pages/pay/index',
    query: '?id=100101',
    // The same name appears in both sections. Here the booker's button is the first of them, on
    // the route form the last.
    booker: (form: Locator, name: string) => form.getByRole('button', { name, exact: true }).first(),
    async fill(form: Locator) {
      // This form fills itself in, so there is nothing to tap: the checks wait for the date, the
      // traveller and the discount.
      await expect(form.getByRole('button', { name: /^周/, pressed: true })).toBeVisible()
      await expect(form.getByText('游客1')).toBeVisible()
      await expect(form.getByText('已优惠')).toBeVisible()
    },
  },
  route: {
    path: '/sub/road/pages/order-pay/index',
    query: '?productId=4004',
    booker: (form: Locator, name: string) => form.getByRole('button', { name, exact: true }).last(),
    async fill(form: Locator) {
      // The last button of this name chooses the booker, the first one the traveller.
      await form.getByRole('button', { name: '杨秀英', exact: true }).last().tap()
      await form.getByRole('button', { name: '杨秀英', exact: true }).first().tap()
      await expect(form.getByRole('button', { name: /^平台优惠券/ })).toBeVisible()
    },
  },
}
type Form = (typeof forms)[keyof typeof forms]

async function open(page: Page, { path, query, fill }: Form) {
  await pushPage(page, path + query)
  const form = screen(page, path)
  await fill(form)
  // innerText takes whatever the footer shows at that moment, so fill must have waited for the
  // discounts before this. The sum is a plain string and doesn't follow later changes of the form.
  return { form, submit: form.getByRole('button', { name: '提交订单' }), sum: await form.locator('footer b').innerText() }
}

/** What the services have, whatever the app thinks of it. */
async function unpaidOrders(page: Page, token: string) {
  // One page of 100 is read, so the counts can be compared as long as the account has fewer unpaid
  // orders than that.
  const answer = await page.request.post('/-/gateway/api/userOrder/getPage', { data: { page: 1, pageSize: 100, orderStatus: 1, userId: '2013800000001' }, headers: { Authorization: token } })
  return ((await answer.json()) as { data: { data: { price: number }[] } }).data.data
}

for (const [name, business] of Object.entries(forms)) {
  test(`asks who gets the ${name} when another one books than for the order that waits, and buys it once, at the sum shown`, async ({ page }) => {
    const token = await signIn(page)
    // The account may have unpaid orders already, so the tests compare with this number and not
    // with zero.
    const before = (await unpaidOrders(page, token)).length
    const { submit, sum } = await open(page, business)
    await submit.tap()
    await expect(page.getByText('确认支付')).toBeVisible()
    // Leaving the cashier keeps the order unpaid, and that is the order the second submit runs
    // into.
    await page.goBack()
    await page.getByRole('alertdialog').getByRole('button', { name: '稍后再说' }).tap()

    const again = await open(page, business)
    // Another booker makes the second purchase differ from the waiting order, which is why the
    // user is asked.
    await business.booker(again.form, '龙建国').tap()
    await again.submit.tap()
    await expect(page.getByText('：原来杨秀英，现在龙建国')).toContainText('证件号：与原来不同')
    await page.getByRole('menuitem', { name: '取消原订单，重新下单' }).tap()
    // The coupon of the first order is free again.
    await expect(page.getByText('确认支付')).toBeVisible()
    await expect(page.getByText(sum).last()).toBeVisible()
    // With 3 unpaid orders before, the first submit makes 4, cancelling goes back to 3 and the new
    // order makes 4 again.
    expect(await unpaidOrders(page, token)).toHaveLength(before + 1)
  })

  test(`sends nothing twice while a busy service may still take the ${name}, also after a restart`, async ({ page }) => {
    const token = await signIn(page)
    const before = (await unpaidOrders(page, token)).length
    const { submit } = await open(page, business)
    await page.request.post('/-/control/faults', { data: { path: '/placeOrder', kind: 'lost', times: 1 } })
    // The lost answer hides whether the order was placed, and this cuts off the list that could
    // tell. The app is left not knowing, and must not send the order again.
    await page.route('**/queryOrderListForClient', (route) => route.abort())
    await submit.tap()
    const unknown = page.getByRole('alertdialog').filter({ hasText: '没有收到下单结果' })
    await unknown.getByRole('button').tap()
    await submit.tap()
    await unknown.getByRole('button').tap()
    await page.reload()
    // The form comes back by itself after the reload, so it isn't opened or filled again here.
    // Submitting has to wait until it is drawn.
    await expect(screen(page, business.path).getByText(/^(游客|出行人)1/)).toBeVisible()
    await submit.tap()
    await unknown.getByRole('button').tap()
    // Three submits, one order. The count is asked for on another path, which the blocked route
    // doesn't touch.
    expect(await unpaidOrders(page, token)).toHaveLength(before + 1)
    // From here on the app can find the waiting order, so the next submit offers to pay it instead
    // of reporting an unknown result.
    await page.unroute('**/queryOrderListForClient')
    await submit.tap()
    // By now the form is without the coupon that the order holds.
    await page.getByRole('menuitem', { name: '支付原订单' }).tap()
    await expect(page.getByText('确认支付')).toBeVisible()
    expect(await unpaidOrders(page, token)).toHaveLength(before + 1)
  })
}

// Both directions of the same change: the coupon takes 20 off 150, so it is either added or
// removed between the two submits.
for (const [ordered, shown] of [
  ['¥150.00', '¥130.00'],
  ['¥130.00', '¥150.00'],
] as const) {
  test(`asks the cashier for ${shown} as the form shows, though ${ordered} was ordered with other coupons`, async ({ page }) => {
    const token = await signIn(page)
    const before = (await unpaidOrders(page, token)).length
    const { form, submit, sum } = await open(page, forms.ticket)
    // A locator is looked up anew at each check, so unlike sum it follows the coupon being
    // switched.
    const total = form.locator('footer b')
    // The same three taps put the coupon on and take it off, depending on its state.
    async function togglePlatformCoupon() {
      await form.getByRole('button', { name: /^平台优惠券/ }).tap()
      await page.getByRole('button', { name: '满100减20' }).tap()
      await page.getByRole('button', { name: '确定', exact: true }).tap()
    }
    // Brings the form to the sum to be ordered. If it opens at ¥130.00 and ¥150.00 is wanted, one
    // switch removes the coupon; if the sums agree, nothing is tapped.
    if (sum !== ordered) await togglePlatformCoupon()
    await expect(total).toHaveText(ordered)
    // The refusal hits the query for the result and not the placing, so an order exists although
    // the user is told to try later.
    await page.request.post('/-/control/faults', { data: { path: '/queryAsynOrder', kind: 'refuse', times: 1 } })
    await submit.tap()
    await expect(page.getByText('当前访问人数较多，请稍后再试')).toBeVisible()
    await togglePlatformCoupon()
    await expect(total).toHaveText(shown)
    await submit.tap()
    await expect(page.getByText(`应付：原来${ordered}，现在${shown}`)).toBeVisible()
    await page.getByRole('menuitem', { name: '取消原订单，重新下单' }).tap()
    await expect(page.getByText('确认支付')).toBeVisible()
    // Looked for inside the dialog, since the form may show the same sum.
    await expect(page.getByRole('dialog').getByText(shown)).toBeVisible()
    expect(await unpaidOrders(page, token)).toHaveLength(before + 1)
  })
}
