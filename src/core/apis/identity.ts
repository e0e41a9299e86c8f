import { apiPrefixes } from '@/core/config'
import { CertificateType, type RealNameMethod } from '@/core/enums/person'
import { ResponseCode } from '@/core/enums/response-code'
import { arrived } from '@/core/orders/arrived'
import { maskName } from '@/core/utils/mask'
import { getUserInfo } from './account-settings'
import { dataOrReject, isSuccess, ServerError, type Answer } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope, type RequestOptions } from './request'

/** How far the user has proved who he is. */
export interface RealNameInfo {
  realNotVerify: boolean
  realPastDue: boolean
  /** Masked; empty without a valid proof. */
  realShowName: string
  validFrom?: number
  validTo?: number
  serialNo?: string
  mobile?: string
  name: string
  type?: number | string
  authDate?: number | string
}

/** The identity that the user has proved, and the province's card that goes with it. */
const call = <T>(path: string, options: Omit<ApiRequest, 'url'> = {}): Promise<Answer<T>> =>
  apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.httpServer + path, ...options })

interface IdentityAuth {
  surname?: string
  name?: string
  serialNo?: string
  mobile?: string
  type?: number | string
  validFrom?: number
  validTo?: number
  authDate?: number | string
}

/** A proof of this kind doesn't run out. */
const unexpired = 1

export function realNameInfoOf({ surname = '', name = ' ', ...auth }: IdentityAuth = {}, now = Date.now()): RealNameInfo {
  const { serialNo, type, validTo } = auth
  const fullName = surname + name
  const realPastDue = Boolean(serialNo && Number(type) !== unexpired && validTo && now >= validTo)
  return {
    ...auth,
    name: fullName,
    realNotVerify: !serialNo,
    realPastDue,
    realShowName: serialNo && !realPastDue ? maskName(fullName) : '',
  }
}

/** Rejects when the service can't say: nobody is told to prove his identity once more. */
async function askIdentity(path: string, options?: RequestOptions): Promise<RealNameInfo> {
  const answer = await call<IdentityAuth>(path, options)
  // It knows no such user: he has proved nothing yet.
  return realNameInfoOf(answer.code === ResponseCode.notUser ? undefined : dataOrReject(answer))
}

export const queryIdentityAuthInfo = (options?: RequestOptions) => askIdentity('/identity/auth/get', options)

/** The same of the proof that the mobile number belongs to. */
export const queryMobileIdentityAuthInfo = () => askIdentity('/identity/auth/getMobileAuth')

export interface IdentityProof {
  name: string
  /** The identity number. */
  serialNo: string
  mobile?: string
  photoUrl?: string
  /** The user agreed that these three facts replace the two on file. */
  coverTwoElement?: true
}

/** The page says what each code means. */
const prove = (path: string, proof: IdentityProof): Promise<Answer<unknown>> =>
  call(path, { method: 'POST', data: { ...proof, type: CertificateType.IDCard, nowarn_wx: 1 }, toast: false })

export const submitIdentityAuth = (proof: IdentityProof) => prove('/identity/auth', proof)
export const submitMobileIdentityAuth = (proof: IdentityProof) => prove('/identity/authUserMobile', proof)

export const removeIdentityAuth = (level: RealNameMethod): Promise<boolean> =>
  call('/identity/auth/remove', { method: 'POST', data: { level } }).then(isSuccess)

/** The card of the province, bound or given up; false where that is refused. The account knows whether it is bound when no answer came. */
async function changeCard(path: string, isBound: boolean): Promise<boolean> {
  const hasChanged = async () => Boolean((await getUserInfo()).varneloMemberVO?.socialSecurityMember) === isBound
  const request = call(`/member/${path}?nowarn_wx=1`, { method: 'POST', data: { cardType: 1 }, toast: false })
  try {
    await arrived(request, hasChanged)
  } catch (error) {
    if (!(error instanceof ServerError)) throw error
    return false
  }
  return true
}

export const bindSocialSecurityCard = () => changeCard('bindingCard', true)
export const unbindSocialSecurityCard = () => changeCard('unbindingCard', false)
