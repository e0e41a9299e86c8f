import { apiPrefixes } from '@/core/config'
import { maskName } from '@/core/utils/mask'
import { apiRequest, type CodeEnvelope } from './request'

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

/** Who the user has proved to be. */
const main = apiPrefixes.httpServer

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

/** A refused question reads as "not verified"; only a missing answer rejects. */
export const queryIdentityAuthInfo = async (): Promise<RealNameInfo> =>
  realNameInfoOf((await apiRequest<CodeEnvelope<IdentityAuth>>({ url: `${main}/identity/auth/get` })).data)
