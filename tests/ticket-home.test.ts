/*
 * Walks through the ticket shop as a visitor and as a reviewer. The first flow narrows the spots
 * by region, goes down to a shop and comes back for a search by name. The second writes a review
 * that has to survive a reload and a lost answer, then looks for it among the reviews of the spot.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const ticket = '/sub/ticket/pages'

// The lost answer below is recorded as a fault with this call in its address, and would otherwise
// fail the flow.
test.use({ provoked: ['/createScenicEvaluation'] })

test('finds a spot by its county, the cheapest ticket at its shop, and another spot by name', async ({ page }) => {
  await openApp(page)
  await page.getByRole('button', { name: '景区门票' }).tap()

  const home = screen(page, `${ticket}/index/index`)
  const spots = home.getByRole('article')
  await home.getByRole('button', { name: '全部地区' }).tap()
  await home.getByRole('button', { name: '安顺市' }).tap()
  await home.getByRole('button', { name: '镇宁县' }).tap()
  // Waits for the filter to take hold. With more than one spot left, the tap below would match
  // several buttons and fail.
  await expect(spots).toHaveCount(1)
  await spots.getByText('预订').tap()
  const spot = screen(page, `${ticket}/detail/index`)
  await spot.getByRole('button', { name: '关闭' }).tap()
  await spot.getByRole('button', { name: '黄果树瀑布成人票' }).first().tap()
  await screen(page, `${ticket}/product/index`).getByRole('button', { name: '进入店铺' }).tap()

  const shop = screen(page, `${ticket}/merch-detail/index`)
  await shop.getByRole('button', { name: '销量排序' }).tap()
  await shop.getByRole('button', { name: '价格从低到高' }).tap()
  await expect(shop.getByRole('listitem').first()).toContainText('免费')
  // Back from the shop over the product and the spot to the list, one step for each page.
  for (const _ of [1, 2, 3]) await page.goBack()

  await home.getByRole('button', { name: '请输入' }).tap()
  const search = screen(page, `${ticket}/search/index`)
  await search.getByRole('searchbox').fill('小七孔')
  await search.getByRole('searchbox').press('Enter')
  await expect(search.getByRole('article')).toHaveText(/荔波小七孔/)
})

test('reviews a visit once, though the answer is lost, and finds it at the spot', async ({ page }) => {
  await signIn(page)
  await pushPage(page, '/sub/mine/pages/order/index?type=3')
  const order = screen(page, '/sub/mine/pages/order/index').getByRole('article').filter({ hasText: '龙宫成人票' })
  await order.getByText('去评价').tap()

  const review = screen(page, `${ticket}/comment/index`)
  await review.getByPlaceholder('请输入评价').fill('船进洞的时候，孩子不说话了。')
  await review.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('请先选择星级评价')).toBeVisible()
  await page.reload()
  // The refused review was never sent, so its text can only come from a draft kept over the
  // reload.
  await expect(review.getByPlaceholder('请输入评价')).toHaveValue('船进洞的时候，孩子不说话了。')
  await review.getByRole('button', { name: '5分' }).tap()
  // Loses the answer of one call only. The flow taps the button once, so the app has to find its
  // way to the success message alone.
  await page.request.post('/-/control/faults', { data: { path: '/createScenicEvaluation', kind: 'lost', times: 1 } })
  await review.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('提交评价成功')).toBeVisible()
  // The order was found by its ticket's name in the list of type 3, and must have left that list
  // after the review.
  await expect(order).toBeHidden()

  await pushPage(page, `${ticket}/detail/index?scenicId=1003&reservationId=91003`)
  await screen(page, `${ticket}/detail/index`).getByRole('button', { name: '24评价' }).tap()
  const reviews = screen(page, `${ticket}/evaluation-list/index`)
  await reviews.getByRole('button', { name: '有图/视频' }).tap()
  await expect(reviews.getByRole('button', { name: '查看图片' }).first()).toBeVisible()
  // `exact` keeps out longer labels that contain the same word.
  await reviews.getByRole('button', { name: '满意', exact: true }).tap()
  await reviews.getByText('船进洞的时候，孩子不说话了。').tap()
  await expect(screen(page, `${ticket}/evaluation-detail/index`).getByRole('img', { name: '5分' })).toBeVisible()
})
