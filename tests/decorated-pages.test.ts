/*
 * Exercises pages built from widgets: coupons, anchors, links, favourites and a waterfall of
 * stories. Most tests open the home or a special page, whose id picks the decoration, and act on
 * it through the locator of that screen. Some go further and break the network, or push a second
 * page on top to see whether the first one keeps up.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const home = '/pages/index/index'
const special = '/pages/index/special'

test('claims a coupon from a picture of the home', async ({ page }) => {
  await signIn(page)
  await page.getByText('首页', { exact: true }).last().tap()
  const top = screen(page, home)
  const coupon = top.getByRole('button', { name: '领取优惠券' }).first()
  await coupon.tap()
  await expect(top.getByText('恭喜你，已抢到优惠券！')).toBeVisible()
  await top.getByRole('button', { name: '继续抢券' }).tap()
  await expect(top.getByText('恭喜你，已抢到优惠券！')).toBeHidden()
  // The same picture is tapped again, and now the claim must be answered as a repeated one.
  await coupon.tap()
  await expect(top.getByText('您已领取过该优惠券')).toBeVisible()
})

test('an anchor brings its part of the page under the strip, and the strip follows the user', async ({ page }) => {
  await openApp(page, `${special}?id=2001000000000000021`)
  const top = screen(page, special)
  const strip = top.getByRole('tablist').first()
  const anchor = (name: string) => strip.getByRole('tab', { name })
  await anchor('过年').tap()
  await expect(anchor('过年')).toHaveAttribute('aria-selected', 'true')
  const heading = top.getByText('过年', { exact: true }).last()
  // Distance between the strip's lower edge and the heading: with the strip at 40, 50 high, and
  // the heading at 100 it is 10. A heading without a box gives Infinity, so polling goes on.
  const gap = async () => {
    const [above, below] = await Promise.all([strip.boundingBox(), heading.boundingBox()])
    return Math.abs((below?.y ?? Infinity) - (above?.y ?? 0) - (above?.height ?? 0))
  }
  await expect.poll(gap).toBeLessThan(40)

  await heading.hover()
  // The first turn of the wheel may only end the page's own way to the anchor.
  await expect(async () => {
    // Scrolls far up, where the first part must become the selected one. The short wait below lets
    // toPass turn the wheel again soon.
    await page.mouse.wheel(0, -10_000)
    await expect(anchor('泡温泉')).toHaveAttribute('aria-selected', 'true', { timeout: 1000 })
  }).toPass()
})

test.describe('without a network', () => {
  test.use({ provoked: ['/-/'] })

  test('the home stands by, and is whole once the network is back', async ({ page }) => {
    // Without a number of times the fault stays until it is deleted below, so the first half runs
    // wholly without answers.
    await page.request.post('/-/control/faults', { data: { path: '/-/', kind: 'fail' } })
    await openApp(page, home)
    const top = screen(page, home)
    const tabIcon = top.locator('nav img').first()
    await expect(top.getByText('贵州', { exact: true })).toBeVisible()
    await expect(tabIcon).toBeHidden()

    await page.request.delete('/-/control/faults')
    // Nothing is reloaded or tapped in between: the page must fetch what it lacks by itself.
    await expect(top.getByRole('button', { name: '景区门票' })).toBeVisible()
    await expect(top.getByText('℃')).toBeVisible()
    await expect(tabIcon).toBeVisible()
  })
})

test('two quick taps on a link open its page once', async ({ page }) => {
  await openApp(page, home)
  const link = screen(page, home).getByText('冬天，这样玩贵州')
  await expect(link).toBeVisible()
  // Both clicks happen within one script, leaving the app no time between them; two taps by
  // Playwright would come too far apart.
  await link.evaluate((element: HTMLElement) => [element.click(), element.click()])
  await expect(screen(page, special)).toBeVisible()
  // One step back must reach the home. Had the page been opened twice, its second copy would still
  // be there.
  await page.goBack()
  await expect(screen(page, home)).toBeVisible()
})

test('a spot that is kept on its own page is so on the card that recommends it', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${special}?id=2001000000000000091`)
  const top = screen(page, special)
  await top.getByRole('button', { name: '关闭' }).tap()
  await top.getByText('大家都在订').scrollIntoViewIfNeeded()
  const card = top.getByRole('button', { name: '收藏', exact: true }).first()
  await expect(card).toHaveAttribute('aria-pressed', 'false')

  // Pushed on top of the special page, whose card must then change without being loaded again by
  // the test.
  await pushPage(page, '/sub/ticket/pages/detail/index?scenicId=1001&reservationId=91001')
  const spot = screen(page, '/sub/ticket/pages/detail/index')
  await spot.getByRole('button', { name: '关闭' }).tap()
  await spot.getByRole('button', { name: '收藏', exact: true }).first().tap()
  await expect(page.getByText('收藏成功')).toBeVisible()
  await page.goBack()
  // The locator finds the card afresh, so this reads its present state and not the one seen
  // before.
  await expect(card).toHaveAttribute('aria-pressed', 'true')
})

test.describe('among widgets that are bare or wrong', () => {
  test.use({ provoked: ['/missing.jpg'] })

  test('a waterfall without settings asks for the stories of the province when no region is chosen', async ({ page }) => {
    // Starts listening before the page opens and is awaited after the scroll, so an early answer
    // isn't missed.
    const stories = page.waitForResponse('**/queryDefaultPlayStrategy?*')
    await openApp(page, `${special}?id=2001000000000000092`)
    await screen(page, special).getByText('③').scrollIntoViewIfNeeded()
    expect((await stories).url()).toContain('areaCode=520000')
  })
})
