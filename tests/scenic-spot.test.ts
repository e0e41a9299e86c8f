/*
 * Follows a spot's page in two directions: past a combined ticket and its refund terms to the
 * payment, and over the map to a navigation app. The first test signs in, the second does without.
 * Neither goes further: one ends at the payment page, the other at the parameters handed over.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const ticket = '/sub/ticket/pages'

test('chooses a ticket at a spot, reads how it goes back and gets to the payment', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${ticket}/detail/index?scenicId=1001&reservationId=91001`)
  const spot = screen(page, `${ticket}/detail/index`)
  await spot.getByRole('button', { name: '关闭' }).tap()

  const heading = spot.getByRole('button', { name: '联票套餐' })
  await heading.tap()
  const combined = spot.getByRole('article').filter({ hasText: '黄果树+天星桥+陡坡塘联票' })
  await expect(combined).toBeInViewport()
  // Tapping the heading has to do two things: scroll to its tickets and mark itself as the current
  // one.
  await expect(heading).toHaveAttribute('aria-current', 'true')

  await combined.getByRole('button', { name: '可退票' }).tap()
  await expect(spot.getByText('游玩日当日可退')).toBeVisible()
  // Going back closes only the refund terms; the purchase goes on from the same ticket.
  await page.goBack()
  await combined.getByRole('button', { name: '购买' }).tap()

  const product = screen(page, `${ticket}/product/index`)
  await product.getByRole('tab', { name: '使用说明' }).tap()
  await expect(product.getByRole('heading', { name: '使用说明' })).toBeInViewport()
  await product.getByRole('button', { name: '立即购买' }).tap()
  await expect(screen(page, `${ticket}/pay/index`).getByText('黄果树+天星桥+陡坡塘联票').first()).toBeVisible()
})

test('looks where a spot lies and asks the phone for the way', async ({ page }) => {
  await openApp(page, `${ticket}/detail/index?scenicId=1016&reservationId=91016`)
  await screen(page, `${ticket}/detail/index`).getByRole('button', { name: '导航' }).tap()

  const map = screen(page, '/pages/app/amap/index')
  // A loaded tile shows that the map itself is drawn, which the heading alone wouldn't.
  await expect(map.locator('.leaflet-tile-loaded').first()).toBeVisible()
  await expect(map.getByRole('heading', { name: '天河潭' })).toBeVisible()
  await map.getByRole('button', { name: '导航' }).tap()
  await page.getByRole('menuitem', { name: '高德地图' }).tap()
  // The spot's latitude and longitude must each arrive under their own name.
  await expect(page.getByText('dlat=26.437&dlon=106.577')).toBeVisible()
})
