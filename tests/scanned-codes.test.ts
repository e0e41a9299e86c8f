/*
 * Opens codes as a scan would, by handing the landing page the scanned address in its query, and
 * follows where each one leads: to a raffle, to a page or to a way back home. The raffle runs from
 * a declined sign-in through the consent to the prize, and a second scan must find that prize
 * again.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber } from './support/session'

const landing = '/pages/qr-code/index'
/**
 * The inner address has a ? and & of its own, so it is encoded whole: ?ext=1&qrCode=2 becomes
 * %3Fext%3D1%26qrCode%3D2, and q isn't cut off at the &.
 */
const scanned = (query: string) => `${landing}?q=${encodeURIComponent(`https://varnelo.example/code?${query}`)}`
const raffle = scanned('ext=1945301501094653995&qrCode=1945301501094653001slow')

test('draws a prize with the code of a product, and finds it again', async ({ page }) => {
  await openApp(page, raffle)
  const signIn = screen(page, '/sub/sign-in/pages/by-mobile/index')
  await signIn.getByRole('button', { name: '返回' }).tap()
  // A user who doesn't want to sign in isn't sent back there.
  await screen(page, landing).getByRole('button', { name: '参与抽奖' }).tap()
  await enterNumber(page)

  const rules = page.getByRole('dialog')
  // Without the box ticked the consent is turned down, and the dialog stays for another try.
  await rules.getByRole('button', { name: '同意', exact: true }).tap()
  await expect(page.getByRole('status').filter({ hasText: '请同意用户隐私协议！' })).toBeVisible()
  await rules.getByRole('checkbox').tap()
  await rules.getByRole('button', { name: '同意', exact: true }).tap()

  await expect(page.getByText('发放中')).toBeVisible()
  await expect(page.getByRole('button', { name: '去使用' })).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).tap()

  await pushPage(page, raffle)
  // The second scan asks for the consent again before it shows the earlier prize.
  await page.getByRole('checkbox').tap()
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await expect(screen(page, '/sub/home/pages/renovation/raffle-history/index').getByText('景区门票5元立减券')).toBeVisible()
})

test('leads from a printed code to its page, and says when a code is dead', async ({ page }) => {
  await openApp(page, scanned('sceneKey=coupons'))
  await expect(screen(page, '/pages/index/special').getByText('领券中心').first()).toBeVisible()
  await pushPage(page, scanned('sceneKey=expired'))
  await screen(page, landing).getByRole('button', { name: '返回首页' }).tap()
  await expect(screen(page, '/pages/index/index')).toBeVisible()
})
