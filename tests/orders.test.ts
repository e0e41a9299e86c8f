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
  const show = card('美丽西江')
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

test('deletes an order of a long list, which misses none of the others and draws few of them', async ({ page }) => {
  const totals: number[] = []
  page.on('response', async (answer) => {
    if (answer.url().endsWith('/userOrder/getPage')) totals.push((await answer.json()).data.total)
  })
  const { list } = await openOrders(page)
  const rows = list.locator('[data-key]')
  const [total = 0] = totals
  const deletable = list.getByRole('article').filter({ has: page.getByText('删除', { exact: true }) }).first()
  while (!(await deletable.isVisible())) await rows.last().scrollIntoViewIfNeeded()

  const before = await rows.count()
  await deletable.getByText('删除', { exact: true }).tap()
  await page.getByRole('alertdialog').getByText('确认').tap()
  await expect(rows).toHaveCount(before - 1)

  const end = list.getByText('更多历史订单')
  while (!(await end.isVisible())) await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(total - 1)
  expect(await list.getByRole('article').count()).toBeLessThan(40)
})
