import { HttpFailure } from '@/platform/http'
import type { CodeEnvelope, ErrorCodeEnvelope } from '@/core/apis/answers'
import { withoutQuery } from '@/core/utils/log-url'

/** Body of an encrypted request or answer: the text under a fresh AES key, the key under the receiver's RSA key. */
export interface EncryptedPayload {
  requestData: string
  encrypted: string
}

/** A browser fetches the code with the first call that needs it; without a network that is a missing answer too. */
const loadCipher = () =>
  import('./cipher').catch(() => {
    throw new HttpFailure('request:fail network')
  })

export async function encryptRequestBody(body: unknown, publicKey: string): Promise<EncryptedPayload> {
  const { randomKey, encryptText, wrapKey } = await loadCipher()
  const key = randomKey()
  return { requestData: encryptText(JSON.stringify(body), key), encrypted: wrapKey(key, publicKey) }
}

type Sent = Partial<EncryptedPayload & ErrorCodeEnvelope & CodeEnvelope>

/** Answers with an error code come unencrypted, and refusals may. */
const isPlain = ({ encrypted, errorCode, code }: Sent) => Boolean(errorCode) || (!encrypted && code !== undefined && code !== 200)

/** The plain answer; nothing when it can't be read. */
export async function decryptResponse(answer: Sent, url: string, privateKey: string): Promise<unknown> {
  if (isPlain(answer)) return answer
  const { encrypted, requestData } = answer
  if (!encrypted) return warn('encrypted is empty! by ', url)
  const { unwrapKey, decryptText } = await loadCipher()
  const key = unwrapKey(encrypted, privateKey)
  if (!key) return warn('aesKey is empty! by ', url)
  try {
    return JSON.parse(decryptText(requestData ?? '', key) ?? '')
  } catch {
    return warn('answer is unreadable! by ', url)
  }
}

function warn(text: string, url: string): undefined {
  console.warn(text + withoutQuery(url))
}
