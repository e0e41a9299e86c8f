/*
 * Drives the destination pages from the search for a spot to its card, notices and tickets. Both
 * tests write to localStorage in an init script, which runs before the app's own scripts, so the
 * app starts with a chosen place or an old visit already stored. What `screen` returns is looked
 * up again at each use, so `card` still serves after a way back or a reload.
 */
import { expect, openApp, screen, test } from './support/app'

const pages = '/sub/destination/pages'

test('finds a spot by name, hears one sight after the other, and leaves in silence', async ({ page }) => {
  // A city that was chosen stands in for the phone, which nobody may locate.
  await page.addInitScript(() => localStorage.setItem('location', JSON.stringify({ latitude: 26.65, longitude: 106.63 })))
  await openApp(page, `${pages}/home/index`)
  const home = screen(page, `${pages}/home/index`)
  await expect(home.getByText('甲秀楼').first()).toBeVisible()
  // The line before waits for a spot to be drawn; a count of 0 would also pass on an empty page.
  await expect(home.getByText(/^距离/)).toHaveCount(0)
  await home.getByRole('searchbox').tap()
  const search = screen(page, `${pages}/search/index`)
  await search.getByRole('searchbox').fill('黄果树')
  await search.getByRole('button', { name: '黄果树瀑布' }).tap()

  const card = screen(page, `${pages}/card/index`)
  await expect(card.getByRole('heading', { name: '黄果树瀑布' })).toBeVisible()
  await card.getByRole('button', { name: '播放大瀑布的解说' }).tap()
  await expect(card.getByRole('button', { name: '暂停大瀑布的解说' })).toBeVisible()
  await card.getByRole('button', { name: '播放水帘洞的解说' }).tap()
  await expect(card.getByRole('button', { name: '暂停水帘洞的解说' })).toBeVisible()
  // Starting the second sight has to put the first one back to its play label.
  await expect(card.getByRole('button', { name: '播放大瀑布的解说' })).toBeVisible()

  await card.getByRole('button', { name: '公告' }).tap()
  await expect(screen(page, `${pages}/notice/index`).getByText('水帘洞早间保养')).toBeVisible()
  await page.goBack()
  // Going to the notices paused the sound, so the button offers to play again.
  await expect(card.getByRole('button', { name: '播放水帘洞的解说' })).toBeVisible()

  await card.getByRole('button', { name: '门票' }).tap()
  await expect(screen(page, '/sub/ticket/pages/detail/index').getByRole('heading', { name: '黄果树瀑布', exact: true }).last()).toBeVisible()
})

test('follows a link to another spot than the last one, and gets its weather, warnings and tickets', async ({ page }) => {
  // The last visit was days ago, when 遵义 had frost.
  await page.addInitScript(() => {
    localStorage.setItem('location', JSON.stringify({ cityIndex: 0, cityList: [{ regionCode: '520300', regionName: '遵义市', temperature: -40 }] }))
    // The stored visit is to 1001 while the link asks for 1009, so a card that trusted the storage
    // would show the wrong spot.
    localStorage.setItem('sub-destination', JSON.stringify({ destinationInfo: { isOld: 0, scenicId: '1001', reservationId: '91001' } }))
  })
  await openApp(page, `${pages}/card/index?isOld=0&id=1009&reservationId=91009`)
  const card = screen(page, `${pages}/card/index`)
  await card.getByRole('button', { name: '气象资讯' }).tap()
  await expect(card.getByText('赤水市气象台发布暴雨蓝色预警')).toBeVisible()
  await card.getByRole('button', { name: '关闭' }).tap()
  // Only the stored city has -40, so that figure would betray an old reading.
  await expect(card.getByText(/~ .*℃/)).not.toContainText('-40')

  // The detail answer is held back after the reload, so the tickets must open from what the link
  // itself says.
  await page.request.post('/-/control/faults', { data: { path: '/reservation/queryForDetail', kind: 'slow', delay: 60_000, times: 1 } })
  await page.reload()
  await card.getByRole('button', { name: '详情' }).tap()
  await expect(screen(page, '/sub/ticket/pages/detail/index').getByRole('heading', { name: '赤水大瀑布', exact: true }).last()).toBeVisible()
})
