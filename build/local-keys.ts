import { generateKeyPairSync } from 'node:crypto'
import { existsSync, linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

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
  if (!existsSync(file)) keepKeys({ services: makePair(), app: makePair() })
  return JSON.parse(readFileSync(file, 'utf8')) as LocalKeys
}

/** Builds and tests start side by side: the first keys stay, and nobody reads half of them. */
function keepKeys(keys: LocalKeys) {
  const own = `${file}.${process.pid}`
  mkdirSync('.local', { recursive: true })
  writeFileSync(own, JSON.stringify(keys, null, 2), { mode: 0o600 })
  try {
    linkSync(own, file)
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error
  } finally {
    rmSync(own)
  }
}

function makePair(): KeyPair {
  const pair = generateKeyPairSync('rsa', {
    modulusLength: 1024,
    publicKeyEncoding: { type: 'spki', format: 'der' },
    privateKeyEncoding: { type: 'pkcs8', format: 'der' },
  })
  return { publicKey: pair.publicKey.toString('base64'), privateKey: pair.privateKey.toString('base64') }
}
