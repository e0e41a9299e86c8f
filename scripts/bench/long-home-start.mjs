/*
 * Counts the main thread's work from opening a home to its first widget with words. Opening is
 * itself the counted act, and a new phone each time keeps caches out.
 */
import { longHomeBeside } from './long-home.mjs'
import { openPhone, openSubject, workOf, writeWork } from './phone.mjs'

export const title = '200 widgets, beside the sample home: start to first widget'
export const target = '1.5 times the sample home at most'
export const runs = 7
export const subjects = longHomeBeside
export const write = writeWork
export const isReached = (ms, sampleMs) => ms <= 1.5 * sampleMs

export async function measure(browser, subject) {
  const phone = await openPhone(browser)
  const work = await workOf(phone, () => openSubject(phone.page, subject))
  await phone.close()
  return work
}
