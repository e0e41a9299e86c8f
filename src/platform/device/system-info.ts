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

export function getSystemInfo(): SystemInfo {
  const phone = nativePhone()?.info
  const browser = /(Firefox|Edg|Chrome|Version)\/([\d.]+)/.exec(navigator.userAgent)
  return {
    platform: 'web',
    brand: '',
    model: '',
    osName: osOf(navigator.userAgent),
    osVersion: '',
    osLanguage: navigator.language,
    hostLanguage: navigator.language,
    appName: 'Varnelo',
    appVersion: __APP_VERSION__,
    packageName: '',
    deviceId: '',
    deviceType: /Mobi|Android/.test(navigator.userAgent) || phone ? 'phone' : 'pc',
    browserName: browser?.[1] === 'Version' ? 'Safari' : (browser?.[1] ?? ''),
    browserVersion: browser?.[2] ?? '',
    ua: navigator.userAgent,
    ...windowSize(),
    screenWidth: window.screen.width,
    screenHeight: window.screen.height,
    statusBarHeight: 0,
    ...phone,
  }
}

const osOf = (agent: string) =>
  [
    ['Android', 'android'],
    ['iPhone|iPad', 'ios'],
    ['Mac OS', 'macos'],
    ['Windows', 'windows'],
    ['Linux', 'linux'],
  ].find(([mark]) => new RegExp(mark).test(agent))?.[1] ?? ''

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
