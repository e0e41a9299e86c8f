/*
 * Tests the hiking pages: a whole walk with check-ins, a start without the position, daily
 * sign-in, points, the activity filter and a long notice. Permission and position are simulated
 * through browser storage: the permission must be there before the app starts, while the position
 * can be changed in the middle of a walk. Tests that don't grant the permission meet the app's own
 * question instead.
 */
import type { Page } from '@playwright/test'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const hiking = '/sub/trekla/pages'
const progress = `${hiking}/activity/progress`

/**
 * Init scripts run before the page's own, so the app finds the permission at its first look and
 * doesn't ask.
 */
const allowPosition = (page: Page) => page.addInitScript(() => localStorage.setItem('simulated-permissions', '{"location":"granted"}'))

test.describe('in the woods', () => {
  // Taking the browser offline below causes this error.
  test.use({ provoked: ['ERR_INTERNET_DISCONNECTED'] })

  test('walks from place to place, loses the network once, and takes the poster home', async ({ page }) => {
    await allowPosition(page)
    await signIn(page)
    await pushPage(page, `${hiking}/activity/detail?id=7101`)
    const activity = screen(page, `${hiking}/activity/detail`)
    await activity.getByRole('button', { name: '开始挑战' }).tap()
    await page.getByRole('button', { name: '同意并继续', exact: true }).tap()
    await page.getByRole('button', { name: '准备就绪 GO' }).tap()

    const way = screen(page, progress)
    // Finds the list item by its heading, so the button and the state that are read belong to that
    // place and not to its neighbour.
    const place = (name: string) => way.getByRole('listitem').filter({ has: page.getByRole('heading', { name }) })
    const clockIn = (name: string) => place(name).getByRole('button', { name: '去打卡' }).tap()
    // The function runs in the browser and can't see variables of the test, so the position is
    // handed over as an argument.
    const walkTo = (position: string) => page.evaluate((position) => sessionStorage.setItem('simulated-position', position), position)

    await expect(place('甲秀楼')).toContainText('去打卡')
    // The network goes only after the list is drawn. The failed check-in must leave the place
    // open, so that the same tap works once the line is back.
    await page.context().setOffline(true)
    await clockIn('甲秀楼')
    await expect(page.getByText('打卡出错了')).toBeVisible()
    await page.context().setOffline(false)
    await clockIn('甲秀楼')
    await expect(place('甲秀楼')).toContainText('已完成')

    // Tried from too far away, this place is refused and stays open; the same tap succeeds later
    // from its own position.
    await clockIn('文昌阁')
    await expect(page.getByText('请到打卡点位附近完成打卡任务')).toBeVisible()
    await walkTo('26.5781,106.7166')
    await clockIn('市府路小吃街')
    await expect(place('市府路小吃街')).toContainText('已完成')
    // This lies about a kilometre from the position before: 0.0067 degrees of latitude are some
    // 745 m, and 0.0070 of longitude some 700 m here.
    await walkTo('26.5848,106.7236')
    await clockIn('文昌阁')
    // The last of the three check-ins brings the poster without another tap.
    await expect(page.getByAltText('我的徒步成就')).toBeVisible()
    await page.getByRole('button', { name: '分享成就' }).tap()
    await expect(page.getByText('在贵州，每一步都算数')).toBeVisible()
  })
})

test('starts without giving the position away', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${hiking}/activity/detail?id=7102`)
  await screen(page, `${hiking}/activity/detail`).getByRole('button', { name: '开始挑战' }).tap()
  await page.getByRole('button', { name: '同意并继续', exact: true }).tap()
  await page.getByRole('button', { name: '准备就绪 GO' }).tap()
  // Without `allowPosition` the app asks. A first refusal is followed by a second question, and
  // the walk must open after both were declined.
  await page.getByRole('button', { name: '拒绝' }).tap()
  await page.getByRole('button', { name: '不授权' }).tap()
  await expect(screen(page, progress)).toContainText('棉絮岭')
})

test('comes to check in as a guest, signs in, and finds nothing of the last user afterwards', async ({ page }) => {
  await signIn(page)
  // Opening the page with this query is enough to be signed in for the day; no button is tapped.
  await pushPage(page, `${hiking}/achievement/index?from=decoration`)
  const achievement = screen(page, `${hiking}/achievement/index`)
  await expect(page.getByText('签到成功')).toBeVisible()
  await expect(achievement).toContainText('已连续签到4天')
  await expect(achievement).toContainText('山里的秀英')

  // Only the user is removed. Whatever else the app keeps in localStorage stays, so leftovers of
  // the last user would show after the reload.
  await page.evaluate(() => localStorage.removeItem('user'))
  await page.reload()
  await expect(achievement).toContainText('请登录/注册')
  await expect(achievement).toContainText('积分：0')
  // Comes after two checks that wait for the guest's view, as the absence of a name would also
  // hold on a blank page.
  await expect(achievement).not.toContainText('山里的秀英')
})

test('tells how points come about, and which walks have brought some', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${hiking}/achievement/points/index`)
  await page.getByRole('button', { name: '积分说明' }).tap()
  await expect(page.getByText('签到、打卡和完成活动都有积分。')).toBeVisible()
  await pushPage(page, `${hiking}/check-in/free-walker`)
  await expect(screen(page, `${hiking}/check-in/free-walker`).getByRole('listitem').first()).toContainText('微信步数')
})

test('finds an activity of a county and opens it in the browser', async ({ page }) => {
  await openApp(page, `${hiking}/index/index`)
  await screen(page, `${hiking}/index/index`).getByRole('button', { name: '全部活动' }).tap()
  const list = screen(page, `${hiking}/index/filter`)
  await list.getByText('全部地区').first().tap()
  await list.getByRole('button', { name: '铜仁市' }).tap()
  // `exact` rules out buttons that merely contain the county's name.
  await list.getByRole('button', { name: '江口县', exact: true }).tap()
  await list.getByRole('button', { name: /梵净山金顶/ }).tap()
  await expect(screen(page, `${hiking}/activity/detail`)).toContainText('4个地点')
})

test('offers the rest of a long notice, however soon its text is drawn', async ({ page }) => {
  await openApp(page, `${hiking}/activity/detail?id=7101`)
  const hike = screen(page, `${hiking}/activity/detail`)
  await hike.getByRole('tab', { name: '须知' }).tap()
  // A slow phone: the text is there before the first report of its size.
  await page.evaluate(() => {
    // The native class is read for `extends` before the name is assigned anew, so `super` reaches
    // the real observer. Only observers created from here on are affected, hence the replacement
    // before the dialog opens.
    window.ResizeObserver = class extends ResizeObserver {
      override observe(element: Element) {
        // An element without text is looked at again in each frame and observed once it has some.
        // Its first reported size is then already the full one, and code that waits for a later
        // growth would never offer the rest.
        const begin = () => (element.textContent ? super.observe(element) : requestAnimationFrame(begin))
        begin()
      }
    }
  })
  await hike.getByRole('button', { name: '免责' }).tap()
  const disclaimer = hike.getByRole('dialog').locator('section', { hasText: '免责' })
  await disclaimer.getByRole('button', { name: '展开查看更多' }).tap()
  await expect(disclaimer.getByRole('button', { name: '收起' })).toBeVisible()
})
