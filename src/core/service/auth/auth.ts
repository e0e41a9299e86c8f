import { showLoading } from '@/platform/feedback'
import { dataOrReject, isSuccess, type CodeEnvelope } from '@/core/apis/answers'
import { apiRequest } from '@/core/apis/request'
import { apiPrefixes, appConfig } from '@/core/config'
import { getStorage, StorageKey } from '@/core/storage'
import { getText } from '@/core/utils/texts'

/** The session's calls to the account service and the main platform; they know nothing of stores or pages. */
const main = apiPrefixes.httpServer

export const isLoggedIn = (): boolean => Boolean(getStorage(StorageKey.token))

/** Whether the account service still knows the token; rejects when it can't be asked. */
export async function checkToken(timeout = 1000): Promise<boolean> {
  // The service issues tokens and tickets ready for an address.
  const answer = await apiRequest<CodeEnvelope>({
    url: `${apiPrefixes.httpSSOServer}/checkUserInfoByToken?OSAuth=${getStorage(StorageKey.token)}&appKey=${appConfig.viz}`,
    timeout,
    toast: false,
  })
  if (!answer) throw new Error('The account service gave no answer')
  console.info('checkUserInfoByToken', answer.code)
  return isSuccess(answer)
}

/**
 * The new tokens come as headers of the answer and are stored on the way. The call belongs to no
 * session: one that ends meanwhile leaves the new one alone.
 */
export const exchangeTicket = (ticket: string): Promise<boolean> =>
  apiRequest<CodeEnvelope>({ url: `${main}/ticket?ticket=${ticket}`, headers: { Authorization: '' } }).then(isSuccess)

export async function refreshSession(): Promise<boolean> {
  const answer = await apiRequest<CodeEnvelope<{ ticket: string }>>({
    url: `${main}/sso/refresh?endpoint=${appConfig.endpoint}`,
    method: 'POST',
    headers: { refresh_token: String(getStorage(StorageKey.refreshToken) ?? '') },
  })
  return exchangeTicket(dataOrReject(answer).ticket)
}

/** Ends the session of this token; a newer one that was signed in meanwhile goes on. */
const endingCall = (path: string, token: unknown) =>
  apiRequest<CodeEnvelope>({
    url: main + path,
    headers: { Authorization: String(token ?? '') },
    endsSession: true,
  })

export const logout = (token: unknown = getStorage(StorageKey.token)) =>
  endingCall('/loginout', token).catch(() => undefined)

/** Takes back the sign-in that outside accounts were given. */
export async function removeAuthInfo(token: unknown = getStorage(StorageKey.token)): Promise<boolean> {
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
