import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'))

/** Every command starts here: the folder, the version of Node and the packages are then right. */
export function prepareProject() {
  process.chdir(fileURLToPath(new URL('../..', import.meta.url)))
  refuseOldNode()
  if (!arePackagesCurrent()) installPackages()
}

export function fail(message) {
  console.error(message)
  process.exit(1)
}

function refuseOldNode() {
  const needed = readJson('package.json').engines.node.replace('>=', '')
  const isOld = process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0
  if (isOld) fail(`Varnelo needs Node ${needed} or newer; this is Node ${process.versions.node}.`)
}

/** By version and not by date: a checkout touches the lock file without changing what it asks for. */
function arePackagesCurrent() {
  const installedLock = 'node_modules/.package-lock.json'
  if (!existsSync(installedLock)) return false
  const installed = readJson(installedLock).packages
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  )
}

function installPackages() {
  console.info('Installing packages (once) ...')
  const { status } = spawnSync('npm', ['ci', '--no-progress', '--loglevel', 'error'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) fail('The packages could not be installed.')
}
