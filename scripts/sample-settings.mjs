/**
 * Runs a command with a complete set of made-up deployment settings and fresh keys:
 * `node scripts/sample-settings.mjs npm run build`
 */
import { spawnSync } from 'node:child_process'
import { generateKeyPairSync } from 'node:crypto'
import { prepareProject } from './lib/project.mjs'

prepareProject()
// Vite writes its own mode into the environment, which the command must not inherit.
const env = { ...process.env }
const { runnerImport } = await import('vite')
const { deploymentSettings, testSettings } = (await runnerImport('./src/core/config/settings.ts')).module

const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'der' },
  privateKeyEncoding: { type: 'pkcs8', format: 'der' },
})
const keys = { PUBLIC_KEY: publicKey.toString('base64'), PRIVATE_KEY: privateKey.toString('base64') }

function sampleOf(name) {
  const word = name.toLowerCase().replaceAll('_', '-')
  return keys[name] ?? (/_HOST$|_URL$|^GATEWAY$/.test(name) ? `https://${word}.example` : `sample-${word}`)
}

const names = Object.keys({ ...deploymentSettings, ...testSettings })
const settings = Object.fromEntries(names.map((name) => [`VARNELO_${name}`, sampleOf(name)]))
const [command, ...args] = process.argv.slice(2)
const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...env, ...settings } })
process.exit(status ?? 1)
