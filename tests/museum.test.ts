/*
 * Books a museum visit as a guest who signs in halfway, loses the answer to the booking request,
 * and still has to reach a valid order. The verification code is then read from that order and
 * handed to the gate's own endpoint, after which the app is expected to move on by itself.
 */
import { expect, openApp, screen, test } from './support/app'
import { enterNumber } from './support/session'

const venuePage = '/sub/enjoy/pages/g-venue/detail'
const visitPage = '/sub/enjoy/pages/order/g-venue/detail'

test.use({ provoked: ['/appointEncrypt'] })

test('takes a guest to the museum with his family, though the answer to his request is lost, and on to coupons behind its door', async ({ page }) => {
  await openApp(page, `${venuePage}?id=8301&reservationId=98301`)
  const venue = screen(page, venuePage)
  // Today's sessions may be over.
  const tomorrow = venue.getByRole('button', { name: /\d\d-\d\d/ }).nth(1)
  await tomorrow.tap()
  await expect(tomorrow).toHaveAttribute('aria-pressed', 'true')
  const session = venue.getByRole('button', { name: '可预约' }).first()
  await session.tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap()
  await enterNumber(page)
  // The first tap led to signing in instead of the form, so the session is chosen again.
  await session.tap()

  const form = screen(page, '/sub/enjoy/pages/g-venue/order')
  await form.getByRole('button', { name: '龙建国' }).tap()
  // Set just before submitting and for one request, so a repeated request gets its answer.
  await page.request.post('/-/control/faults', { data: { path: '/appointEncrypt', kind: 'lost', times: 1 } })
  await form.getByRole('button', { name: '提交预约信息' }).tap()
  await page.getByRole('button', { name: '完成' }).tap()
  await page.getByRole('button', { name: '查看订单' }).tap()

  const visit = screen(page, visitPage)
  await expect(visit.getByText('游客信息（共2人）')).toBeVisible()
  await expect(visit.getByAltText('入园二维码')).toBeVisible()
  const code = await visit.getByText('核销码：').getByRole('strong').textContent()
  // Plays the part of the gate, which talks to the service and not to the page.
  const door = await page.request.post('/-/gateway/fun/api/gate/check', { data: { code } })
  expect(door.ok()).toBe(true)
  await expect(screen(page, '/pages/index/special')).toBeVisible()
  await page.goBack()
  // One mark for each of the two visitors named on the order.
  await expect(visit.getByText('核销成功')).toHaveCount(2)
})
