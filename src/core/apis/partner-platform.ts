/*
 * Sends requests to the partner's services and unpacks their answers. `partnerRequest` adds the
 * stored member id, then either encrypts the identifiers or signs the body, and leaves the verdict
 * on the answer to `payloadOf`. `getPartnerUser` goes its own way to another address, unsigned,
 * and keeps what it learns in storage.
 */
import { showLoading, showToast } from '@/platform/feedback'
import { httpRequest } from '@/platform/http'
import { store } from '@/platform/storage'
import { apiPrefixes } from '@/core/config'
import { ciphers } from '@/core/config/ciphers'
import { setting } from '@/core/config/settings'
import { currentSession } from '@/core/session-token'
import { getStorage, setStorage, StorageKey } from '@/core/storage'
import { base64UrlEncode } from '@/core/utils/base64-url'
import { digest } from '@/core/utils/digest'
import { readRecord } from '@/core/utils/json'
import { readAnswer, ServerError } from './answers'

/** The partner travel platform. It is called directly, and never hears of the user's session. */
type Body = Record<string, unknown>

interface PartnerAnswer {
  code?: string | number
  isSuccess?: number
  message?: string
  msg?: string
  body?: unknown
}

export const partnerAppId = () => Number(setting('PARTNER_APP_ID'))

/** Lists, records and null don't count, but leave their "&" behind. */
export async function partnerSignature(body: Body): Promise<string> {
  // The order is part of the signature. Keys are compared by code unit, so "B" comes before "a";
  // two keys of one object are never equal, so the comparison needs no 0.
  const entries = Object.entries(body).sort(([a], [b]) => (a < b ? -1 : 1))
  const text = entries
    .map(([key, value], at) => (typeof value === 'object' ? '' : `${key}=${String(value)}${at < entries.length - 1 ? '&' : ''}`))
    .join('')
  return base64UrlEncode(await digest(base64UrlEncode(text) + setting('PARTNER_SECRET')))
}

const identifiers = ['orderId', 'openId', 'userId']

/** Nothing stays nothing. */
export async function encryptForPartner(text = ''): Promise<string> {
  // The cipher is loaded on demand, so it costs nothing until the first identifier is encrypted.
  // An empty text skips the encryption below and comes back as it is.
  const { encryptText } = await import('@/core/service/request/cipher')
  return text && encryptText(text, setting('PARTNER_KEY'), { mode: ciphers.partnerAes, iv: setting('PARTNER_VECTOR') })
}

async function withEncryptedIds(body: Body): Promise<Body> {
  // Only identifiers that are present are encrypted; a missing one isn't turned into the text
  // "undefined". The results then replace the plain values, and all other fields stay readable.
  const known = identifiers.filter((name) => body[name] !== undefined)
  const entries = await Promise.all(known.map(async (name) => [name, await encryptForPartner(String(body[name]))]))
  return { ...body, ...Object.fromEntries(entries) }
}

const successes = ['0000', '6005', '200']

/** In the mode "py" identifiers go encrypted, else the body is signed. Rejects once the partner's reason has been shown. */
export async function partnerRequest(path: string, body: Body = {}, mode?: 'py'): Promise<unknown> {
  const endLoading = showLoading('加载中')
  try {
    // Judged before the member id is added: an empty body stays empty, without member id or
    // signature.
    const isEmpty = !Object.keys(body).length
    const { memberId } = readRecord<{ memberId: string }>(store.get('userInfo'))
    const data = isEmpty || !memberId ? body : { ...body, memberId }
    const { data: text } = await httpRequest({
      url: `${apiPrefixes.partner}${mode === 'py' ? '/holistictourism' : '/manageassistant/api'}${path}`,
      method: 'POST',
      data: mode === 'py' ? await withEncryptedIds(data) : isEmpty ? data : { ...data, sign: await partnerSignature(data) },
    })
    // Ends the loading display before `payloadOf` may show a toast. The `finally` calls it once
    // more, which matters when the request or the encryption throws before this line.
    endLoading()
    return payloadOf(readAnswer(text))
  } finally {
    endLoading()
  }
}

function payloadOf(answer: PartnerAnswer): unknown {
  // The code may be a number or a text, so 200 and "200" both count.
  if (successes.includes(String(answer.code))) return answer.body
  // This kind of answer is handed over whole, not just its `body`, so callers get a different
  // shape here.
  if (answer.isSuccess === 1 || answer.isSuccess === 100) return answer
  const reason = answer.message || answer.msg
  if (reason) showToast(reason)
  throw new ServerError(reason ?? '', answer.code)
}

interface PartnerUser {
  openId?: string
}

/** The user as the partner knows him; the phone remembers it until he signs out. */
export async function getPartnerUser(): Promise<PartnerUser> {
  const known = getStorage<PartnerUser>(StorageKey.partnerUser)
  if (known) return known
  // Taken before the request, to be compared after it. If the user signs out or changes meanwhile,
  // the answer still goes to the caller but isn't stored for whoever is signed in by then.
  const session = currentSession()
  const member = readRecord<{ unionidStr: string; phoneStr: string; openidStr: string }>(store.get('memberInfo'))
  const { unionidStr: id = '', phoneStr: pNum = '', openidStr: openId = '' } = member
  const { data } = await httpRequest({
    url: `${apiPrefixes.partnerUsers}/manageassistant/openapi/jump/tokenAndMemberId`,
    data: { id, pNum, openId },
  })
  const { code, body } = readAnswer(data) as PartnerAnswer
  if (code !== '0000') throw new ServerError('', code)
  const user = { openId: readRecord<PartnerUser>(body).openId }
  if (session === currentSession()) setStorage(StorageKey.partnerUser, user)
  return user
}
