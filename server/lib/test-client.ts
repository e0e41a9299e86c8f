/*
 * Starts a new set of services in memory and returns functions that call them as one signed-in
 * user. `send` builds the request with the user's token and hands it straight to `services.fetch`.
 * `ask` goes through it with plain JSON, while `askSealed` signs and encrypts the body and
 * decrypts the answer.
 */
import { localKeys } from '../../build/local-keys'
import { createServices } from '../app'
import { decryptPayload, encryptPayload, signatureOf, type EncryptedPayload } from './cipher'
import { issueToken } from './tokens'

interface Answer<Data> {
  code?: number
  errorCode?: string
  msg?: string
  message?: string
  data: Data
}

/** New services with one signed-in user, for tests. */
export function clientOf(mobile: string) {
  const keys = localKeys()
  const services = createServices(keys)
  // An object with just the keys will do as a world here, because `issueToken` reads nothing else
  // of it.
  const headers = { Authorization: issueToken({ keys }, 'session', `20${mobile}`) }

  function send(address: string, body?: unknown, more: Record<string, string> = {}) {
    const init = body === undefined ? { headers } : { method: 'POST', headers: { ...headers, 'Content-Type': 'application/json', ...more }, body: JSON.stringify(body) }
    return services.fetch(new Request(new URL(`/-${address}`, 'http://local'), init))
  }

  /** Answers are what the test says they are. */
  const ask = async <Data>(address: string, body?: unknown): Promise<Answer<Data>> => (await send(address, body)).json()

  async function askSealed<Data>(address: string, body: object): Promise<Answer<Data>> {
    // The signature is of the plain body, so it is taken before the encryption below.
    const stamp = { timestamp: String(Date.now()), sign: signatureOf(body) }
    const response = await send(address, encryptPayload(JSON.stringify(body), keys.services.publicKey), stamp)
    const answer: Answer<Data> & EncryptedPayload = await response.json()
    // An answer without `requestData` came unencrypted and is returned as it is.
    return answer.requestData ? JSON.parse(decryptPayload(answer, keys.app.privateKey) ?? '') : answer
  }

  return { ask, askSealed, services }
}
