import type { Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const hub = '/sub/mine/pages/order/index'

async function openOrders(page: Page, type = 0) {
  await signIn(page)
  await pushPage(page, `${hub}?type=${type}`)
  const list = screen(page, hub)
  const card = (name: string) => list.getByRole('article').filter({ hasText: name }).first()
  await expect(list.getByRole('article').first()).toBeVisible()
  return { list, card }
}

test('pays a show, cancels a hotel, and finds both gone from what is to be paid', async ({ page }) => {
  const { list, card } = await openOrders(page, 1)
  const show = card('观演时间')
  const hotel = card('酒店')
  const hotelName = await hotel.getByRole('heading').innerText()
  await hotel.getByText('取消', { exact: true }).tap()
  await page.getByRole('alertdialog').getByText('确认').tap()
  await expect(list.getByRole('heading', { name: hotelName })).toBeHidden()

  await show.scrollIntoViewIfNeeded()
  await show.getByText('去支付').tap()
  await page.getByText('确认支付').tap()
  await expect(screen(page, '/pages/pay-success/index')).toBeVisible()
  await page.goBack()
  await expect(list.getByRole('article').first()).toBeVisible()
  await expect(show).toBeHidden()
})

test('deletes orders and misses none of those that move up', async ({ page }) => {
  await page.request.post('/-/control/switches', { data: { orders: 400 } })
  const { list } = await openOrders(page, 3)
  const rows = list.getByRole('listitem')
  const countAll = async () => {
    const end = list.getByText('我也是有底线的~')
    while (!(await end.isVisible())) await rows.last().scrollIntoViewIfNeeded()
    return rows.count()
  }
  for (const _ of [1, 2]) {
    const deletion = list.getByText('删除', { exact: true }).first()
    while (!(await deletion.isVisible())) await rows.last().scrollIntoViewIfNeeded()
    const before = await rows.count()
    await deletion.tap()
    await page.getByRole('alertdialog').getByText('确认').tap()
    await expect(rows).toHaveCount(before - 1)
  }
  const count = await countAll()
  await list.getByRole('tab', { name: '待付款' }).tap()
  await list.getByRole('tab', { name: '待评价' }).tap()
  await expect(list.getByRole('article').first()).toBeVisible()
  expect(await countAll()).toBe(count)
})
