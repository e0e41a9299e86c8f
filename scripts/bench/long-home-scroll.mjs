/*
 * Counts the main thread's work while a home of 200 widgets scrolls, beside the sample home. A
 * fresh phone opens the subject and lets the network go quiet, so loading stays out of the count.
 */
import { longHomeBeside } from './long-home.mjs'
import { openPhone, openSubject, workOf, writeWork } from './phone.mjs'

export const title = '200 widgets, beside the sample home: two screens of scrolling'
export const target = '5 times the sample home at most'
export const runs = 5
export const subjects = longHomeBeside
export const write = writeWork
export const isReached = (ms, sampleMs) => ms <= 5 * sampleMs

export async function measure(browser, subject) {
  const phone = await openPhone(browser)
  await openSubject(phone.page, subject)
  await phone.page.waitForLoadState('networkidle')
  const work = await workOf(phone, () => phone.page.evaluate(scrollOn))
  await phone.close()
  return work
}

/** As a thumb scrolls in a hurry: three screens a second. */
async function scrollOn() {
  const area = document.querySelector('.decoration-scroll-area')
  const frame = () => new Promise(requestAnimationFrame)
  for (let step = 0; step < 40; step++) {
    // A twentieth of the visible height in each of 40 frames makes two screens; at 60 frames a
    // second that is three screens a second.
    area.scrollTop += area.clientHeight / 20
    await frame()
  }
}
