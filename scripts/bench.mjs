/**
 * Measures the built app beside a bare Vue page (the long home beside the sample home), in Chromium with a processor four times slower.
 * Fails only when it can't measure; whether a target is reached stands in the table.
 */
import { findBrowser, howToGetBrowser, installBrowser } from './lib/browser.mjs'
import { fail, prepareProject } from './lib/project.mjs'

prepareProject()
/** `npm run bench first-tap` measures the figures whose names begin so. */
const [wanted = ''] = process.argv.slice(2)
const executablePath = findBrowser() ?? installBrowser() ?? fail(howToGetBrowser)

const { chromium } = await import('@playwright/test')
const { serveSubjects } = await import('./bench/subjects.mjs')

/** One file a figure, in the order of the table. */
const figures = ['start-size', 'page-files', 'first-content', 'first-tap-search', 'first-tap-orders', 'next-page', 'memory', 'long-home-start', 'long-home-scroll']

console.info('Building the app and the bare page ...')
const { app, bare } = await serveSubjects()
const browser = await chromium.launch({ executablePath })

const rows = [['', 'app', 'beside', 'must reach', 'reached']]
for (const file of figures.filter((name) => name.startsWith(wanted))) {
  const { title, target, measure, write, isReached, subjects = () => [app, bare] } = await import(`./bench/${file}.mjs`)
  console.info(`Measuring: ${title} ...`)
  const [subject, beside] = subjects({ app, bare })
  const ours = await measure(browser, subject)
  const least = await measure(browser, beside)
  rows.push([title, write(ours), write(least), target, isReached(ours, least) ? 'yes' : 'NO'])
}
const widths = rows[0].map((_, column) => Math.max(...rows.map((row) => row[column].length)))
console.info(`\n${rows.map((row) => row.map((cell, column) => cell.padEnd(widths[column])).join('   ')).join('\n')}`)

await browser.close()
process.exit(0)
