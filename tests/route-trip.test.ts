/*
 * Books one trip and takes it as far as the refund for one of its two travellers, in a single flow
 * where each step builds on the state left by the last. On the way the price is stale, the coupons
 * fail to load and the answer to the order is lost. The sum read from the form ties the parts
 * together: it is looked for at the payment and later picks the order out of the list.
 */
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const road = '/sub/road/pages'

test.use({ provoked: ['/placeOrder', '/queryUsableCoupon'] })

test('books a trip for two on the first day that is left, once over a broken line, and lets one stay at home', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${road}/product-detail/index?id=4002`)
  const route = screen(page, `${road}/product-detail/index`)
  await route.getByRole('button', { name: /^01/ }).tap()
  await expect(route.getByRole('heading', { name: '梵净山', exact: true })).toBeVisible()
  // What the form reads is an hour old by the time of the order.
  const prices = '**/queryCanUseDate'
  // The service is still asked, and only the digits of each currentPrice are replaced, so the form
  // takes 90000 for the price of every day.
  await page.route(prices, async (question) => {
    const answer = await question.fetch()
    await question.fulfill({ response: answer, body: (await answer.text()).replace(/"currentPrice":\d+/g, '"currentPrice":90000') })
  })
  await route.getByRole('button', { name: '立即购买' }).tap()

  const form = screen(page, `${road}/order-pay/index`)
  await expect(form.getByRole('button', { name: '已售罄' })).toBeDisabled()
  const [travellers, booker] = [form.getByRole('button', { name: '杨秀英' }).first(), form.getByRole('button', { name: '杨秀英' }).last()]
  await booker.tap()
  await travellers.tap()
  await expect(form.getByText('已优惠')).toBeVisible()
  // One fault of each kind waits for the coupon query. The order at full price is then declined
  // with 再等等, and the retry has to bring the discount back.
  for (const kind of ['text', 'refuse']) await page.request.post('/-/control/faults', { data: { path: '/queryUsableCoupon', kind, times: 1 } })
  await form.getByRole('button', { name: '杨小满' }).first().tap()
  await expect(form.getByText('点击重试')).toBeVisible()
  await form.getByRole('button', { name: '提交订单' }).tap()
  await page.getByRole('alertdialog').filter({ hasText: '优惠券没有加载出来，按原价下单？' }).getByRole('button', { name: '再等等' }).tap()
  await form.getByText('点击重试').tap()
  await expect(form.getByText('已优惠')).toBeVisible()
  // From here on the real prices come through, so the submission meets one that differs from what
  // the form has read and must ask first.
  await page.unroute(prices)
  await form.getByRole('button', { name: '提交订单' }).tap()
  await page.getByRole('alertdialog').filter({ hasText: '价格刚刚有变动' }).getByRole('button', { name: '确定' }).tap()
  await expect(form.getByText('已优惠')).toBeVisible()
  // Read only after the new price was accepted and the discount is back; an earlier sum might
  // match neither the payment nor the order.
  const sum = await form.locator('footer b').innerText()
  await page.request.post('/-/control/faults', { data: { path: '/placeOrder', kind: 'lost', times: 1 } })
  await form.getByRole('button', { name: '提交订单' }).dblclick()
  await expect(page.getByText(sum)).toBeVisible()
  await page.getByRole('button', { name: '确认支付' }).tap()

  await page.getByRole('button', { name: '查看订单' }).tap()

  const order = screen(page, `${road}/order-detail/index`)
  await expect(order.getByText('1 / 2')).toBeVisible()
  await order.getByRole('button', { name: '申请退款' }).tap()
  const refund = screen(page, `${road}/refund-apply-new/index`)
  await refund.getByRole('checkbox', { name: '杨小满' }).tap()
  await refund.getByRole('radio', { name: '计划有变' }).tap()
  await refund.getByRole('button', { name: '提交退款申请' }).tap()
  await refund.getByRole('button', { name: '确认' }).tap()
  await expect(refund).toBeHidden()

  await pushPage(page, `${road}/order/index`)
  const booked = screen(page, `${road}/order/index`).getByRole('article').filter({ hasText: sum })
  // There is one order in spite of the double click and the lost answer.
  await expect(booked).toHaveCount(1)
  await booked.getByRole('button', { name: '查看退款记录' }).tap()
  await screen(page, `${road}/refund-record/index`).getByRole('button', { name: '查看进度' }).tap()
  const progress = screen(page, `${road}/refund-progress/index`)
  await expect(progress.getByText('游客1：杨小满')).toBeVisible()
})
