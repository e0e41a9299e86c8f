import { besideLast, median, openSlowPhone, openSubject, tapToPaint } from './slow-phone.mjs'

export const title = 'tap to a page that is loaded, median of 50'
export const target = '1.7 times the bare page at most'
export const write = (ms) => `${ms.toFixed(0)} ms`
export const isReached = (ms, bareMs) => ms <= 1.7 * bareMs

export async function measure(browser, subject) {
  const { page, close } = await openSlowPhone(browser)
  await openSubject(page, subject)
  const times = []
  for (let tap = 0; tap < 50; tap++) {
    times.push(await tapToPaint(page, subject, besideLast(tap)))
    await subject.close(page)
    await page.locator(subject.next).waitFor({ state: 'detached' })
  }
  await close()
  return median(times)
}
