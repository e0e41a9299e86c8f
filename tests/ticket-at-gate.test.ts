import type { Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const orderPage = '/sub/ticket/pages/order-detail/index'
const scenic = '/-/gateway/scenic/api'

/** A free ticket to the falls, which lead on to their coupons behind the gate. */
async function orderTicket(page: Page, token: string): Promise<string> {
  const answer = await page.request.post(`${scenic}/order/client/scenic/order/placeOrder`, {
    headers: { Authorization: token },
    data: {
      productId: '100104',
      quantity: 1,
      useStartTime: `${new Date(Date.now() + 86_400_000).toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' })} 00:00:00`,
      purchaserName: '杨秀英',
      purchaserPhone: '13800000001',
    },
  })
  return ((await answer.json()) as { data: string }).data
}

test('opens the gate with a ticket whose network is gone, and tells when it was used', async ({ page, context }) => {
  const orderId = await orderTicket(page, await signIn(page))
  await pushPage(page, `${orderPage}?orderId=${orderId}`)
  const order = screen(page, orderPage)
  const code = order.getByAltText('入园二维码')
  await expect(order.getByText('待检票').first()).toBeVisible()
  await expect(code).toBeVisible()

  await context.route('**/-/**', (route) => route.abort('aborted'))
  await page.reload()
  await expect(order.getByText('没有网络也能出示入园码')).toBeVisible()
  expect(await code.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBeGreaterThan(0)

  await context.unroute('**/-/**')
  await order.getByRole('button', { name: '重试' }).tap()
  await expect(order.getByText('没有网络也能出示入园码')).toBeHidden()

  await page.request.post(`${scenic}/gate/check`, { data: { code: orderId } })
  await expect(screen(page, '/pages/index/special')).toBeVisible()
  await page.goBack()
  await expect(order.getByText('票已经用过了')).toBeVisible()
  await expect(code).toBeHidden()
})
