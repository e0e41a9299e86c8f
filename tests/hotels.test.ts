import dayjs from 'dayjs'
import { expect, openApp, screen, test } from './support/app'

const pages = '/sub/hotel/pages'

test('a family finds a room: another city, two nights, at a price of its own', async ({ page }) => {
  await openApp(page, `${pages}/index/index`)
  await page.getByRole('button', { name: '拒绝' }).tap()

  const home = screen(page, `${pages}/index/index`)
  await home.getByRole('button', { name: '入住' }).tap()
  for (const days of [10, 12]) {
    const day = dayjs().add(days, 'day')
    await page.locator(`[data-month="${day.format('YYYY-MM-01')}"]`).getByText(String(day.date()), { exact: true }).tap()
  }
  await expect(home.getByRole('button', { name: '入住' })).toContainText('2晚')

  await home.getByRole('button', { name: 'vov' }).tap()
  await page.getByRole('button', { name: '贵阳市' }).first().tap()
  await home.getByRole('button', { name: '查询' }).tap()

  const list = screen(page, `${pages}/home/strict-selection/index`)
  const hotels = list.locator('.hotel-row')
  await expect(list.getByRole('button', { name: '贵阳市' })).toBeVisible()
  await expect(list.getByRole('button', { name: '入离日期' })).toContainText(dayjs().add(12, 'day').format('MM-DD'))

  // The dearest come late, after the cheapest were asked for.
  await page.request.post('/-/control/faults', { data: { path: '/es/searchHomeIndexV2', kind: 'slow', delay: 1500, times: 1 } })
  const lateAnswer = page.waitForResponse((answer) => answer.request().postData()?.includes('"sortType":"3"') ?? false)
  for (const sort of ['高价优先', '低价优先']) {
    await list.locator('.van-dropdown-menu__item').first().tap()
    await list.getByRole('menuitem', { name: sort }).tap()
  }
  await lateAnswer
  await expect(hotels.first()).toContainText('南明山水酒店')

  await list.getByText('价格星级').tap()
  await list.getByRole('button', { name: '300-400' }).tap()
  await list.getByRole('button', { name: '完成' }).tap()
  await expect(hotels).toHaveText([/甲秀楼/, /观山湖/])

  await list.getByRole('searchbox').fill('客栈')
  await list.getByRole('searchbox').press('Enter')
  await expect(list.getByText('商品不存在，看看其他的吧~')).toBeVisible()
  await list.getByRole('button', { name: '还包含一些特色民宿推荐哦' }).tap()
  await expect(screen(page, `${pages}/home/homestays-list/index`).getByRole('searchbox')).toHaveValue('客栈')
})
