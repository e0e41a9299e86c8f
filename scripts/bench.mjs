/**
 * Measures the built app beside a bare Vue page (the long home beside the sample home) in Chromium. What counts is how
 * long the main thread works and how many answers it waits for, so a busy or a slow machine says the same as another.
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
const figures = ['start-size', 'page-files', 'start-work', 'first-tap-search', 'first-tap-orders', 'next-page', 'memory', 'long-home-start', 'long-home-scroll']

/** Of each measured value, where one run gives several. */
function median(results) {
  const [first] = results
  if (typeof first === 'object') {
    return Object.fromEntries(Object.keys(first).map((key) => [key, median(results.map((result) => result[key]))]))
  }
  return results.sort((a, b) => a - b)[Math.floor(results.length / 2)]
}

console.info('Building the app and the bare page ...')
const { app, bare } = await serveSubjects()
const browser = await chromium.launch({ executablePath })

const rows = [['', 'app', 'beside', 'must reach', 'reached']]
for (const file of figures.filter((name) => name.startsWith(wanted))) {
  const { title, target, measure, write, isReached, runs = 1, subjects = () => [app, bare] } = await import(`./bench/${file}.mjs`)
  console.info(`Measuring: ${title} ...`)
  const [subject, beside] = subjects({ app, bare })
  const ours = []
  const theirs = []
  // In turns: whatever else the machine does slows both.
  for (let run = 0; run < runs; run++) {
    ours.push(await measure(browser, subject))
    theirs.push(await measure(browser, beside))
  }
  const results = [median(ours), median(theirs)]
  rows.push([title, ...results.map(write), target, isReached(...results) ? 'yes' : 'NO'])
}
const widths = rows[0].map((_, column) => Math.max(...rows.map((row) => row[column].length)))
console.info(`\n${rows.map((row) => row.map((cell, column) => cell.padEnd(widths[column])).join('   ')).join('\n')}`)

await browser.close()
process.exit(0)
