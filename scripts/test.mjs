/** Everything that must hold before a change is good. Stops at the first step that fails. */
import { spawnSync } from 'node:child_process'
import { findBrowser, howToGetBrowser, installBrowser } from './lib/browser.mjs'
import { fail, prepareProject } from './lib/project.mjs'

prepareProject()
const browser = findBrowser() ?? installBrowser() ?? fail(howToGetBrowser)

const steps = {
  lint: 'npm run --silent lint',
  types: 'npm run --silent types',
  'unit tests': 'npm run --silent unit',
  'test build': 'npm run --silent build:trial',
  'flow tests': 'npm run --silent flows',
}

for (const [name, command] of Object.entries(steps)) {
  process.stdout.write(`${name.padEnd(12)}`)
  const start = Date.now()
  const { status, stdout, stderr } = spawnSync(command, {
    shell: true,
    encoding: 'utf8',
    maxBuffer: 1e9,
    env: { ...process.env, CHROMIUM_PATH: browser },
  })
  const seconds = ((Date.now() - start) / 1000).toFixed(1).padStart(6)
  console.info(`${seconds} s  ${status === 0 ? 'good' : 'FAILED'}`)
  if (status !== 0) fail(`\n${stdout}${stderr}`)
}
