import { createHash } from 'node:crypto'
import { ciphers } from '../../src/core/config/ciphers'
import { decryptText, encryptText, randomKey, unwrapKey, wrapKey } from '../../src/core/service/request/cipher'

export interface EncryptedPayload {
  requestData: string
  encrypted: string
}

/** The JSON text inside; nothing when it doesn't fit the key. */
export function decryptPayload({ requestData, encrypted }: EncryptedPayload, privateKey: string): string | undefined {
  const key = unwrapKey(encrypted, privateKey)
  return key && decryptText(requestData, key)
}

export function encryptPayload(json: string, publicKey: string): EncryptedPayload {
  const key = randomKey()
  return { requestData: encryptText(json, key), encrypted: wrapKey(key, publicKey) }
}

/** Keys and values without separators, in text order, what is empty left out. Apart from the app's own, to catch its mistakes. */
export function signatureOf(body: object): string {
  const isSigned = (value: unknown) => value !== null && value !== undefined && value !== '' && value !== 'undefined'
  const inTextOrder = Object.entries(body).sort(([a], [b]) => (a < b ? -1 : 1))
  const signed = Object.entries(Object.fromEntries(inTextOrder)).filter(([, value]) => isSigned(value))
  const text = signed.map(([key, value]) => key + String(value)).join('')
  return createHash(ciphers.digest).update(text).digest('hex')
}
