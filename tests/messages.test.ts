/*
 * Opens the message centre, follows an order message to the order's page and goes back to see the
 * mark for new messages gone.
 */
import { expect, screen, test } from './support/app'
import { signIn } from './support/session'

const center = '/sub/message/pages/index'
const orders = '/sub/message/pages/order-message/index'

test('follows a message to its order, and finds it marked as read', async ({ page }) => {
  await signIn(page)
  await screen(page, '/pages/mine/index').getByText('消息中心').tap()
  const entry = screen(page, center).getByRole('button', { name: '订单出行' })
  await expect(entry.getByLabel('有新消息')).toBeVisible()
  await entry.tap()

  const message = screen(page, orders).getByRole('listitem').first()
  // Takes the first run of twelve or more digits. Without a match orderId is undefined, and the
  // next step looks for the text "undefined" and fails.
  const [orderId] = /\d{12,}/.exec((await message.getByText('订单编号').textContent()) ?? '') ?? []
  await message.getByRole('button', { name: '查看详情' }).tap()
  await expect(screen(page, '/sub/ticket/pages/order-detail/index').getByText(String(orderId)).first()).toBeVisible()

  await page.goBack()
  await page.goBack()
  // The entry has to be back on screen first, or the check for the hidden mark would pass on an
  // empty page.
  await expect(entry).toBeVisible()
  await expect(entry.getByLabel('有新消息')).toBeHidden()
})
