/*
 * Exercises the pages where routes are found, wished for and kept. Searches are checked by the
 * routes that appear and vanish, and requests are counted or awaited where the page alone wouldn't
 * tell. Taps in quick succession are part of the subject: some tests fire them on purpose, while
 * the one about the hearts pauses between taps for the span that the app itself uses for a double
 * tap.
 */
import { doubleTap } from '../src/platform/double-tap'
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const road = '/sub/road/pages'

test('finds a route by place and price, and searches the same again', async ({ page }) => {
  await openApp(page, `${road}/home/index`)
  await screen(page, `${road}/home/index`).getByRole('searchbox').tap()
  const search = screen(page, `${road}/search/index`)
  const field = search.getByRole('searchbox')
  await field.fill('雷山县')
  await field.press('Enter')
  await expect(search.getByRole('heading', { name: '黄果树·西江·小七孔 5日小团' })).toBeVisible()

  await search.getByRole('button', { name: '价格' }).tap()
  await search.getByRole('button', { name: '500~1000' }).tap()
  await search.getByRole('button', { name: '完成' }).tap()
  // The five-day tour goes while the two-day one stays, so the range filters the list and doesn't
  // just empty it.
  await expect(search.getByRole('heading', { name: '黄果树·西江·小七孔 5日小团' })).toBeHidden()
  await expect(search.getByRole('heading', { name: '西江千户苗寨轻松2日' })).toBeVisible()

  // What wasn't confirmed is gone at the next opening.
  const price = search.getByRole('button', { name: '价格' })
  await price.tap()
  // Chosen but not confirmed with 完成. The next tap closes the panel, the one after opens it again,
  // and the heading must be back at ¥500-1000; the last tap closes it.
  await search.getByRole('button', { name: '5000以上' }).tap()
  await price.tap()
  await price.tap()
  await expect(search.getByRole('heading', { name: '价格范围' })).toContainText('¥500-1000')
  await price.tap()

  await search.getByRole('button', { name: '返回' }).tap()
  await search.getByRole('button', { name: '雷山县', exact: true }).tap()
  // The price range hid this route a moment ago; repeating the search by its word starts without
  // the range.
  await expect(search.getByRole('heading', { name: '黄果树·西江·小七孔 5日小团' })).toBeVisible()
})

test('narrows the routes to a place by the day of departure, and shows only the choices that are in force', async ({ page }) => {
  await openApp(page, `${road}/destination-detail/index`)
  const list = screen(page, `${road}/destination-detail/index`)
  const entry = list.getByRole('button', { name: '天数/日期' })
  await entry.tap()
  await list.getByRole('button', { name: '请选择' }).tap()
  const day = list.getByRole('button', { name: /^\d{4}-\d\d-\d\d$/, disabled: false }).nth(5)
  // The label is the date itself, as year, month and day, and serves below to recognise both the
  // request and the text of the panel.
  const date = String(await day.getAttribute('aria-label'))
  // Every tap a double one: its second half comes as soon as the pane that takes it lies there.
  await page.evaluate(() => new MutationObserver(() => document.querySelector<HTMLElement>('.opening-tap')?.click()).observe(document.body, { childList: true }))
  await day.tap()
  await expect(list.getByRole('dialog')).toBeHidden()
  // Awaited from before the tap, or a quick request could slip by unseen.
  const asked = page.waitForRequest((request) => request.postData()?.includes(date) ?? false)
  await list.getByRole('button', { name: '查询' }).tap()
  await asked

  const panel = list.getByRole('menu')
  await entry.tap()
  // Emptied, but not searched. Leaving through the search box has to drop that, so the panel opens
  // again with the day that the list still follows.
  await panel.getByRole('button', { name: '清空' }).tap()
  await list.getByRole('searchbox').tap()
  await expect(panel).toBeHidden()
  await entry.tap()
  await expect(panel).toContainText(date)
})

test('asks for a tour of its own once, however often the button is tapped', async ({ page }) => {
  let wishes = 0
  page.on('request', (request) => request.url().endsWith('/submitCustomizationTravel') && wishes++)
  await openApp(page, `${road}/index/index`)
  const catalogue = screen(page, `${road}/index/index`)
  await catalogue.getByRole('tab', { name: '定制游' }).tap()
  await catalogue.getByRole('tab', { name: '个人/公司定制' }).tap()
  await catalogue.getByRole('button', { name: '梵净山', exact: true }).tap()
  await catalogue.getByLabel('出行人数').fill('21')
  const submit = catalogue.getByRole('button', { name: '提交需求' })
  // Refused for want of a contact. The listener is already counting, so the single request at the
  // end also shows that this tap sent none.
  await submit.tap()
  await expect(page.getByText('联系方式必填')).toBeVisible()

  await catalogue.getByLabel('联系方式').fill('13800000001')
  // Three clicks in one go inside the page come closer together than taps from outside, which
  // would each wait for the button to be ready.
  await submit.evaluate((button) => [1, 2, 3].forEach(() => (button as HTMLElement).click()))
  const answer = page.getByRole('dialog').filter({ hasText: '需求提交成功' })
  await expect(answer.getByText('梵净山')).toBeVisible()
  expect(wishes).toBe(1)
  await answer.getByRole('button', { name: '关闭' }).tap()
  await expect(catalogue.getByLabel('联系方式')).toHaveValue('')
})

test('keeps a recommended route wherever it is shown, until its own page lets it go', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${road}/index/index`)
  const catalogue = screen(page, `${road}/index/index`)
  // The route can stand in more than one place on this page, so a tap on its last heart must
  // change the first one too.
  const hearts = catalogue.locator('.goods-item', { hasText: '梵净山赏雪' }).getByRole('button', { name: '收藏' })
  await hearts.last().tap()
  await expect(page.getByText('已收藏')).toBeVisible()
  await expect(hearts.first()).toHaveAttribute('aria-pressed', 'true')
  await expect(hearts.last()).toHaveAttribute('aria-pressed', 'true')

  await catalogue.getByText('梵净山赏雪·镇远 3日').last().tap()
  const detail = screen(page, `${road}/product-detail/index`)
  // All these taps are for one heart: sooner each would be the second half of a double tap.
  const thumbRests = () => page.waitForTimeout(doubleTap)
  await thumbRests()
  await detail.getByRole('button', { name: '已收藏' }).tap()
  await expect(detail.getByRole('button', { name: '收藏', exact: true })).toBeVisible()
  // Kept again from another page, it is let go by one tap on its own.
  await pushPage(page, `${road}/index/index`)
  await thumbRests()
  await hearts.last().tap()
  await expect(hearts.last()).toHaveAttribute('aria-pressed', 'true')
  // The detail page was left with the heart let go; coming back, it has to show the route as kept
  // again.
  await page.goBack()
  await thumbRests()
  await detail.getByRole('button', { name: '已收藏' }).tap()
  await expect(detail.getByRole('button', { name: '收藏', exact: true })).toBeVisible()
  await detail.getByRole('button', { name: '返回' }).tap()
  // This catalogue was opened before the detail page and has to follow what was done there.
  await expect(hearts.first()).toHaveAttribute('aria-pressed', 'false')
})
