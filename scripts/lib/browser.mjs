import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome']

/** The Chromium of `CHROMIUM_PATH`, else the first one on the path. */
export function findBrowser() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  const folders = (process.env.PATH ?? '').split(delimiter)
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find((file) => existsSync(file))
}

/** Installs Debian's Chromium where that needs no question; answers nothing where it can't. */
export function installBrowser() {
  const asRoot = rootCommand()
  if (!isDebian() || !asRoot) return undefined
  console.info('Installing Chromium (once) ...')
  for (const args of [['update'], ['install', '--yes', '--no-install-recommends', 'chromium']]) {
    const [command, ...rest] = [...asRoot, 'apt-get', '-qq', ...args]
    const { status, stdout, stderr } = spawnSync(command, rest, { encoding: 'utf8' })
    if (status !== 0) console.error(`${stdout ?? ''}${stderr ?? ''}`)
  }
  return findBrowser()
}

const isDebian = () => existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))

/** What to put before a command that only root may run: nothing for root, nothing at all for people without the right. */
function rootCommand() {
  const environment = ['env', 'DEBIAN_FRONTEND=noninteractive']
  if (process.getuid?.() === 0) return environment
  return spawnSync('sudo', ['--non-interactive', 'true']).status === 0 ? ['sudo', '--non-interactive', ...environment] : undefined
}

/** For commands that need a browser and should say so. */
export const howToGetBrowser =
  'No Chromium found. Install "chromium" or "google-chrome", or set CHROMIUM_PATH to the program.'
