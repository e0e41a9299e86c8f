import { makeEnum, type EnumValue } from './make-enum'

/** `forceUpdate` of an app version: only `Mandatory` keeps the dialog open. */
export const UpdateMode = makeEnum({ Mandatory: 0, General: 1, Silent: 2, Negligible: 3, SilentNegligible: 4 })
export type UpdateMode = EnumValue<typeof UpdateMode>

export const VersionCheckResult = makeEnum({ NEW_VERSION: 200, NO_NEW_VERSION: 30002 })
export type VersionCheckResult = EnumValue<typeof VersionCheckResult>

/** Phones write their brand as they like: compare in lower case. */
export const DeviceBrand = makeEnum({ browser: 'browser', xiaomi: 'xiaomi' })
export type DeviceBrand = EnumValue<typeof DeviceBrand>

/** `platform` of the system information. */
export const OsPlatform = makeEnum({
  android: 'android',
  ios: 'ios',
  harmony: 'harmony',
  mac: 'mac',
  windows: 'windows',
})
export type OsPlatform = EnumValue<typeof OsPlatform>

/** What the services call the kind of client. */
export const ClientPlatform = makeEnum({
  web: 'web',
  weixin: 'mp-weixin',
  alipay: 'mp-alipay',
  app: 'app',
  other: 'other',
  devtools: 'devtools',
})
export type ClientPlatform = EnumValue<typeof ClientPlatform>

export const MiniProgramEnvVersion = makeEnum({ release: 'release', develop: 'develop', trial: 'trial' })
export type MiniProgramEnvVersion = EnumValue<typeof MiniProgramEnvVersion>

export const PluginStatus = makeEnum({ success: 'success' })
export type PluginStatus = EnumValue<typeof PluginStatus>

/** What the web-view container may hand to a site. */
export const WebViewParam = makeEnum({
  token: 'token',
  openId: 'openId',
  location: 'location',
  navBarHeight: 'navBarHeight',
})
export type WebViewParam = EnumValue<typeof WebViewParam>

export const HttpMethod = makeEnum({ Get: 'GET', Post: 'POST' })
export type HttpMethod = EnumValue<typeof HttpMethod>

export const SettledState = makeEnum({ Fulfilled: 'fulfilled', Rejected: 'rejected' })
export type SettledState = EnumValue<typeof SettledState>
