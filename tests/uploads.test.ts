/*
 * Sends pictures through the upload grid of a development page, once through the browser and once
 * through the simulated client of a phone. The first test makes its own large photo, lets the
 * first attempt fail and then measures what was stored. The second looks at the headers of the
 * outgoing request. Waiters for choosers, requests and answers are set up before the tap that
 * causes them.
 */
import { expect, pushPage, screen, test } from './support/app'
import { allowPhotos, pickPhoto } from './support/photo'
import { signIn } from './support/session'

test.use({ provoked: ['/obs/upload'] })

test('makes a photo of 12 megapixels small, and sends it again after the line was lost', async ({ page }) => {
  // Such a photo is drawn, sent and made small.
  test.slow()
  await page.addInitScript(() => localStorage.setItem('simulated-permissions', '{"album":"granted"}'))
  await signIn(page)
  await pushPage(page, '/pages/dev/kit?only=uploads')
  const photo = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 })
    const grain = new ImageData(4000, 3000)
    // Fills the picture with noise, which JPEG can hardly compress. Where the lowest byte comes
    // first, the top byte is the alpha channel, and the added value stays below 0x404040, so each
    // pixel remains opaque.
    new Uint32Array(grain.data.buffer).forEach((_, index, pixels) => (pixels[index] = 0xff000000 + ((index * 2654435761) % 0x404040)))
    canvas.getContext('2d')?.putImageData(grain, 0, 0)
    // Drops the prefix of the data URL and keeps the base64 part after the comma.
    return canvas.toDataURL('image/jpeg', 0.95).split(',')[1]
  })
  const buffer = Buffer.from(photo ?? '', 'base64')
  // Makes sure that the photo is really big, more than 5 MiB, or the limit at the end would prove
  // nothing.
  expect(buffer.length).toBeGreaterThan(5 * 1024 * 1024)

  // Only the first upload is aborted. The retry passes through to the service.
  await page.route('**/obs/upload', (route) => route.abort(), { times: 1 })
  const grid = screen(page, '/pages/dev/kit').getByRole('list').first()
  await grid.getByRole('button', { name: '上传' }).tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('menuitem', { name: '图片' }).tap()
  await (await chooser).setFiles({ name: 'falls.jpg', mimeType: 'image/jpeg', buffer })

  const answer = page.waitForResponse('**/obs/upload')
  await grid.getByRole('button', { name: '重新上传' }).tap()
  const { data: address } = await (await answer).json()
  // Fetches the stored file itself, so the limit of 1 MiB applies to what arrived, not to what the
  // page claims to have sent.
  expect((await (await page.request.get(address)).body()).length).toBeLessThan(1024 * 1024)
  await expect(grid.getByRole('button', { name: '查看第3个' })).toBeVisible()
})

test('sends a picture through the phone where that has a client of its own, with no header that the service didn’t ask for', async ({ page }) => {
  await allowPhotos(page)
  await page.addInitScript(() => sessionStorage.setItem('simulated-http', 'phone'))
  await signIn(page)
  await pushPage(page, '/pages/dev/kit?only=uploads')
  const grid = screen(page, '/pages/dev/kit').getByRole('list').first()
  await grid.getByRole('button', { name: '上传' }).tap()
  const sent = page.waitForRequest('**/obs/upload')
  await pickPhoto(page, page.getByRole('menuitem', { name: '图片' }))
  const headers = (await sent).headers()
  expect(headers).toMatchObject({ 'x-requested-with': 'com.pexunra.varnelo', authorization: expect.any(String) })
  // The request must carry the two headers above, but not this one.
  expect(headers).not.toHaveProperty('brand')
  await expect(grid.getByRole('button', { name: '查看第3个' })).toBeVisible()
})
