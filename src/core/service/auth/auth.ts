import { showLoading } from '@/platform/feedback'
import { dataOrReject, isInTrouble, isSuccess, ServerError, type CodeEnvelope } from '@/core/apis/answers'
import { apiRequest } from '@/core/apis/request'
import { apiPrefixes, appConfig } from '@/core/config'
import { sessionToken } from '@/core/session-token'
import { getStorage, StorageKey } from '@/core/storage'
import { getText } from '@/core/utils/texts'

/** The session's calls to the account service and the main platform; they know nothing of stores or pages. */
const main = apiPrefixes.httpServer

/** True for a session that isn't confirmed yet, too; the store `user` knows more of its state. */
export const isLoggedIn = (): boolean => Boolean(sessionToken())

/** Whether the account service still knows the token; rejects when it doesn't say, as at busy hours. */
export async function checkToken(timeout = 1000): Promise<boolean> {
  // The service issues tokens and tickets ready for an address.
  const answer = await apiRequest<CodeEnvelope>({
    url: `${apiPrefixes.httpSSOServer}/checkUserInfoByToken?OSAuth=${sessionToken() ?? ''}&appKey=${appConfig.viz}`,
    timeout,
    toast: false,
  })
  console.info('checkUserInfoByToken', answer.code)
  if (typeof answer.code !== 'number' || isInTrouble(answer)) throw new ServerError(answer.msg ?? '', answer.code)
  return isSuccess(answer)
}

/** The new tokens come as headers of the answer and are stored on the way. */
const exchange = (ticket: string, startsSession: boolean): Promise<boolean> =>
  apiRequest<CodeEnvelope>({ url: `${main}/ticket?ticket=${ticket}`, headers: { Authorization: '' }, startsSession }).then(isSuccess)

/** Signs in. A session that ends meanwhile leaves the new one alone. */
export const exchangeTicket = (ticket: string) => exchange(ticket, true)

export async function refreshSession(): Promise<boolean> {
  const answer = await apiRequest<CodeEnvelope<{ ticket: string }>>({
    url: `${main}/sso/refresh?endpoint=${appConfig.endpoint}`,
    method: 'POST',
    headers: { refresh_token: String(getStorage(StorageKey.refreshToken) ?? '') },
  })
  return exchange(dataOrReject(answer).ticket, false)
}

/** Ends the session of this token; a newer one that was signed in meanwhile goes on. The phone forgets its user whatever the service says. */
const endingCall = (path: string, token = '') =>
  apiRequest<CodeEnvelope>({
    url: main + path,
    headers: { Authorization: token },
    endsSession: true,
    toast: false,
  })

export const logout = (token = sessionToken()) =>
  endingCall('/loginout', token).catch(() => undefined)

/** Takes back the sign-in that outside accounts were given. */
export async function removeAuthInfo(token = sessionToken()): Promise<boolean> {
  const removed = await endingCall('/oauth/removeAuthInfoByUserIdAndAppKey', token).then(isSuccess, () => false)
  if (!removed) console.warn('removeAuth error!')
  return removed
}

export async function agreeAuthorization(type = 1): Promise<boolean> {
  const agreed = isSuccess(await apiRequest({ url: `${main}/userAuthorization/agree`, data: { type } }))
  if (!agreed) console.warn('agreeAuthorization was refused')
  return agreed
}

export interface PlatformTicket {
  data?: { ticket?: string }
  error: string
}

/** A ticket with which a partner's platform recognises the user. Never rejects; test `data.ticket`. */
export async function queryPlatformTicket(partner: { appKey: string; endpointCode: string }): Promise<PlatformTicket> {
  const failed = '服务出错了'
  const endLoading = showLoading(getText('loading'))
  try {
    const answer = await apiRequest<CodeEnvelope<{ ticket?: string }>>({
      url: `${main}/sso/platIndex`,
      data: { appKey: partner.appKey, endpoint: partner.endpointCode },
    })
    return { data: answer.data, error: answer.msg || failed }
  } catch {
    return { error: failed }
  } finally {
    endLoading()
  }
}

/** The user's id of a sign-in inside a mini-program; the phone app has none. */
export const getAlipayUserId = async (): Promise<string | undefined> =>
  getStorage<{ userId?: string }>(StorageKey.alipayOauth)?.userId
