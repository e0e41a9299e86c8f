/** A page of a browser that has never seen the app, on a processor four times slower than this one. */
export async function openSlowPhone(browser, { storageState } = {}) {
  const context = await browser.newContext({
    storageState,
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

/**
 * Opens a subject and answers when its first content was painted, in ms from the start.
 * What `services` says is set before, in a world of its own.
 */
export async function openSubject(page, { url, path = '', first, services }) {
  if (services) await setServices(page, url, { photo: await photograph(page), ...services })
  await page.goto(url + path, { waitUntil: 'commit' })
  return page.evaluate((selector) => window.paintOf(selector), first)
}

async function setServices(page, url, switches) {
  await page.context().addCookies([{ name: 'world', value: `bench-${switches.home}`, url }])
  const answer = await page.request.post(`${url}-/control/switches`, { data: switches })
  if (!answer.ok()) throw new Error('The development services refused their switches')
}

let photo
/** Pictures are photographs, as in a deployment: a browser takes many times longer over a drawing. */
const photograph = async (page) =>
  (photo ??= await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 750, height: 500 })
    const context = canvas.getContext('2d')
    for (let stroke = 0; stroke < 600; stroke++) {
      context.fillStyle = `hsl(${(stroke * 47) % 360} 50% 60% / 0.4)`
      context.fillRect((stroke * 131) % 750, (stroke * 71) % 500, 90, 60)
    }
    return canvas.toDataURL('image/jpeg', 0.7).split(',')[1]
  }))

/** Where to tap the time after: the app takes no second tap at the same place for a moment. */
export const besideLast = (tap) => ({ position: { x: tap % 2 ? 20 : 120, y: 10 } })

/** Taps what opens the next page; the answer is the time until that was painted. */
export async function tapToPaint(page, { opener, next }, where) {
  await page.evaluate((next) => {
    window.tapToPaint = new Promise((resolve) => {
      const start = ({ timeStamp }) => window.paintOf(next).then((painted) => resolve(painted - timeStamp))
      addEventListener('pointerup', start, { capture: true, once: true })
    })
  }, next)
  await page.locator(opener).first().tap(where)
  return page.evaluate(() => window.tapToPaint)
}

export const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]

function installPaintClock() {
  /** When the first frame with text in this place was painted. */
  window.paintOf = (selector) =>
    new Promise((resolve, reject) => {
      const giveUp = performance.now() + 30_000
      const look = (now) => {
        if (now > giveUp) return reject(new Error(`Nothing to read in ${selector}`))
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
