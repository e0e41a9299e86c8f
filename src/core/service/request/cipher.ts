import forge from 'node-forge'
import { ciphers } from '../../config/ciphers'

/** AES and RSA as the services speak them. Heavy: load it with the first encrypted call. */
const alphabet = 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678'

/** 16 characters, each drawn evenly. */
export function randomKey(): string {
  const bytes = forge.random.getBytesSync(256)
  const fair = Math.floor(256 / alphabet.length) * alphabet.length
  const key = [...bytes].map((byte) => byte.charCodeAt(0)).filter((byte) => byte < fair)
  return key
    .slice(0, 16)
    .map((byte) => alphabet[byte % alphabet.length])
    .join('')
}

export function encryptText(text: string, key: string, { mode = ciphers.aes as forge.cipher.Algorithm, iv = '' } = {}): string {
  const cipher = forge.cipher.createCipher(mode, forge.util.createBuffer(key, 'utf8'))
  cipher.start({ iv })
  cipher.update(forge.util.createBuffer(text, 'utf8'))
  cipher.finish()
  return forge.util.encode64(cipher.output.getBytes())
}

/** Nothing when the text doesn't fit the key. */
export function decryptText(base64: string, key: string): string | undefined {
  const decipher = forge.cipher.createDecipher(ciphers.aes, forge.util.createBuffer(key, 'utf8'))
  decipher.start({ iv: '' })
  decipher.update(forge.util.createBuffer(forge.util.decode64(base64)))
  return decipher.finish() ? forge.util.decodeUtf8(decipher.output.getBytes()) : undefined
}

/** The public key as Base64 of its SubjectPublicKeyInfo. */
export function wrapKey(key: string, publicKey: string): string {
  const rsa = forge.pki.publicKeyFromAsn1(forge.asn1.fromDer(forge.util.decode64(publicKey)))
  return forge.util.encode64((rsa as forge.pki.rsa.PublicKey).encrypt(key, 'RSAES-PKCS1-V1_5'))
}

/** The private key as Base64 of its PKCS#8 form. Nothing when the wrapped key is damaged or another's. */
export function unwrapKey(wrapped: string, privateKey: string): string | undefined {
  try {
    const rsa = forge.pki.privateKeyFromAsn1(forge.asn1.fromDer(forge.util.decode64(privateKey)))
    return (rsa as forge.pki.rsa.PrivateKey).decrypt(forge.util.decode64(wrapped), 'RSAES-PKCS1-V1_5') || undefined
  } catch {
    return undefined
  }
}
