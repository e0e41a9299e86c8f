/*
 * Follows ticket stubs through the wallet: exchanging one for benefits with a driving licence,
 * opening a scanned code without a session, and losing the session in the middle of a lookup. The
 * tests arm faults by a request to the control address, and each fault has to be set before the
 * step that sends the request it is meant for. The second and third tests both end on the page
 * where benefits are chosen, which shows how many stubs were found.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { allowPhotos, pickPhoto } from './support/photo'
import { enterNumber, signIn } from './support/session'

const wallet = '/sub/ticket-wallet/pages/index/index'
const choice = '/sub/ticket-wallet/pages/redeem-detail/index'
const licence = '/sub/ticket-wallet/pages/upload-driving-license/index'
const code = '/sub/ticket-wallet/pages/qr-code/index'

// The same two names serve as `path` when the faults are armed below.
test.use({ provoked: ['exchange-benefit', 'exchange-list'] })

test('exchanges a ticket with a driving licence, once, though the answer is lost', async ({ page }) => {
  await allowPhotos(page)
  await signIn(page)
  await pushPage(page, '/pages/index/special?id=2015612196218281986')
  await screen(page, '/pages/index/special').getByText('去上传票根').tap()
  await screen(page, wallet).getByRole('button', { name: '兑换票根' }).tap()
  await screen(page, '/sub/ticket-wallet/pages/redeem/index').getByText('黄果树瀑布门票').tap()

  const stubs = screen(page, choice)
  await stubs.getByRole('checkbox', { name: '凭票根住半山民宿' }).first().tap()
  // One tap on a checkbox is enough for seven benefits to count as chosen.
  await expect(stubs).toContainText('已选择兑换7个活动权益')
  await stubs.getByRole('button', { name: '确定兑换' }).tap()
  await page.getByRole('button', { name: '上传行驶证兑换消费券' }).tap()
  await pickPhoto(page, screen(page, licence).getByRole('button', { name: '上传行驶证照片' }))
  // The vehicle type appears only after the photo is picked, so this waits for the licence to be
  // read before the exchange goes on.
  await expect(screen(page, licence)).toContainText('小型轿车')

  // Armed only now and for one time, so that just the exchange tapped next loses its answer. The
  // success message must appear without another tap.
  await page.request.post('/-/control/faults', { data: { path: 'exchange-benefit', kind: 'lost', times: 1 } })
  await screen(page, licence).getByRole('button', { name: '继续兑换权益' }).tap()
  await expect(page.getByText('兑换成功！')).toBeVisible()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  await expect(screen(page, wallet).getByRole('listitem').first()).toContainText('黄果树+天星桥+陡坡塘联票')
})

test('a scanned code lets a user go who declines, and leads him on once he signs in and proves who he is', async ({ page }) => {
  await openApp(page, `${code}?ticketRootId=1`)
  const signInPage = screen(page, '/sub/sign-in/pages/by-mobile/index')
  // Declining must lead to the home page, not back to the code page, which would ask for the
  // sign-in again.
  await signInPage.getByRole('button', { name: '返回' }).tap()
  await expect(screen(page, '/pages/index/index')).toBeVisible()

  // The same code once more, this time going through with the sign-in and then the proof of
  // identity.
  await pushPage(page, `${code}?ticketRootId=1`)
  await enterNumber(page, '13800000002')
  await page.getByRole('button', { name: '去认证' }).tap()
  const facts = screen(page, '/sub/real-name/pages/id-card-certification/index')
  await facts.getByRole('textbox', { name: '真实姓名' }).fill('吴志强')
  // The number ends in a small x, and the form must accept it like that.
  await facts.getByRole('textbox', { name: '证件号' }).fill('52010219900307001x')
  await facts.getByRole('checkbox').tap()
  await facts.getByRole('button', { name: '同意协议并提交' }).tap()
  await screen(page, '/sub/real-name/pages/id-card-success/index').getByRole('button', { name: '返回' }).tap()
  await expect(screen(page, choice)).toContainText('查询到您有2张票根')
})

test('a session that runs out while stubs are looked for leads back to them', async ({ page }) => {
  await signIn(page)
  // Set after signing in, so that the session is valid until the stubs are looked for. With
  // `times: 1` the lookup after the second sign-in succeeds.
  await page.request.post('/-/control/faults', { data: { path: 'exchange-list', kind: 'expire', times: 1 } })
  await pushPage(page, `${choice}?id=1`)
  await enterNumber(page, '13800000001')
  await expect(screen(page, choice)).toContainText('查询到您有3张票根')
  // Longer than a page with refused stubs stays open.
  await page.waitForTimeout(3000)
  await expect(screen(page, choice)).toBeVisible()
})
