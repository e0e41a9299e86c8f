import { longHomeBeside } from './long-home.mjs'
import { median, openSlowPhone, openSubject } from './slow-phone.mjs'

export const title = '200 widgets, beside the sample home: start to first widget, median of 9'
export const target = '1.3 times the sample home at most'
export const subjects = longHomeBeside
export const write = (ms) => `${ms.toFixed(0)} ms`
export const isReached = (ms, sampleMs) => ms <= 1.3 * sampleMs

export async function measure(browser, subject) {
  const times = []
  for (let start = 0; start < 9; start++) {
    const { page, close } = await openSlowPhone(browser)
    times.push(await openSubject(page, subject))
    await close()
  }
  return median(times)
}
