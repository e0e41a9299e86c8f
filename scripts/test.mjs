/** Everything that must hold before a change is good. Steps of one stage run side by side; a stage that fails is the last one. */
import { spawn } from 'node:child_process'
import { findBrowser, howToGetBrowser, installBrowser } from './lib/browser.mjs'
import { fail, prepareProject } from './lib/project.mjs'

prepareProject()
const browser = findBrowser() ?? installBrowser() ?? fail(howToGetBrowser)

const stages = [
  {
    lint: 'npm run --silent lint',
    components: 'npm run --silent lint:components',
    types: 'npm run --silent types',
    'unit tests': 'npm run --silent unit',
    'test build': 'npm run --silent build:trial',
    // Refuses a start or a page that has grown too large.
    deployment: 'node scripts/sample-settings.mjs npm run --silent build -- --logLevel warn',
  },
  // Alone, for they have the patience of a person.
  { 'flow tests': 'npm run --silent flows' },
]

/** Answers what a failed step has written. */
function run(name, command) {
  const start = Date.now()
  const step = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, CHROMIUM_PATH: browser } })
  const output = []
  step.stdout.on('data', (data) => output.push(data))
  step.stderr.on('data', (data) => output.push(data))
  return new Promise((resolve) => {
    step.on('close', (status) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1).padStart(6)
      console.info(`${name.padEnd(12)}${seconds} s  ${status === 0 ? 'good' : 'FAILED'}`)
      resolve(status === 0 ? undefined : `\n--- ${name} ---\n${Buffer.concat(output)}`)
    })
  })
}

for (const stage of stages) {
  const results = await Promise.all(Object.entries(stage).map(([name, command]) => run(name, command)))
  const failures = results.filter(Boolean)
  if (failures.length) fail(failures.join('\n'))
}
