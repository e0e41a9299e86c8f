/** A page of a browser that has never seen the app. */
export async function openPhone(browser, { storageState } = {}) {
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
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  await page.addInitScript(installPaintClock)
  return { page, devtools, close: () => context.close() }
}

/**
 * How long the page's main thread was busy with something, in ms of its own clock.
 * That clock stands while others have the processor, and knows nothing of frames.
 */
export async function workOf({ devtools }, act) {
  const before = await busyTime(devtools)
  await act()
  return (await busyTime(devtools)) - before
}

async function busyTime(devtools) {
  const { metrics } = await devtools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'TaskDuration').value * 1000
}

/** Also how many answers were waited for one after another: each takes so long here that nothing else counts. */
export async function effortOf(phone, act) {
  const latency = 2000
  await phone.devtools.send('Network.emulateNetworkConditions', { offline: false, latency, downloadThroughput: -1, uploadThroughput: -1 })
  const start = performance.now()
  const work = await workOf(phone, act)
  return { work, waits: Math.floor((performance.now() - start) / latency) }
}

export const writeEffort = ({ work, waits }) => `${writeWork(work)}, ${waits} ${waits === 1 ? 'answer' : 'answers'}`
export const writeWork = (ms) => `${ms.toFixed(0)} ms`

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

/** Makes ready to tap what opens the next page. The tap answers when that was painted. */
export async function readyToTap(page, { opener, next }, where) {
  const target = page.locator(opener).first()
  // What the driver itself loads is then there.
  await target.tap({ ...where, trial: true })
  return async () => {
    await target.tap(where)
    await page.evaluate((next) => window.paintOf(next), next)
  }
}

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
