import { generateKeyPairSync } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'

interface KeyPair {
  publicKey: string
  privateKey: string
}

export interface LocalKeys {
  /** The development services decrypt requests with this pair ... */
  services: KeyPair
  /** ... and the app decrypts answers with this one. */
  app: KeyPair
}

const file = '.local/keys.json'

/** The two key pairs of this machine, made on first use and kept out of the repository. */
export function localKeys(): LocalKeys {
  if (existsSync(file)) return JSON.parse(readFileSync(file, 'utf8')) as LocalKeys
  const keys = { services: makePair(), app: makePair() }
  mkdirSync('.local', { recursive: true })
  writeFileSync(file, JSON.stringify(keys, null, 2), { mode: 0o600 })
  return keys
}

function makePair(): KeyPair {
  const pair = generateKeyPairSync('rsa', {
    modulusLength: 1024,
    publicKeyEncoding: { type: 'spki', format: 'der' },
    privateKeyEncoding: { type: 'pkcs8', format: 'der' },
  })
  return { publicKey: pair.publicKey.toString('base64'), privateKey: pair.privateKey.toString('base64') }
}
