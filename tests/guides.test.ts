/*
 * Covers travel guides with their likes and comments, and the footprints a user collects by
 * county. In both, one page changes something and the page below must show it on return, so the
 * locators of the lower page are kept and used again after going back. A lost answer is provoked
 * in each, leaving the app unsure whether its request took effect.
 */
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const list = '/sub/strategy/pages/index'
const detail = '/sub/strategy/pages/strategy-detail/index'

test.use({ provoked: ['/strategy/createComment'] })

test('finds a guide by its topic, likes it and asks a question; the list shows it on return', async ({ page }) => {
  await signIn(page)
  const asked: string[] = []
  // Collects the page number from each request that has one; other addresses add nothing. It is
  // attached before the list opens, so the first request counts too.
  page.on('request', (request) => asked.push(...(request.url().match(/pageCurrent=\d+/) ?? [])))
  await pushPage(page, list)
  const guides = screen(page, list)
  // `nth` counts from 0, so this waits for the sixth card. Only then does the check below mean
  // that one page of guides was enough.
  await expect(guides.locator('.u__waterfall__column > *').nth(5)).toBeVisible()
  expect(asked).toEqual(['pageCurrent=1'])
  await guides.getByRole('tab', { name: '带娃' }).tap()
  const card = guides.locator('.u__waterfall__column > *').filter({ hasText: '带娃去看天眼' })
  // The count before the like. One tap makes it 8633 on the guide, and the list must show the same
  // after the way back.
  await expect(card.getByRole('button', { name: '点赞' })).toContainText('8632')
  await card.getByText('带娃去看天眼').tap()

  const guide = screen(page, detail)
  await guide.getByRole('button', { name: '点赞' }).tap()
  await expect(guide.getByRole('button', { name: '点赞' })).toContainText('8633')
  await guide.getByRole('button', { name: '评论一下' }).tap()
  const send = page.getByRole('button', { name: '发送' })
  // An empty comment is turned down with a hint, and the field stays open for the text that
  // follows.
  await send.tap()
  await expect(page.getByText('请输入评论')).toBeVisible()
  await page.getByRole('textbox', { name: '评论' }).fill('几点开门？')
  await page.request.post('/-/control/faults', { data: { path: '/strategy/createComment', kind: 'lost', times: 1 } })
  await send.tap()
  await expect(page.getByText('服务暂时没有响应')).toBeVisible()
  await guide.getByRole('button', { name: '评论一下' }).tap()
  // Nothing is typed this time: the text must have outlived the failure. Since the first try may
  // have been stored, the app asks before it sends the comment again.
  await send.tap()
  await page.getByRole('alertdialog').filter({ hasText: '可能已经发布' }).getByRole('button', { name: '再发一次' }).tap()
  await expect(page.getByText('已发布评论，待平台审核通过后展示')).toBeVisible()
  await expect(guide.getByRole('button', { name: '看评论' })).toContainText('1')

  await page.goBack()
  await expect(card.getByRole('button', { name: '点赞' })).toContainText('8633')
  await expect(card.getByRole('button', { name: '点赞' })).toHaveAttribute('aria-pressed', 'true')
})

test.describe('with an answer that gets lost', () => {
  test.use({ provoked: ['/userFootprint/delete'] })

  test('lights a county that is found by its prefecture, and takes it back', async ({ page }) => {
    const home = '/sub/footprint/pages/home/index'
    await signIn(page, '13800000002')
    await pushPage(page, home)
    const footprints = screen(page, home)
    // Starting without footprints makes the counts below exact.
    await expect(footprints.getByText('暂无足迹')).toBeVisible()
    await footprints.getByRole('button', { name: '添加足迹' }).tap()

    const add = screen(page, '/sub/footprint/pages/add-footprint/index')
    await add.getByRole('button', { name: '开阳县' }).tap()
    await add.getByRole('searchbox').tap()
    const search = screen(page, '/sub/footprint/pages/search/index')
    await search.getByRole('searchbox').fill('遵义')
    // The word typed is not in the county's own name; it is found through its prefecture, which
    // the label adds after the dash.
    await search.getByRole('button', { name: '赤水市-遵义市' }).tap()
    // The 2 stands for the county tapped in the list and the one found by the search, so the first
    // choice survives the trip to the search page.
    await add.getByRole('button', { name: '确认添加（2）' }).tap()
    await add.getByRole('button', { name: '查看' }).tap()

    const zunyi = footprints.getByRole('article').filter({ hasText: '遵义市' })
    await zunyi.getByRole('button', { name: '去过' }).tap()
    await page.request.post('/-/control/faults', { data: { path: '/userFootprint/delete', kind: 'lost', times: 1 } })
    await zunyi.getByRole('button', { name: '删除赤水市' }).tap()
    await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap()
    // It was the prefecture's only county, so the whole article goes with it and one of two is
    // left, even though the answer to the deletion was lost.
    await expect(zunyi).toBeHidden()
    await expect(footprints.getByRole('article')).toHaveCount(1)

    await footprints.getByRole('button', { name: '添加足迹' }).tap()
    // A county that is still lit can't be chosen a second time.
    await expect(add.getByRole('button', { name: '开阳县' })).toBeDisabled()
  })
})
