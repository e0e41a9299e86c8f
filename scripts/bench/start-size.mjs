/*
 * Adds up the gzipped size of the scripts and styles that were requested before the first content
 * was painted. The page names the files, and each is then fetched again and compressed here.
 */
import { gzipSync } from 'node:zlib'
import { openPhone, openSubject } from './phone.mjs'

export const title = 'JS and CSS before the first content, gzipped'
export const target = '75 kB at most'
export const write = (bytes) => `${(bytes / 1000).toFixed(1)} kB`
export const isReached = (bytes) => bytes <= 75_000

export async function measure(browser, subject) {
  const { page, close } = await openPhone(browser)
  // The paint time and each `startTime` count from the same page start, so they can be compared.
  const painted = await openSubject(page, subject)
  const files = await page.evaluate(
    (until) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => startTime < until && /\.(js|css)$/.test(name))
        .map(({ name }) => name),
    painted,
  )
  await close()
  // An empty list would add up to 0 bytes and pass as reached.
  if (!files.length) throw new Error(`No scripts were seen at ${subject.url}`)
  const sizes = await Promise.all(files.map(gzippedSize))
  return sizes.reduce((sum, size) => sum + size, 0)
}

async function gzippedSize(url) {
  const response = await fetch(url)
  return gzipSync(Buffer.from(await response.arrayBuffer())).length
}
