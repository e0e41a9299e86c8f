/*
 * Counts the work of a repeated tap, when the code of the next page has already run. Each subject
 * keeps one phone open between measurements, unlike a measurement that starts afresh.
 */
import { besideLast, openPhone, openSubject, readyToTap, workOf, writeWork } from './phone.mjs'

export const title = 'tap to a page that is loaded'
export const target = '5 times the bare page at most'
export const runs = 50
export const write = writeWork
export const isReached = (ms, bareMs) => ms <= 5 * bareMs

const opened = new Map()

/** Another tap on the same phone. */
export async function measure(browser, subject) {
  const phone = opened.get(subject) ?? (await open(browser, subject))
  // The trial tap is awaited before the count starts. Taps 0, 1 and 2 land at x 120, 20 and 120.
  const work = await workOf(phone, await readyToTap(phone.page, subject, besideLast(phone.taps++)))
  await subject.close(phone.page)
  await phone.page.locator(subject.next).waitFor({ state: 'detached' })
  return work
}

async function open(browser, subject) {
  const phone = { ...(await openPhone(browser)), taps: 0 }
  opened.set(subject, phone)
  await openSubject(phone.page, subject)
  await phone.page.waitForLoadState('networkidle')
  return phone
}
