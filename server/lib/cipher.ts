import { createHash, randomBytes } from 'node:crypto'
import forge from 'node-forge'
import { ciphers } from '../../src/core/config/ciphers'

export interface EncryptedPayload {
  requestData: string
  encrypted: string
}

const der = (text: string) => forge.asn1.fromDer(forge.util.decode64(text))

/** The JSON text inside; throws when the key or the text doesn't fit. */
export function decryptPayload(payload: EncryptedPayload, privateKey: string): string {
  const rsa = forge.pki.privateKeyFromAsn1(der(privateKey)) as forge.pki.rsa.PrivateKey
  const key = rsa.decrypt(forge.util.decode64(payload.encrypted), 'RSAES-PKCS1-V1_5')
  const aes = forge.cipher.createDecipher(ciphers.aes, key)
  aes.start({})
  aes.update(forge.util.createBuffer(forge.util.decode64(payload.requestData)))
  if (!aes.finish()) throw new Error('the body does not fit its key')
  return forge.util.decodeUtf8(aes.output.getBytes())
}

export function encryptPayload(json: string, publicKey: string): EncryptedPayload {
  const rsa = forge.pki.publicKeyFromAsn1(der(publicKey)) as forge.pki.rsa.PublicKey
  const key = randomBytes(8).toString('hex')
  const aes = forge.cipher.createCipher(ciphers.aes, key)
  aes.start({})
  aes.update(forge.util.createBuffer(forge.util.encodeUtf8(json)))
  aes.finish()
  return {
    requestData: forge.util.encode64(aes.output.getBytes()),
    encrypted: forge.util.encode64(rsa.encrypt(key, 'RSAES-PKCS1-V1_5')),
  }
}

/** Keys and values without separators, in text order; what is empty is left out. */
export function signatureOf(body: Record<string, unknown>): string {
  const isSigned = (value: unknown) => value !== null && value !== undefined && value !== '' && value !== 'undefined'
  const inTextOrder = Object.entries(body).sort(([a], [b]) => (a < b ? -1 : 1))
  const signed = Object.entries(Object.fromEntries(inTextOrder)).filter(([, value]) => isSigned(value))
  const text = signed.map(([key, value]) => key + String(value)).join('')
  return createHash(ciphers.digest).update(text).digest('hex')
}
