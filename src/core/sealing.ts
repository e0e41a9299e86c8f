/** What the phone keeps so that nobody reads it without the key. */
export const sealing = 'AES-GCM'

export type Sealed = string[]

export const toText = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))
export const toBytes = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0))

export async function seal(value: unknown, key: CryptoKey): Promise<Sealed> {
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const sealed = await crypto.subtle.encrypt({ name: sealing, iv }, key, new TextEncoder().encode(JSON.stringify(value)))
  return [toText(iv), toText(new Uint8Array(sealed))]
}

/** Rejects for another key. */
export async function unseal<T>([iv = '', sealed = '']: Sealed, key: CryptoKey): Promise<T> {
  const text = await crypto.subtle.decrypt({ name: sealing, iv: toBytes(iv) }, key, toBytes(sealed))
  return JSON.parse(new TextDecoder().decode(text))
}

/** Of something short that somebody else could guess at: that takes him long. */
export async function keyOf(word: string): Promise<CryptoKey> {
  const bytes = new TextEncoder().encode(word)
  const base = await crypto.subtle.importKey('raw', bytes, 'PBKDF2', false, ['deriveKey'])
  const slowly = { name: 'PBKDF2', hash: 'SHA-256', iterations: 100_000, salt: new TextEncoder().encode('varnelo') }
  return crypto.subtle.deriveKey(slowly, base, { name: sealing, length: 256 }, false, ['encrypt', 'decrypt'])
}
