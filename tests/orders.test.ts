/*
 * Works through the order lists: guests who sign in there, paying, cancelling and deleting, on the
 * common list and on the one for travel. openOrders signs in, opens the common list at a given tab
 * and waits for its first card, so the tests can start on a filled list. The lists load more as
 * they are scrolled, so looking for a button or counting rows means scrolling the last row into
 * view until the button or the closing line shows.
 */
import type { Page } from '@playwright/test'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber, signIn } from './support/session'

test.use({ provoked: ['/thirdCancelOrder'] })

const hub = '/sub/mine/pages/order/index'

async function openOrders(page: Page, type = 0) {
  await signIn(page)
  await pushPage(page, `${hub}?type=${type}`)
  const list = screen(page, hub)
  // Gives a locator, not a fixed card: once the first match has gone, the same call points at the
  // next one.
  const card = (name: string) => list.getByRole('article').filter({ hasText: name }).first()
  await expect(list.getByRole('article').first()).toBeVisible()
  return { list, card }
}

for (const path of [hub, '/sub/mine/pages/shopping-order/index']) {
  test(`shows a guest his orders once he signs in at ${path}`, async ({ page }) => {
    await openApp(page, path)
    await screen(page, path).getByRole('button', { name: '去登录' }).tap()
    await enterNumber(page)
    await expect(screen(page, path).getByRole('article').first()).toBeVisible()
  })
}

test('pays a show, cancels a hotel, and on its own page a car, and finds them gone from what is to be paid', async ({ page }) => {
  const { list, card } = await openOrders(page, 1)
  const show = card('观演时间')
  const hotel = card('酒店')
  // Read before cancelling, because hotel would match another hotel's card once this one has left
  // the list.
  const hotelName = await hotel.getByRole('heading').innerText()
  // The first answer is lost, and the service refuses to cancel what it has canceled.
  await page.request.post('/-/control/faults', { data: { path: '/thirdCancelOrder', kind: 'lost', times: 1 } })
  // The first round cancels the order but brings no answer, so the card is still there for the
  // second. That one is refused, and the order has to disappear all the same.
  for (const _ of [1, 2]) {
    await hotel.getByText('取消', { exact: true }).tap()
    await page.getByRole('alertdialog').getByText('确认').tap()
  }
  await expect(list.getByRole('heading', { name: hotelName })).toBeHidden()

  const car = card('用车时间')
  await car.getByText('用车时间').tap()
  const ride = screen(page, '/sub/travel/pages/order/transfer/detail')
  await ride.getByRole('button', { name: '取消订单' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).tap()
  await expect(ride.getByRole('heading', { name: '已取消' })).toBeVisible()
  await page.goBack()
  // Waits for a filled list, since the check for the hidden car would pass on an empty one. The
  // same goes for the show below.
  await expect(list.getByRole('article').first()).toBeVisible()
  await expect(car).toBeHidden()

  await show.scrollIntoViewIfNeeded()
  await show.getByText('去支付').tap()
  await page.getByText('确认支付').tap()
  await expect(screen(page, '/pages/pay-success/index')).toBeVisible()
  await page.goBack()
  await expect(list.getByRole('article').first()).toBeVisible()
  await expect(show).toBeHidden()
})

test('deletes orders and misses none of those that move up', async ({ page }) => {
  // Sets the number of orders before the list is opened, so that it takes many pages.
  await page.request.post('/-/control/switches', { data: { orders: 400 } })
  const { list } = await openOrders(page, 3)
  const rows = list.getByRole('listitem')
  const loading = list.getByText('加载中...')
  const countAll = async () => {
    const end = list.getByText('我也是有底线的~')
    // isVisible answers at once without waiting, so the loop scrolls again and again until the
    // closing line is there.
    while (!(await end.isVisible())) await rows.last().scrollIntoViewIfNeeded()
    return rows.count()
  }
  for (const _ of [1, 2]) {
    const deletion = list.getByText('删除', { exact: true }).first()
    while (!(await deletion.isVisible())) await rows.last().scrollIntoViewIfNeeded()
    // Rows still arriving could move the button between finding it and tapping it.
    await expect(loading).toBeHidden()
    // More orders may arrive meanwhile, so their number says nothing.
    const deleted = await deletion.elementHandle()
    await deletion.tap()
    await page.getByRole('alertdialog').getByText('确认').tap()
    await deleted?.waitForElementState('hidden')
  }
  const count = await countAll()
  // Leaving the tab and returning gives a list to compare with the one that went through the
  // deletions. With pages of 10, say, two deletions move orders 11 and 12 to places 9 and 10, and
  // a second page starting after ten would skip them.
  await list.getByRole('tab', { name: '待付款' }).tap()
  await list.getByRole('tab', { name: '待评价' }).tap()
  await expect(list.getByRole('article').first()).toBeVisible()
  expect(await countAll()).toBe(count)
})

test('cancels a tour and pays a car where travel has its own orders, and deletes what a partner sold', async ({ page }) => {
  await signIn(page)
  const centre = '/sub/mine/pages/order/travel/index'
  await pushPage(page, centre)
  const list = screen(page, centre)
  const tour = list.getByRole('article').filter({ hasText: '待付款' })
  await tour.getByText('取消', { exact: true }).tap()
  await page.getByRole('alertdialog').getByText('确认').tap()
  await expect(tour).toBeHidden()

  await list.getByRole('tab', { name: '出行' }).tap()
  const car = list.getByRole('article').filter({ hasText: '待付款' })
  await car.getByText('去支付').tap()
  await page.getByText('确认支付').tap()
  await expect(screen(page, '/pages/pay-success/index')).toBeVisible()
  await page.goBack()
  // The paid order stays on this list with a new state, unlike on the tab for unpaid ones.
  await expect(list.getByRole('article').first()).toContainText('待派单')

  await pushPage(page, `${hub}?type=4`)
  const orders = screen(page, hub)
  const deletion = orders.getByText('删除订单')
  const end = orders.getByText('我也是有底线的~')
  const rows = orders.getByRole('listitem')
  const findDeletion = async () => {
    await expect(rows.first()).toBeVisible()
    // Stops at whichever comes first, the button or the end of the list; the return value tells
    // which it was. isVisible throws on several matches, so the list may show one such button at
    // most.
    while (!(await deletion.or(end).first().isVisible())) await rows.last().scrollIntoViewIfNeeded()
    return deletion.isVisible()
  }
  expect(await findDeletion()).toBe(true)
  await deletion.tap()
  await page.getByRole('alertdialog').getByText('确认删除').tap()
  await expect(deletion).toBeHidden()
  // Searches to the end again, as a button that is merely out of sight would also look deleted.
  expect(await findDeletion()).toBe(false)
})
