/*
 * Times the start to the first content in a slow phone opened anew for each try, and answers the
 * median.
 */
import { median, openSlowPhone, openSubject } from './slow-phone.mjs'

export const title = 'start to first content, median of 15'
export const target = '2.0 times the bare page at most'
export const write = (ms) => `${ms.toFixed(0)} ms`
/**
 * A bare page of 300 ms allows 600 ms.
 */
export const isReached = (ms, bareMs) => ms <= 2 * bareMs

export async function measure(browser, subject) {
  const times = []
  for (let start = 0; start < 15; start++) {
    const { page, close } = await openSlowPhone(browser)
    times.push(await openSubject(page, subject))
    await close()
  }
  return median(times)
}
