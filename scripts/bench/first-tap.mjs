import { median, openSlowPhone, openSubject, tapToPaint } from './slow-phone.mjs'

/** Milliseconds that every answer takes longer, as on a mobile network. */
const latency = 60

/** From a first tap to the painted page, on a phone that has its files still to load. */
export async function measureFirstTap(browser, subject) {
  const times = []
  for (let start = 0; start < 9; start++) {
    const { page, devtools, close } = await openSlowPhone(browser, subject)
    await devtools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput: -1,
      uploadThroughput: -1,
    })
    await openSubject(page, subject)
    await page.waitForLoadState('networkidle')
    times.push(await tapToPaint(page, subject))
    await close()
  }
  return median(times)
}
