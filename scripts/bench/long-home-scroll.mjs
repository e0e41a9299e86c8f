import { longHomeBeside } from './long-home.mjs'
import { median, openSlowPhone, openSubject } from './slow-phone.mjs'

export const title = '200 widgets, beside the sample home: longest frame from top to bottom, median of 5'
export const target = '50 ms at most'
export const subjects = longHomeBeside
export const write = (ms) => `${ms.toFixed(0)} ms`
/** Three frames; the clock tells them some hundredths off. */
export const isReached = (ms) => Math.round(ms) <= 50

export async function measure(browser, subject) {
  const longest = []
  for (let run = 0; run < 5; run++) {
    const { page, close } = await openSlowPhone(browser)
    await openSubject(page, subject)
    await page.waitForLoadState('networkidle')
    longest.push(await page.evaluate(scrollThrough))
    await close()
  }
  return median(longest)
}

/** As a thumb scrolls in a hurry: three screens a second. */
function scrollThrough() {
  const area = document.querySelector('.decoration-scroll-area')
  const step = area.clientHeight / 20
  return new Promise((resolve) => {
    let longest = 0
    let last
    const move = (now) => {
      if (last !== undefined) longest = Math.max(longest, now - last)
      last = now
      if (area.scrollTop + area.clientHeight >= area.scrollHeight - 1) return resolve(longest)
      area.scrollTop += step
      requestAnimationFrame(move)
    }
    requestAnimationFrame(move)
  })
}
