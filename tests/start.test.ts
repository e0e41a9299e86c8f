/*
 * Holds the app's stack of pages against the browser's history: going over and back, a reload in
 * the middle, an unknown address, a tab with many older entries, and a page whose script is gone
 * after an update. `openApp` changes the address as a link does, `pushPage` calls the app's own
 * navigation, and `screen` tells which page ended up on top.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'

const home = '/pages/index/index'
const mine = '/pages/mine/index'
const search = '/sub/home/pages/search/index'
const result = '/sub/home/pages/search/result'

test('opens pages over each other, and a reload keeps the way back', async ({ page }) => {
  await openApp(page)
  await expect(screen(page, home)).toBeVisible()
  // Only the part after `#` changes, so the browser loads nothing anew and the running app must
  // follow the address itself.
  await openApp(page, mine)
  await expect(screen(page, mine)).toBeVisible()

  await pushPage(page, search)
  // Unencoded, the `&` would end the keyword after 黄果树.
  await pushPage(page, `${result}?keyword=${encodeURIComponent('黄果树 & 苗寨')}`)
  await expect(screen(page, result)).toBeVisible()

  await page.reload()
  await expect(screen(page, result)).toBeVisible()
  await page.goBack()
  await expect(screen(page, search)).toBeVisible()
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
})

test('refuses an unknown page and stays where it is', async ({ page }) => {
  await openApp(page, mine)
  await expect(screen(page, mine)).toBeVisible()
  await expect(pushPage(page, '/pages/nowhere/index')).rejects.toThrow('No page at /pages/nowhere/index')
  await openApp(page, '/pages/nowhere/index')
  await expect(page).toHaveURL(new RegExp(`#${mine}$`))
  await expect(screen(page, mine)).toBeVisible()
})

test('finds the way back in a browser tab with a long past', async ({ page }) => {
  await openApp(page)
  // With the first start, the load below and six pages, these 42 entries come to 50, where
  // Chromium's `history.length` stops growing. A depth reckoned from that length would go wrong
  // here.
  await page.evaluate(() => Array.from({ length: 42 }, (_, index) => history.pushState(null, '', `/?earlier=${index}`)))
  await page.goto(`/?now#${mine}`)
  await expect(screen(page, mine)).toBeVisible()
  for (let depth = 1; depth <= 6; depth++) await pushPage(page, `${search}?depth=${depth}`)
  await page.evaluate(() => window.varneloPages.navigateBack(5))
  // The personal tab has position 0 and the sixth page 6, so five steps back give 1. The browser
  // moves through its history asynchronously, hence the poll.
  await expect.poll(() => page.evaluate(() => history.state.position)).toBe(1)
  await page.reload()
  await expect(screen(page, search)).toBeVisible()
  await page.evaluate(() => window.varneloPages.navigateBack())
  await expect(page).toHaveURL(new RegExp(`#${mine}$`))
})

test.describe('after an update', () => {
  // Matched as parts of the recorded faults: the missing scripts, the start page fetched as plain
  // data, and the browser's error on the failed import.
  test.use({ provoked: ['404: GET', '200: GET', 'Failed to fetch dynamically imported module'] })

  test('opens a page of which the old build has nothing any more in the new one, and tries that once', async ({ page }) => {
    await openApp(page)
    await expect(screen(page, home)).toBeVisible()
    let isGone = true
    let starts = 0
    await page.route('**/assets/*.js', (route) => (isGone ? route.fulfill({ status: 404 }) : route.continue()))
    // The start page is asked for in two ways. A fetch by the running app gets html that names
    // another index script, as after an update. A navigation is a real restart: it is counted, and
    // from then on the scripts are there again.
    await page.route('/', async (route) => {
      const isStart = route.request().isNavigationRequest()
      if (isStart) {
        starts++
        isGone = false
        return route.continue()
      }
      const html = await (await route.fetch()).text()
      await route.fulfill({ contentType: 'text/html', body: html.replace('/assets/index-', '/assets/index-new-') })
    })
    await pushPage(page, `${result}?searchKey=${encodeURIComponent('瀑布')}`)
    await expect(screen(page, result).getByText('黄果树瀑布').first()).toBeVisible()

    // The scripts vanish a second time. Now the user gets a message, and `starts` must stay at 1,
    // or the app could restart for ever.
    isGone = true
    await pushPage(page, '/sub/trekla/pages/rank/index')
    await expect(page.getByText('网络不给力，页面没有打开')).toBeVisible()
    expect(starts).toBe(1)
  })
})
