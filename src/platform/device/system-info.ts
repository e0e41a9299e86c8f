import { nativePhone } from './phone'

export interface SystemInfo {
  /** "android", "ios", "harmony" ... in the shell, "web" in a browser. */
  platform: string
  brand: string
  model: string
  osName: string
  osVersion: string
  osLanguage: string
  hostLanguage: string
  appName: string
  appVersion: string
  packageName: string
  deviceId: string
  deviceType: 'phone' | 'pc'
  browserName: string
  browserVersion: string
  ua: string
  windowWidth: number
  windowHeight: number
  screenWidth: number
  screenHeight: number
  statusBarHeight: number
}

/** The frame that the app is drawn in: as wide as the phone, at most 480 px on a desk. */
const maxWidth = 480

/** Kept until it changes: asking the browser makes it lay out the page, and every request asks. */
let knownSize: Pick<SystemInfo, 'windowWidth' | 'windowHeight'> | undefined
window.addEventListener('resize', () => (knownSize = undefined))

const windowSize = () =>
  (knownSize ??= { windowWidth: Math.min(window.innerWidth, maxWidth), windowHeight: window.innerHeight })

const osOf = (agent: string) =>
  [
    ['Android', 'android'],
    ['iPhone|iPad', 'ios'],
    ['Mac OS', 'macos'],
    ['Windows', 'windows'],
    ['Linux', 'linux'],
  ].find(([mark]) => new RegExp(mark).test(agent))?.[1] ?? ''

const { userAgent, language } = navigator
const [, browserName = '', browserVersion = ''] = /(Firefox|Edg|Chrome|Version)\/([\d.]+)/.exec(userAgent) ?? []

/** What stays as it is while the app runs: every tap asks for it. */
const browser = {
  platform: 'web',
  brand: '',
  model: '',
  osName: osOf(userAgent),
  osVersion: '',
  osLanguage: language,
  hostLanguage: language,
  appName: 'Varnelo',
  appVersion: __APP_VERSION__,
  packageName: '',
  deviceId: '',
  browserName: browserName === 'Version' ? 'Safari' : browserName,
  browserVersion,
  ua: userAgent,
  statusBarHeight: 0,
}

export function getSystemInfo(): SystemInfo {
  const phone = nativePhone()?.info
  return {
    ...browser,
    deviceType: phone || /Mobi|Android/.test(userAgent) ? 'phone' : 'pc',
    ...windowSize(),
    screenWidth: window.screen.width,
    screenHeight: window.screen.height,
    ...phone,
  }
}

interface NetworkConnection {
  type?: string
  effectiveType?: string
}

/** "none", "wifi", "4g" ..., "unknown" where the browser keeps it to itself. */
export function getNetworkType(): string {
  if (!navigator.onLine) return 'none'
  const connection = (navigator as Navigator & { connection?: NetworkConnection }).connection
  return connection?.type === 'wifi' ? 'wifi' : (connection?.effectiveType ?? 'unknown')
}
