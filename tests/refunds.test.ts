/*
 * Checks that a refund or a free reservation is made once and reported truthfully, even when the
 * service's answer never arrives. Two helpers lead to the form and hand back its locators; the
 * tests then arm faults through the control address, confirm, and compare what the page claims
 * with what the records show. The order matters: a fault is armed right before the step it is
 * meant for, and one without a count is deleted before the page is used again.
 */
import type { Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

test.use({ provoked: ['/orderRefundApply', '/queryOrderForClient', '/appoint', '/getAppointList'] })

const ticket = '/sub/ticket/pages'
const hub = '/sub/mine/pages/order/index'

/** The form for some of three tickets, from the list of orders. */
async function openPartialRefund(page: Page) {
  await pushPage(page, `${hub}?type=2`)
  const order = screen(page, hub).getByRole('article').filter({ hasText: '水上乐园票' })
  await order.scrollIntoViewIfNeeded()
  await order.getByText('申请退款').tap()
  await screen(page, hub).getByRole('button', { name: '部分退款' }).tap()
  // Locators look their elements up anew at each use, so order still works after going back from
  // the refund, and form after a reload.
  return { order, form: screen(page, `${ticket}/refund/index`) }
}

test('gives two of three tickets back once, though the answer is lost', async ({ page }) => {
  await signIn(page)
  const { order, form } = await openPartialRefund(page)
  await form.getByRole('checkbox', { name: '龙建国' }).tap()
  await form.getByRole('checkbox', { name: '杨小满' }).tap()
  // At an equal price that is ¥79.20 for each of the two; the third ticket stays out of the sum.
  await expect(form.getByText('¥158.40')).toBeVisible()
  const submit = form.getByRole('button', { name: '提交' })
  // The first try has no reason chosen and stops at the message; the second, with a reason, leads
  // to the confirmation.
  await submit.tap()
  await expect(page.getByText('请选择退款原因')).toBeVisible()
  await form.getByRole('radio', { name: '行程取消' }).tap()
  await submit.tap()
  await page.request.post('/-/control/faults', { data: { path: '/orderRefundApply', kind: 'lost', times: 1 } })
  // The double click is a second chance to send the same refund, besides the lost answer. The
  // single record at the end shows that neither made another.
  await form.getByRole('button', { name: '确认' }).dblclick()

  const refund = screen(page, `${ticket}/refund-detail/index`)
  await expect(refund.getByText('退款中')).toBeVisible()
  await expect(refund.getByText('¥158.40')).toBeVisible()
  // The refund is under way at first and succeeds later, which may take longer than the usual
  // wait.
  await expect(refund.getByText('退款成功').first()).toBeVisible({ timeout: 20_000 })
  await page.goBack()
  await expect(order.getByText('查看退款记录')).toBeVisible()
  await order.getByText('查看退款记录').tap()
  await expect(screen(page, `${ticket}/refund/record`).getByRole('article')).toHaveCount(1)
})

test('warns before another ticket goes back that the chosen one may have gone already, though nobody could tell', async ({ page }) => {
  await signIn(page)
  const { form } = await openPartialRefund(page)
  await form.getByRole('checkbox', { name: '龙建国' }).tap()
  await form.getByRole('radio', { name: '行程取消' }).tap()
  await form.getByRole('button', { name: '提交' }).tap()
  await page.request.post('/-/control/faults', { data: { path: '/orderRefundApply', kind: 'lost', times: 1 } })
  // There is no times here, so this lasts until the delete below: after the lost answer the form
  // can't learn the outcome from the order either, and has to admit it.
  await page.request.post('/-/control/faults', { data: { path: '/queryOrderForClient', kind: 'text' } })
  await form.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('没有收到申请结果')).toBeVisible()
  await page.request.delete('/-/control/faults')

  // The reload drops what the page held in memory, so the warning has to come from something that
  // outlasts it.
  await page.reload()
  await form.getByRole('checkbox', { name: '杨小满' }).tap()
  await form.getByRole('button', { name: '提交' }).tap()
  await expect(form.getByRole('dialog')).toContainText('您之前选择的已不能再退')
})

/** The form for free entry, filled in for one. */
async function openAppointment(page: Page) {
  await pushPage(page, `${ticket}/detail/index?scenicId=1017&reservationId=91017`)
  const spot = screen(page, `${ticket}/detail/index`)
  // Takes the second of the weekday buttons, then the first time that can still be reserved.
  await spot.getByRole('button', { name: /^周/ }).nth(1).tap()
  await spot.getByRole('button', { name: '可预约' }).first().tap()

  const form = screen(page, `${ticket}/appoint/index`)
  await form.getByLabel('姓名').fill('杨秀英')
  await form.getByLabel('手机').fill('13800000001')
  await form.getByLabel('证件号码').fill('52010219880512412x')
  return { spot, form }
}

test('promises no entry to a companion who was added after the answer was lost', async ({ page }) => {
  await signIn(page)
  const { form } = await openAppointment(page)
  await page.request.post('/-/control/faults', { data: { path: '/appoint', kind: 'lost', times: 1 } })
  await page.request.post('/-/control/faults', { data: { path: '/getAppointList', kind: 'text' } })
  await form.getByRole('button', { name: '提交预约信息' }).tap()
  await expect(page.getByText('没有收到预约结果')).toBeVisible()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap()
  await page.request.delete('/-/control/faults')

  // The lost request was for one person only. With a companion added, the day must be reported as
  // already reserved, not as a success for both.
  await form.getByRole('button', { name: '是', exact: true }).tap()
  await form.getByRole('button', { name: '龙建国' }).tap()
  await form.getByRole('button', { name: '提交预约信息' }).tap()
  await expect(page.getByText('你已在当日预约过此景区')).toBeVisible()
})

test('reserves free entry for two, finds its code among the orders and cancels it', async ({ page }) => {
  await signIn(page)
  const { spot, form } = await openAppointment(page)
  await form.getByRole('button', { name: '是', exact: true }).tap()
  await form.getByRole('button', { name: '龙建国' }).tap()
  await form.getByRole('button', { name: '提交预约信息' }).tap()
  await expect(spot).toBeVisible()

  const list = screen(page, '/sub/mine/pages/order/appo-list/index')
  await pushPage(page, '/sub/mine/pages/order/appo-list/index')
  await list.getByRole('tab', { name: '预约订单', exact: true }).tap()
  await list.getByRole('article').filter({ hasText: '贵州省博物馆' }).getByText('贵州省博物馆').last().tap()
  const appointment = screen(page, `${ticket}/appoint-detail/index`)
  await expect(appointment.getByAltText('入园二维码')).toBeVisible()
  // The two are the person filled in by the helper and the companion chosen above.
  await expect(appointment.getByText('(共2人)')).toBeVisible()
  await appointment.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).tap()
  await expect(appointment.getByRole('heading', { name: '已取消' })).toBeVisible()
  await page.goBack()
  // The list was open before the cancellation and has to show it after going back.
  await expect(list.getByText('已取消')).toBeVisible()
  for (const others of ['场馆预约订单', '文娱退款/售后']) {
    await list.getByRole('tab', { name: others }).tap()
    await expect(list.getByRole('article').first()).toBeVisible()
  }
})
