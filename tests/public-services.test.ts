/*
 * Walks through two visits to the public services: one looks for a car park while the position is
 * first refused and then allowed, the other rates how a complaint was handled. Both act on the
 * page as a user would and check what it shows. The second also makes the service lose one answer.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const mine = '/sub/mine/pages'

test('refuses the position, allows it after all, and finds the nearest car park', async ({ page }) => {
  await openApp(page, `${mine}/public-services/index?type=1`)
  const services = screen(page, `${mine}/public-services/index`)
  await page.getByRole('button', { name: '拒绝' }).click()
  await services.getByRole('button', { name: '开启定位' }).tap()
  await page.getByRole('button', { name: '允许' }).click()
  await services.getByRole('button', { name: /导航去.*停车场/ }).first().tap()
  await expect(screen(page, '/pages/app/amap/index').getByRole('heading', { name: '停车场' })).toBeVisible()
})

test.describe('with an answer that gets lost', () => {
  test.use({ provoked: ['/complain/evaluate'] })

  test('rates how a complaint was handled, once', async ({ page }) => {
    await signIn(page)
    await pushPage(page, `${mine}/public-services-monitoring/market/suggestion/index`)
    await screen(page, `${mine}/public-services-monitoring/market/suggestion/index`).getByText('贵阳山水旅行社').tap()
    const complaint = screen(page, `${mine}/public-services-monitoring/market/suggestion-detail/index`)
    await complaint.getByRole('button', { name: '评价', exact: true }).tap()
    await complaint.getByRole('button', { name: '4分' }).tap()
    // Posted after the stars are chosen and for one time only, so the confirmation below is the
    // call that loses its answer.
    await page.request.post('/-/control/faults', { data: { path: '/complain/evaluate', kind: 'lost', times: 1 } })
    await complaint.getByRole('button', { name: '确定' }).tap()
    await expect(page.getByText('评价成功')).toBeVisible()
    await expect(complaint.getByRole('img', { name: '3.5分' })).toBeVisible()
    // A rated complaint no longer offers the rating, which is how it stays at one.
    await expect(complaint.getByRole('button', { name: '评价', exact: true })).toBeHidden()
  })
})
