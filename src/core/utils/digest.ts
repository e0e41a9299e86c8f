import { ciphers } from '@/core/config/ciphers'

/** The digest of a text as lower-case hex; the library comes with the first call. */
export async function digest(text: string): Promise<string> {
  const { default: md } = await import('node-forge/lib/md.all')
  return md[ciphers.digest].create().update(text, 'utf8').digest().toHex()
}

/** The digest of a text under a key, as lower-case hex. */
export async function keyedDigest(text: string, key: string): Promise<string> {
  const [{ default: hmac }, { default: util }] = await Promise.all([
    import('node-forge/lib/hmac'),
    import('node-forge/lib/util'),
    import('node-forge/lib/md.all'),
  ])
  const keyed = hmac.create()
  keyed.start(ciphers.keyedDigest, util.encodeUtf8(key))
  keyed.update(util.encodeUtf8(text))
  return keyed.digest().toHex()
}
