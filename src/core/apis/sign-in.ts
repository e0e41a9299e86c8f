import { apiPrefixes, appConfig } from '@/core/config'
import { appManifest } from '@/core/config/manifest'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { deviceFingerprint } from '@/core/service/device-fingerprint'
import { StorageKey } from '@/core/storage'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { base64UrlEncode } from '@/core/utils/base64-url'
import { buildQuery } from '@/core/utils/query'
import { store } from '@/platform/storage'
import { dataOrNothing, type CodeEnvelope } from './answers'
import { apiRequest } from './request'

/** Signing in at the account service. Each way ends in a ticket, which `exchangeTicket` turns into the session. */
const { httpServer, httpSSOServer } = apiPrefixes

type TicketAnswer = CodeEnvelope<{ ticket?: string }>

/** Stands for one visit of a sign-in page and goes with each attempt on it. */
export const querySignInSession = async (): Promise<string | undefined> => {
  const query = buildQuery({ endpoint: appConfig.endpoint, viz: appConfig.viz, t: Date.now() })
  const answer = await apiRequest<CodeEnvelope<{ rst?: string }>>({ url: `${httpSSOServer}/index${query}`, method: 'POST' })
  return dataOrNothing(answer)?.rst
}

export const sendSignInSmsCode = async (mobile: string) =>
  apiRequest({
    url: `${httpServer}/mobile/rcode`,
    method: 'POST',
    data: { mobile, source: 4, fingerprint: await deviceFingerprint(), t: Date.now() },
    encrypt: true,
    decrypt: true,
  })

/** The outside caller that handed over the nonce has named the number. */
export const sendBindSmsCode = (nonce: string) =>
  apiRequest({ url: `${httpServer}/sso/getMobileCode`, method: 'POST', data: { nonce } })

const inviteCode = () => useQRcodeStore().inviteCode || undefined

export async function loginBySmsCode(attempt: { rst?: string; mobile: string; validCode: string }): Promise<string | undefined> {
  const answer = await apiRequest<TicketAnswer>({
    url: `${httpSSOServer}/m/loginByEncrypt?nowarn_wx=1`,
    method: 'POST',
    data: {
      ...attempt,
      inviteCode: inviteCode(),
      openId: await getAlipayUserId(),
      unionId: store.get(StorageKey.unionId) || '未知',
      appId: appManifest.alipayMiniProgram.appId,
      device: 4,
      t: Date.now(),
    },
    encrypt: true,
  })
  return dataOrNothing(answer)?.ticket
}

export async function loginByBindNonce(attempt: { nonce: string; mobileCode: string }): Promise<string | undefined> {
  const answer = await apiRequest<TicketAnswer>({ url: `${httpServer}/sso/mobileAuth`, method: 'POST', data: attempt })
  return dataOrNothing(answer)?.ticket
}

export async function loginByPassword({ password, ...attempt }: { rst?: string; username: string; password: string }) {
  const answer = await apiRequest<TicketAnswer>({
    url: `${httpSSOServer}/loginByEncrypt`,
    method: 'POST',
    data: {
      ...attempt,
      password: base64UrlEncode(password),
      inviteCode: inviteCode(),
      appKey: appConfig.viz,
      t: Date.now(),
      platSign: 'os',
    },
    encrypt: true,
  })
  return dataOrNothing(answer)?.ticket
}
