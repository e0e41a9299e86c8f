/*
 * Plans a route, changes it, stores it under a title and later removes a day. On the way the page
 * is reloaded in the middle of planning and one answer arrives with a field set to null. The
 * second test compares two users on the itinerary page: one sees the agencies' tours, the other is
 * asked for something first and, on declining, is returned to his orders. Both depend on waiting
 * for the right moment, be it a stored draft or an answered identity check.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const planner = '/sub/smart-route/pages'
const itinerary = '/sub/mine/pages/itinerary/index'

test('plans two days, puts in another stop, keeps the route and shortens it later', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${planner}/home/index`)
  await screen(page, `${planner}/home/index`).getByRole('button', { name: '去规划' }).tap()
  const places = screen(page, `${planner}/choose-time-place/index`)
  await places.getByRole('button', { name: '2天' }).tap()
  await places.getByRole('button', { name: '黔东南州' }).tap()
  await places.getByRole('button', { name: '选好啦' }).tap()
  const interests = screen(page, `${planner}/choose-interested/index`)
  // The draft must name this page before the reload, otherwise the reload could come before it is
  // stored and the two days and the region would be lost.
  await page.waitForFunction(() => localStorage.getItem('draft')?.includes('choose-interested'))
  await page.reload()
  await interests.getByRole('button', { name: '苗乡侗寨' }).tap()
  // For one answer `areaCodes` is null. The heading below must still name the region and the two
  // days.
  await page.request.post('/-/control/faults', { data: { path: '/routeAnalysis', kind: 'nulls', fields: ['areaCodes'], times: 1 } })
  await interests.getByRole('button', { name: '选好啦' }).tap()

  await expect(page.getByText('机器人正努力计算行程中…')).toBeVisible()
  const route = screen(page, `${planner}/generate-route/index`)
  await expect(route.getByRole('heading', { name: '黔东南州 2日游' })).toBeVisible()
  await route.getByRole('tab', { name: '路线2' }).tap()
  await route.getByRole('button', { name: '添加' }).first().tap()
  const add = screen(page, `${planner}/add/index`)
  await add.getByRole('tab', { name: '住宿' }).tap()
  await add.getByPlaceholder('搜索').fill('天柱')
  await add.getByRole('checkbox', { name: /^选择天柱/ }).tap()
  await add.getByRole('button', { name: '确认添加' }).tap()
  // The added stop must be in the route before saving, since it is looked for again in the stored
  // one.
  await expect(route.getByRole('button', { name: /天柱/ })).toBeVisible()

  await route.getByRole('button', { name: '保存' }).tap()
  await page.getByPlaceholder('输入标题').fill('去看苗寨')
  await page.getByRole('button', { name: '确 定' }).tap()
  const search = screen(page, itinerary).getByRole('searchbox')
  // This character doesn't occur in the title, so the search must filter the route out. Emptying
  // the field brings it back.
  await search.fill('海')
  await expect(screen(page, itinerary).getByRole('button', { name: '去看苗寨', exact: true })).toBeHidden()
  await search.fill('')
  await screen(page, itinerary).getByRole('button', { name: '去看苗寨', exact: true }).waitFor()
  // The list changes twice while the user types, and the field must not lose the focus, which on a
  // phone would close the keyboard.
  await expect(search).toBeFocused()
  await screen(page, itinerary).getByRole('button', { name: '去看苗寨', exact: true }).tap()
  const kept = screen(page, `${planner}/route-detail/index`)
  await expect(kept.getByRole('button', { name: /天柱/ })).toBeVisible()
  await kept.getByRole('button', { name: '编辑或删除' }).tap()
  await page.getByRole('button', { name: '删除', exact: true }).tap()
  await kept.getByRole('button', { name: '删除第1天' }).tap()
  await page.getByRole('button', { name: '确 定' }).tap()
  // After the first day of two is deleted, the other moves up and becomes day 1, so no tab for a
  // second day may remain.
  await expect(kept.getByRole('tab', { name: '第2天' })).toBeHidden()
})

test('shows the tours that agencies have registered only to a user who has proved his name', async ({ page }) => {
  async function openTours() {
    // Waiting starts before the page opens, and the tab is tapped only after the answer, so that
    // the tap meets a page that knows whether the user has proved his name.
    const identity = page.waitForResponse('**/identity/auth/get')
    await pushPage(page, itinerary)
    await identity
    await screen(page, itinerary).getByRole('tab', { name: '旅行社行程' }).tap()
  }
  await signIn(page)
  await openTours()
  await screen(page, itinerary).getByText('黔东南苗侗风情3日团').tap()
  const tour = screen(page, '/sub/mine/pages/itinerary/detail/index')
  await tour.getByRole('tab', { name: '导游信息' }).tap()
  await expect(tour.getByText('普通话 高级')).toBeVisible()

  // Clearing the storage ends the first session. The reload also drops what the running app still
  // holds in memory, so the second user starts afresh.
  await page.evaluate(() => localStorage.clear())
  await openApp(page, '')
  await page.reload()
  await signIn(page, '13800000002')
  await openTours()
  await page.getByRole('button', { name: '取消' }).tap()
  // Declining must not leave the tours' tab selected with nothing to show.
  await expect(screen(page, itinerary).getByRole('tab', { name: '我的订单行程' })).toHaveAttribute('aria-selected', 'true')
})
