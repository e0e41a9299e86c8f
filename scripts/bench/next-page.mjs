import { median, openSlowPhone, openSubject } from './slow-phone.mjs'

export const title = 'tap to painted next page, median of 50'
export const target = '100 ms at most'
export const write = (ms) => `${ms.toFixed(0)} ms`
export const isReached = (ms) => ms <= 100

export async function measure(browser, subject) {
  const { page, close } = await openSlowPhone(browser)
  await openSubject(page, subject)
  const opener = await subject.openBy(page)
  const times = []
  for (let tap = 0; tap < 50; tap++) {
    await page.evaluate((next) => {
      window.tapToPaint = new Promise((resolve) => {
        const start = ({ timeStamp }) => window.paintOf(next).then((painted) => resolve(painted - timeStamp))
        addEventListener('pointerup', start, { capture: true, once: true })
      })
    }, subject.next)
    await page.locator(opener).first().tap()
    times.push(await page.evaluate(() => window.tapToPaint))
    await subject.close(page)
    await page.locator(subject.next).waitFor({ state: 'detached' })
  }
  await close()
  return median(times)
}
