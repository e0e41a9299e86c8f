import type { Locator, Page } from '@playwright/test'

/** Before the app opens: its user has let it see his album and use the camera. */
export const allowPhotos = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('simulated-permissions', '{"album":"granted","camera":"granted"}'))

/** Chooses a picture from the album after a tap on the button. */
export async function pickPhoto(page: Page, button: Locator): Promise<void> {
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 400 })
    return canvas.toDataURL('image/png').split(',')[1]
  })
  const chooser = page.waitForEvent('filechooser')
  await button.tap()
  await (await chooser).setFiles({ name: 'card.png', mimeType: 'image/png', buffer: Buffer.from(drawn ?? '', 'base64') })
}
