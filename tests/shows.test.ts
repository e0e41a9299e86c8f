/*
 * Drives the shows, films and museums pages in two flows. One signs in first, keeps a museum and
 * meets it again in the search; the other comes by a link without a session and signs in halfway.
 * Both look through `screen`, which matches only the page on top, so a locator made early works
 * again once its page is uncovered.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber, signIn } from './support/session'

const homePage = '/sub/enjoy/pages/home/decorate'
const searchPage = '/sub/enjoy/pages/search/index'
const listPage = '/sub/enjoy/pages/search/goods-list'

test('finds a museum, keeps it, and searches it again', async ({ page }) => {
  await signIn(page)
  await pushPage(page, homePage)
  const home = screen(page, homePage)
  await home.getByRole('tab', { name: '博物馆' }).tap()
  await home.getByRole('button', { name: '收藏贵州省博物馆' }).tap()
  await expect(page.getByText('已收藏')).toBeVisible()

  await home.getByRole('button', { name: '请输入' }).tap()
  const search = screen(page, searchPage)
  await search.getByRole('searchbox').fill('银饰')
  await search.getByRole('searchbox').press('Enter')
  await expect(search.getByRole('button', { name: '收藏贵州省博物馆' })).toHaveAttribute('aria-pressed', 'true')
  await search.getByRole('tab', { name: '电影' }).tap()
  await expect(search.getByText('暂无相关内容')).toBeVisible()

  // The service remembers the word, until it is told not to.
  await search.getByRole('button', { name: '清空', exact: true }).tap()
  const word = search.getByRole('button', { name: '银饰', exact: true })
  await word.tap()
  await expect(search.getByRole('button', { name: '收藏贵州省博物馆' })).toBeVisible()
  // `exact` is needed because names match by substring: 清空 is also part of 清空历史搜索, and a tap on
  // two matches fails.
  await search.getByRole('button', { name: '清空', exact: true }).tap()
  await search.getByRole('button', { name: '清空历史搜索' }).tap()
  await search.getByRole('button', { name: '删除全部' }).tap()
  await expect(word).toBeHidden()
})

test('shows films where a link names a category without goods, and knows the favourites of a user who signs in there', async ({ page }) => {
  await openApp(page, `${listPage}?type=5`)
  const list = screen(page, listPage)
  await expect(list.getByRole('tab', { name: '电影' })).toHaveAttribute('aria-selected', 'true')
  await list.getByRole('button', { name: '大瀑布之下' }).tap()
  // Looked up anew at each use, so it also serves the second prompt below.
  const prompt = page.getByRole('alertdialog')
  await prompt.getByRole('button', { name: '取消' }).tap()

  await list.getByRole('tab', { name: '展览场馆' }).tap()
  const heart = list.getByRole('button', { name: '收藏贵州省博物馆' })
  await heart.tap()
  await prompt.getByRole('button', { name: '确定' }).tap()
  await enterNumber(page, '13800000007')
  // Nobody taps the heart again after the sign-in; the uncovered list has to catch up by itself.
  await expect(heart).toHaveAttribute('aria-pressed', 'true')
})
