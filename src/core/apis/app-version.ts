import { apiPrefixes, appConfig } from '@/core/config'
import { dataOrNothing } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** The newest version that the service offers. */
export interface VersionRecord {
  version: string
  /** Older apps than this one are not updated from here. */
  allowLowestVersion: string
  forceUpdate?: number
  description: string
  downloadUrl?: string
  appStoreUrl?: string
}

/** One key at the service serves both platforms. */
const queryVersion = (system: string) => (version: string) =>
  apiRequest<CodeEnvelope<VersionRecord>>({
    url: `${apiPrefixes.appVersion}/v/${appConfig.androidUpKey}-${version}-official-${system}`,
  }).then(dataOrNothing)

export const queryAndroidVersion = queryVersion('android')
export const queryIosVersion = queryVersion('ios')
