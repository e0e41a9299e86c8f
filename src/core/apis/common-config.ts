import { apiPrefixes } from '@/core/config'
import { dataOrNone, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

const main = apiPrefixes.httpServer

/** The parameters that a campaign stored behind its printed QR code. */
export interface QrSceneParams {
  biz?: number
  jumpUrl?: string
  inviteCode?: string
  id?: string
  url?: string
  isOld?: string
  scenicId?: string
  reservationId?: string
  originChannel?: string
  isShowCoupon?: boolean
}

export const QrcodeState = { DisabledState: 0, NormalState: 1 } as const

export interface GeneralQrcode {
  status: number
  /** The page to open. */
  extParam: string
}

/**
 * An operator's configuration text by its code. Readers parse it themselves and keep their
 * own default when that fails; only a tab bar comes back as its list. Nothing where there is none; rejects when nobody can say.
 */
export async function queryCommonConfig<T = string>(configCode: string): Promise<T | string | undefined> {
  const config = await apiRequest<CodeEnvelope<{ configContent?: string } | undefined>>({
    url: `${main}/mall/setting/queryCommonConfig`,
    data: { configCode },
  }).then(dataOrReject)
  try {
    return (JSON.parse(config?.configContent ?? '') as { tabBar?: T }).tabBar || config?.configContent
  } catch {
    return config?.configContent
  }
}

/** Nothing for an unknown key; rejects when what is stored behind it can't be read. */
export async function queryQrSceneParams(sceneKey: string): Promise<QrSceneParams | undefined> {
  const text = await apiRequest<CodeEnvelope<string>>({ url: `${main}/wx/qrcode/queryParamByKey`, data: { sceneKey } }).then(
    dataOrNone,
  )
  return text === undefined ? undefined : (JSON.parse(text) as QrSceneParams)
}

export const getQrcodeBySceneKey = (sceneKey: string): Promise<GeneralQrcode | undefined> =>
  apiRequest<CodeEnvelope<GeneralQrcode>>({
    url: `${main}/general/qrcode/getBySceneKey?sceneKey=${encodeURIComponent(sceneKey)}`,
  }).then(dataOrNone)
