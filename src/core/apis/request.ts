import { showLoading } from '@/platform/feedback'
import { getSystemInfo } from '@/platform/device/system-info'
import { httpRequest, HttpFailure } from '@/platform/http'
import { appConfig } from '@/core/config'
import { encryptRequestBody } from '@/core/service/request/decrypt'
import { signParams } from '@/core/service/request/sign'
import { currentSession, sessionToken } from '@/core/session-token'
import { getStorage, StorageKey } from '@/core/storage'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { withoutQuery } from '@/core/utils/log-url'
import { deviceHeaders } from './device-headers'
import { handleResponse } from './response'

export type { Answer, CodeEnvelope, ErrorCodeEnvelope, PagedRecords } from './answers'

export interface RequestOptions {
  /** Shows the blocking "加载中" while the request runs. */
  loading?: boolean
  /** Sends the body encrypted and signed. */
  encrypt?: boolean
  /** The answer comes encrypted. */
  decrypt?: boolean
  /** Replace standard headers of the same name. */
  headers?: Record<string, string>
  /** Milliseconds. */
  timeout?: number
  /** A call of the member platform, which has a token of its own. */
  isMember?: boolean
  publicKey?: string
  privateKey?: string
  /** False keeps the server's message from the user. */
  toast?: boolean
  /** For the call that signs in: its answer belongs to no earlier session. */
  startsSession?: boolean
  /** For the calls that end a session: their own 401 means nothing. */
  endsSession?: boolean
}

export interface ApiRequest extends RequestOptions {
  url: string
  method?: string
  data?: unknown
  header?: Record<string, string>
  /** More options; they win over those beside it. */
  option?: RequestOptions
}

const defaultTimeout = 10_000

/** Signed requests of one run all carry the time of its start. */
const timestamp = String(Date.now())

/**
 * The way of every request: any record that a service answers resolves, handled; only a missing or
 * unreadable answer rejects, and then nothing is shown. The type names what the caller expects.
 */
export async function request<T>(url: string, method = 'GET', data?: unknown, options: RequestOptions = {}): Promise<T> {
  const endLoading = options.loading ? showLoading('加载中') : undefined
  const session = options.startsSession ? undefined : currentSession()
  const stored = options.isMember ? getStorage<string>(StorageKey.memberToken) : sessionToken()
  const sentToken = options.headers?.Authorization ?? stored ?? ''
  try {
    const body = readBody(data)
    const headers = { Authorization: sentToken, version: getSystemInfo().appVersion, ...deviceHeaders(), ...options.headers }
    const { distributionKey } = useQRcodeStore()
    const answer = await httpRequest({
      url,
      method,
      timeout: options.timeout ?? defaultTimeout,
      data: options.encrypt ? await encryptRequestBody(body, options.publicKey ?? appConfig.publicKey) : body,
      headers: {
        ...headers,
        ...(options.encrypt ? { timestamp, sign: await signParams(body) } : {}),
        ...(distributionKey ? { 'distribution-key': distributionKey } : {}),
      },
    })
    endLoading?.()
    return (await handleResponse(answer, url, { ...options, session, sentToken: options.isMember ? undefined : sentToken })) as T
  } catch (error) {
    if (error instanceof HttpFailure) console.warn('err.errMsg:', error.errMsg, withoutQuery(url))
    throw error
  } finally {
    endLoading?.()
  }
}

/** The same, all in one record. */
export function apiRequest<T>({ url, method, data, header, headers, option, ...options }: ApiRequest): Promise<T> {
  return request<T>(url, method, data, { ...options, ...option, headers: headers ?? header })
}

/** Callers may hand over a record, its JSON text, or nothing. */
function readBody(data: unknown): unknown {
  if (data === undefined || data === null) return {}
  if (typeof data !== 'string') return data
  try {
    return JSON.parse(data)
  } catch {
    return data
  }
}
