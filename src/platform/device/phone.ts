import type { PhoneAlbum } from './album'
import type { AppUpdates } from './app-updates'
import type { PhoneCamera } from './media'
import type { PhoneHttp } from './phone-http'
import type { PhonePermissions } from './permissions'
import type { PhonePlaces } from './places'
import type { PhonePositioning } from './position'
import type { PhoneRecorder } from './recorder'
import type { PhoneScreen } from './screen'
import type { PhoneShare } from './share'

/**
 * What only a phone can do. The shell that carries the app offers it as `window.varneloPhone`;
 * in development and tests a simulated phone stands there. In a plain browser there is none.
 */
export interface NativePhone extends
  PhonePermissions,
  PhonePositioning,
  PhonePlaces,
  PhoneCamera,
  PhoneRecorder,
  PhoneAlbum,
  PhoneShare,
  PhoneScreen,
  AppUpdates,
  Partial<PhoneHttp> {
  readonly info: PhoneInfo
  /** For development: what the phone app leaves to its mini-program opens here, as in a browser. */
  readonly opensAllPages?: boolean
  /** The payment cashier; settles when it has closed. */
  openCashier(request: { title: string; json: string }): Promise<unknown>
  launchMiniProgram(request: { id: string; type: number; path: string }): Promise<void>
  /** The answer says whether the app had a use for the key; if not, the phone leaves the app. */
  onBackKey(pressed: () => boolean): void
  setStatusBarTheme(theme: 'light' | 'dark'): void
}

export interface PhoneInfo {
  platform: string
  brand: string
  model: string
  osName: string
  osVersion: string
  appVersion: string
  appName: string
  packageName: string
  deviceId: string
  statusBarHeight: number
}

declare global {
  interface Window {
    varneloPhone?: NativePhone
  }
}

export const nativePhone = (): NativePhone | undefined => window.varneloPhone

/** Whether the app runs in its phone shell; elsewhere it is a web page. */
export const isApp = () => Boolean(nativePhone())
