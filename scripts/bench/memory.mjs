/*
 * Compares the heap and the DOM nodes of one page before and after 100 rounds of opening and
 * closing a second page. Rounds run first to warm the engine up, and both readings follow forced
 * garbage collection, so what remains is growth that the app holds on to.
 */
import { besideLast, openPhone, openSubject } from './phone.mjs'

export const title = 'memory after opening and closing 100 pages'
export const target = '10 % more at most'
export const write = ({ heap, nodes }) => `heap ${percent(heap)}, nodes ${percent(nodes)}`
export const isReached = ({ heap, nodes }) => Math.max(heap, nodes) <= 0.1

const percent = (share) => `${share < 0 ? '' : '+'}${(share * 100).toFixed(1)} %`

export async function measure(browser, subject) {
  const { page, devtools, close } = await openPhone(browser)
  await openSubject(page, subject)

  const openAndClose = async (times) => {
    for (let time = 0; time < times; time++) {
      await page.locator(subject.opener).first().tap(besideLast(time))
      await page.evaluate((next) => window.paintOf(next), subject.next)
      await subject.close(page)
      // Until the opened page has left the document, its nodes would still count and the next
      // round could find it instead of a new one.
      await page.locator(subject.next).waitFor({ state: 'detached' })
    }
  }
  const usage = async () => {
    // What the first round sets free lets go of more.
    for (let round = 0; round < 3; round++) await devtools.send('HeapProfiler.collectGarbage')
    const { usedSize } = await devtools.send('Runtime.getHeapUsage')
    const { nodes } = await devtools.send('Memory.getDOMCounters')
    return { usedSize, nodes }
  }

  // What the engine keeps of code that runs often grows for a while; that is no leak.
  await openAndClose(50)
  const before = await usage()
  await openAndClose(100)
  const after = await usage()
  await close()
  // Growth as a share of the first reading: 20 MB that become 21 MB give 0.05, written as "+5.0
  // %".
  return { heap: after.usedSize / before.usedSize - 1, nodes: after.nodes / before.nodes - 1 }
}
