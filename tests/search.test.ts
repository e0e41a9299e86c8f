/*
 * Tests the search from the first letter to the results, typed and spoken. Suggestions must follow
 * the last input even if an older answer comes later, and the words searched as a guest must
 * outlive a reload and the move to an account. The steps of the first test build on one another:
 * the word searched early is looked for again at the end.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const searchPage = '/sub/home/pages/search/index'
const resultPage = '/sub/home/pages/search/result'

test('finds goods by the last letter, and keeps what a guest has searched beyond the sign-in', async ({ page }) => {
  // The first search is counted only by what is known before it.
  const events = page.waitForResponse(/bury-point\/home/)
  await openApp(page, searchPage)
  await events
  const search = screen(page, searchPage)
  const field = search.getByRole('searchbox')
  // One letter takes the service longer than a whole word.
  const isLetter = (call: { url: () => string }) => call.url().includes(`name=${encodeURIComponent('山')}&`)
  // Both are awaited from before the typing. The response is kept as a promise, to be awaited once
  // the newer suggestions are there.
  const [isAsked, late] = [page.waitForRequest(isLetter), page.waitForResponse(isLetter)]
  await field.fill('山')
  // The request for the letter has to be on its way before the field changes, or there might be no
  // late answer to test.
  await isAsked
  await field.fill('酸汤')
  await expect(search.getByRole('button', { name: '凯里酸汤鱼' })).toBeVisible()
  await (await late).finished()
  // Two frames give the page time to draw the late answer; without them the next checks could pass
  // before it had any effect.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))))
  await expect(search.getByRole('button', { name: '凯里酸汤鱼' })).toBeVisible()
  await expect(search.getByRole('button', { name: '梵净山' })).toBeHidden()

  await field.press('Enter')
  const results = screen(page, resultPage)
  await expect(results.getByRole('searchbox')).toHaveValue('酸汤')
  await page.goBack()
  // An empty field searches the last word again.
  await field.fill('')
  await field.press('Enter')
  await results.getByRole('tab', { name: '团购' }).tap()
  await results.getByRole('tab', { name: '门店' }).tap()
  await expect(results.getByRole('button', { name: '亮欢寨酸汤鱼' })).toContainText('去看看')
  await expect(results.getByRole('button', { name: '凯里酸汤鱼' })).toBeHidden()
  await results.getByRole('searchbox').fill('温泉')
  await results.getByRole('searchbox').press('Enter')
  await results.getByRole('tab', { name: '综合' }).tap()
  await expect(results.getByRole('button', { name: '梵净山脚温泉酒店' })).toBeVisible()
  await page.reload()
  await expect(results.getByRole('searchbox')).toHaveValue('温泉')
  await page.goBack()
  const words = search.getByRole('button', { name: '酸汤', exact: true })
  await expect(words).toBeVisible()

  await signIn(page)
  await pushPage(page, searchPage)
  await expect(words).toBeVisible()
  // The guest's words are moved, not copied: once the account shows them, nothing may stay under
  // this key in the browser.
  expect(await page.evaluate(() => localStorage.getItem('home-search'))).toBeNull()
  await search.getByRole('button', { name: '清空历史搜索' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).tap()
  await expect(words).toBeHidden()
})

test('searches what was said', async ({ page }) => {
  await openApp(page)
  await page.getByRole('button', { name: '语音输入' }).tap()
  await page.getByRole('button', { name: '允许', exact: true }).tap()
  await page.getByRole('button', { name: '停止收音' }).tap()
  // The browser of the tests has no microphone.
  await page.getByPlaceholder('刚才说了什么？').fill('梵净山')
  await page.getByRole('button', { name: '说完了' }).tap()
  // What was said must arrive on the result page as a typed word would, without a stop at the
  // search page.
  await expect(screen(page, resultPage).getByRole('searchbox')).toHaveValue('梵净山')
  await expect(screen(page, resultPage).getByRole('button', { name: '梵净山脚温泉酒店' })).toBeVisible()
})
