import type { Page } from '@playwright/test'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const orderPage = '/sub/ticket/pages/order-detail/index'
const hub = '/sub/mine/pages/order/index'
const wallet = '/sub/enjoy/pages/wallet/index'
const scenic = '/-/gateway/scenic/api'

/** A free ticket to the falls, which lead on to their coupons behind the gate. */
async function orderTicket(page: Page, token: string): Promise<string> {
  // `page.request` shares the cookies of the browser context, so the order lands in this flow's
  // own world. The session isn't among them, so the token goes along in the header.
  const ask = async (call: string, data: object) => {
    const answer = await page.request.post(`${scenic}/order/client/scenic/order/${call}`, { headers: { Authorization: token }, data })
    return (await answer.json()).data
  }
  // The Swedish locale writes a date as year-month-day, such as 2031-03-02, and in local time,
  // where `toISOString` could name another day.
  const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString('sv')
  const session = { periodId: '', periodStartTime: '', periodEndTime: '', useStartTime: `${tomorrow} 00:00:00`, useEndTime: `${tomorrow} 00:00:00` }
  const buyer = { purchaserName: '杨秀英', purchaserPhone: '13800000001', purchaserCardNo: '', purchaserIdentifyType: '', purchaserOpenId: '' }
  const unused = { saleMerchantId: '', businessTypeId: '', payMethod: '', orderPersonList: [], receiptInfo: {}, originChannel: '', couponInfos: [] }
  const orderId: string = await ask('placeOrder', { productId: '100104', quantity: 1, ...session, ...buyer, ...unused })
  // An order is placed asynchronously: its id comes first, and the result has to be asked for
  // until it says that nothing is to be paid.
  await expect.poll(() => ask('queryAsynOrder', { orderId, callbackUrl: '/' })).toMatchObject({ noPayment: true })
  return orderId
}

test('opens the gate with a ticket when the network is gone, and tells when it was used', async ({ page, context }) => {
  const orderId = await orderTicket(page, await signIn(page))
  const ticket = '6周岁以下儿童免费票'
  await pushPage(page, `${hub}?type=2`)
  await screen(page, hub).getByText(ticket).tap()
  const order = screen(page, orderPage)
  const code = order.getByAltText('入园二维码')
  await expect(order.getByText('待检票').first()).toBeVisible()
  await expect(code).toBeVisible()

  // The wallet opens it by another number.
  await pushPage(page, wallet)
  await expect(screen(page, wallet).getByText(ticket)).toBeVisible()
  // Cut only once the wallet shows the ticket. From here on the code must come from what the app
  // has kept.
  await context.route('**/-/**', (route) => route.abort('aborted'))
  await screen(page, wallet).getByText(ticket).tap()
  await expect(code).toBeVisible()
  await page.reload()
  await expect(order.getByText('没有网络也能出示入园码')).toBeVisible()
  // An image element counts as visible even if its picture is broken; a natural width above 0
  // shows that it was decoded.
  expect(await code.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBeGreaterThan(0)

  // After a restart at the gate no order is found, but the way to its code, long before a weak network gives up.
  const silence = () => undefined
  // This handler neither answers nor aborts, so calls hang as on a weak line instead of failing at
  // once. The route added last goes first, so it hides the aborting one, which takes over again
  // when this one is removed.
  await context.route('**/-/**', silence)
  await openApp(page, '/pages/index/index')
  // The step before changes only the hash; the reload makes it a restart.
  await page.reload()
  const kept = screen(page, '/pages/index/index').getByRole('button', { name: ticket })
  await expect(kept).toBeVisible({ timeout: 8000 })
  await context.unroute('**/-/**', silence)
  await kept.tap()
  await expect(code).toBeVisible()

  await context.unroute('**/-/**')
  await order.getByRole('button', { name: '重试' }).tap()
  await expect(order.getByText('入园方式')).toBeVisible()
  await expect(order.getByText('没有网络也能出示入园码')).toBeHidden()

  await page.request.post(`${scenic}/gate/check`, { data: { code: orderId } })
  // Nobody touches the app after the check at the gate; it has to notice and open this page
  // itself.
  await expect(screen(page, '/pages/index/special')).toBeVisible()
  await page.goBack()
  await expect(order.getByText('票已经用过了')).toBeVisible()
  await expect(code).toBeHidden()
})

test('goes on holding out the same code when somebody before is through the gate, and from any list without a network', async ({ page, context }) => {
  await signIn(page)
  await pushPage(page, '/sub/mine/pages/order/appo-list/index')
  await page.getByText('水上乐园票').first().tap()
  const order = screen(page, orderPage)
  const codes = order.getByText(/^\d{12}$/)
  await expect(codes).toHaveCount(2)
  // `allTextContents` doesn't wait, so the count above must have settled first.
  const [first = '', second = ''] = await codes.allTextContents()
  await order.getByRole('button', { name: '下一个' }).tap()
  await expect(order.getByText('2 / 3')).toBeVisible()

  await page.request.post(`${scenic}/gate/check`, { data: { code: first } })
  await pushPage(page, '/sub/mine/pages/settings/index')
  await page.goBack()
  // The user stood at 2 of 3. With the first code used up, the same place is 1 of 2, and the
  // second code must still be the one in view.
  await expect(order.getByText('1 / 2')).toBeVisible()
  await expect(order.getByText(second)).toBeInViewport()

  // The list of all orders has another number for it.
  await pushPage(page, `${hub}?type=2`)
  const card = screen(page, hub).getByText('水上乐园票').first()
  await expect(card).toBeVisible()
  await context.route('**/-/**', (route) => route.abort('aborted'))
  await card.tap()
  await expect(order.getByText(second)).toBeVisible()
})
