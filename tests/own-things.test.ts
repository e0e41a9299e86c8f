/*
 * Covers what belongs to a user: coupons, favourites, history, invitations and the pages that show
 * them. The tests go from the user's own page into a list, change something there or on a detail
 * page, and check that the list has followed. The invitation test plays two people in one browser
 * by clearing the storage between them, and the last test makes three services refuse and then
 * recover.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber, signIn } from './support/session'

const mine = '/pages/mine/index'
const wallet = '/sub/mine/pages/coupon/index'
const invitation = '/sub/mine/pages/invitation-code/index'

test('claims a coupon and finds it first among those to use', async ({ page }) => {
  await signIn(page)
  await screen(page, mine).getByText('优惠券', { exact: true }).tap()
  const coupons = screen(page, wallet)
  const offer = coupons.getByRole('article').filter({ hasText: '黄金会员满50减15' })
  await offer.getByRole('button', { name: '立即领取' }).tap()
  await page.getByRole('button', { name: '继续抢券' }).tap()
  await expect(offer).toBeHidden()

  // The label carries the number of coupons, so the claimed one has to be counted in the ten.
  await coupons.getByRole('tab', { name: '待使用(10)' }).tap()
  await expect(coupons.getByRole('article').first()).toContainText('黄金会员满50减15')
  await coupons.getByRole('button', { name: '面额大到小' }).tap()
  // By amount, 50 off comes before 15 off, so the claimed coupon loses its first place.
  await expect(coupons.getByRole('article').first()).toContainText('酒店民宿满300减50')
})

test('finds what was kept and looked at, until the heart is taken back', async ({ page }) => {
  await signIn(page, '13800000002')
  await pushPage(page, '/sub/ticket/pages/detail/index?scenicId=1002&reservationId=91002')
  await screen(page, '/sub/ticket/pages/detail/index').getByRole('button', { name: '收藏' }).tap()
  await page.goBack()
  const guide = screen(page, '/sub/strategy/pages/strategy-detail/index')
  await pushPage(page, '/sub/strategy/pages/strategy-detail/index?id=9001')
  await guide.getByRole('button', { name: '收藏' }).tap()
  await page.goBack()

  await screen(page, mine).getByText('浏览历史').tap()
  // The check accepts a single article, so the history must hold the attraction and nothing else,
  // although a guide was opened too.
  await expect(screen(page, '/sub/mine/pages/history/index').getByRole('article')).toContainText('西江千户苗寨')
  await page.goBack()

  const favourites = screen(page, '/sub/mine/pages/favorite/index')
  await screen(page, mine).getByText('收藏', { exact: true }).tap()
  const hearts = favourites.getByRole('article').getByRole('button', { name: '收藏', pressed: true })
  await expect(hearts).toHaveCount(2)
  // The guide was kept last and is expected on top, which is why its own page is used in the next
  // step.
  await favourites.getByRole('article').first().tap()
  await guide.getByRole('button', { name: '收藏' }).tap()
  await page.goBack()
  // Besides checking the list, this makes sure that the tap below finds exactly one heart; it
  // would fail on two.
  await expect(hearts).toHaveCount(1)
  await hearts.tap()
  // Counts pressed hearts, so a card may stay on the page with its heart empty. Opening the list
  // anew shows that it is gone.
  await expect(hearts).toHaveCount(0)
  await page.goBack()
  await screen(page, mine).getByText('收藏', { exact: true }).tap()
  await expect(favourites.getByText('暂无相关内容')).toBeVisible()
})

test('saves the poster, and counts the friend who came by its code', async ({ page }) => {
  await signIn(page)
  await screen(page, mine).getByText('生成邀请码').tap()
  // Starts listening before the taps, or a quick download could be missed. It is awaited after
  // permission has been given.
  const saved = page.waitForEvent('download')
  await screen(page, invitation).getByRole('button', { name: '保存图片' }).tap()
  await page.getByRole('button', { name: '允许' }).tap()
  await saved
  await screen(page, invitation).getByRole('button', { name: '直接分享' }).tap()
  // The shared card shows the path with its scene value, and the friend opens the app with exactly
  // that text.
  const path = await page.getByRole('dialog', { name: '发送给微信好友' }).getByText('scene=').textContent()

  // Signs the inviter out. Passing through a blank page makes the app start afresh for the friend.
  await page.evaluate(() => localStorage.clear())
  await page.goto('about:blank')
  await openApp(page, path ?? '')
  await expect(screen(page, '/pages/index/index')).toBeVisible()
  await pushPage(page, '/sub/sign-in/pages/by-mobile/index')
  await enterNumber(page, '13911112222')
  // Until the user's data is stored, the parsed object has no userInfo and the wait goes on.
  // Clearing the storage earlier would cut the sign-in short.
  await page.waitForFunction(() => JSON.parse(localStorage.getItem('user') ?? '{}').userInfo)

  await page.evaluate(() => localStorage.clear())
  await page.goto('about:blank')
  await signIn(page)
  await pushPage(page, invitation)
  await screen(page, invitation).getByRole('tab', { name: '邀请成功' }).tap()
  // The friend's number shows with its first three and last four digits.
  await expect(screen(page, invitation).getByRole('listitem').first()).toContainText('139****2222')
})

test('is told of nothing that services refuse to say, and gets it with the next try', async ({ page }) => {
  await signIn(page)
  // Sets no number of times, so the refusal lasts through every attempt until the faults are
  // deleted below.
  const isRefused = (path: string) => page.request.post('/-/control/faults', { data: { path, kind: 'refuse' } })
  await isRefused('/queryCommonConfig')
  await isRefused('/getOneWeekCheckInList')
  await isRefused('/queryExchangeRecordPage')

  // The page was loaded before the faults were set, so it has to ask again to meet them.
  await page.reload()
  const retry = (path: string) => screen(page, path).getByRole('button', { name: /重试/ })
  await expect(retry(mine)).toBeVisible()
  const days = '/sub/trekla/pages/achievement/index'
  await pushPage(page, days)
  await expect(retry(days)).toBeVisible()
  // A dash stands in for the unknown number of days; a zero would claim something the service
  // didn't say.
  await expect(screen(page, days).getByText('已连续签到—天')).toBeVisible()
  const prizes = '/sub/home/pages/renovation/raffle-history/index'
  await pushPage(page, prizes)
  await expect(retry(prizes)).toBeVisible()

  await page.request.delete('/-/control/faults')
  await retry(prizes).tap()
  await expect(screen(page, prizes).getByText('暂无相关内容')).toBeVisible()
  // Back on the other pages, the user needn't tap to try again.
  await page.goBack()
  await expect(screen(page, days).getByText(/已连续签到\d+天/)).toBeVisible()
  await page.goBack()
  await expect(screen(page, mine).getByText('待付款')).toBeVisible()
})
