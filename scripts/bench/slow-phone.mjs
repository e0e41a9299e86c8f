/** A page of a browser that has never seen the app, on a processor four times slower than this one. */
export async function openSlowPhone(browser) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.addInitScript(installPaintClock)
  return { page, devtools, close: () => context.close() }
}

/** Opens a subject and answers when its first content was painted, in ms from the start. */
export async function openSubject(page, { url, first }) {
  await page.goto(url, { waitUntil: 'commit' })
  return page.evaluate((selector) => window.paintOf(selector), first)
}

export const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]

function installPaintClock() {
  /** When the first frame with text in this place was painted. */
  window.paintOf = (selector) =>
    new Promise((resolve) => {
      const look = () => {
        const element = document.querySelector(selector)
        const isInSight = element?.textContent.trim() && element.getBoundingClientRect().left < innerWidth
        if (!isInSight) return requestAnimationFrame(look)
        // The frame in the making shows it; the next task runs when it is done.
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => resolve(performance.now())
        port2.postMessage(undefined)
      }
      requestAnimationFrame(look)
    })
}
