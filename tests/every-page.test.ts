import { routes } from '../src/core/config/routes'
import { expect, openApp, test } from './support/app'

// Without their query many pages ask for what isn't there.
test.use({ provoked: ['400: ', '404: ', '500: '] })

const shares = 12
for (let share = 0; share < shares; share++) {
  test(`shows something and a way on when any page is the first one, ${share + 1} of ${shares}`, async ({ page }) => {
    test.slow()
    const dead: string[] = []
    /** A guest is asked to sign in before anything of his own is read, and never told that his session has ended. */
    const refused: string[] = []
    page.on('response', (answer) => answer.status() === 401 && refused.push(answer.url()))
    for (const { path } of routes.filter((_, index) => index % shares === share)) {
      await page.goto('about:blank')
      await openApp(page, path)
      const ways = page.locator('.page:not(.page-covered), #overlays').locator('button, a, input, [role=button]').locator('visible=true')
      await ways.first().waitFor({ timeout: 8000 }).catch(() => dead.push(path))
    }
    expect(dead).toEqual([])
    expect(refused).toEqual([])
  })
}
