/*
 * Turns the platform's system information into the app and device fields of a batch. It is read
 * anew on each call, so the network type is that of the moment of sending.
 */
import { getNetworkType, getSystemInfo } from '@/platform/device/system-info'

/**
 * The keys are lower case because the system's name is lowered before the lookup: 'Android' finds
 * `android`, and a name not listed becomes 'unknown'.
 */
const systems: Record<string, string | undefined> = {
  macos: 'macOS',
  harmonyos: 'Harmony OS',
  ios: 'iOS',
  android: 'Android',
  windows: 'Windows',
  linux: 'Linux',
}

/**
 * Looked up by platform, as it is spelt, when the system isn't Harmony OS.
 */
const ecologies: Record<string, string | undefined> = { android: 'Android', harmony: 'Harmony OS', ios: 'iOS' }

/** What every batch says of the app and the phone. */
export function describeClient() {
  const info = getSystemInfo()
  const os = systems[info.osName.toLowerCase()] ?? 'unknown'
  // Some Android phones are HarmonyOS phones underneath.
  const ecology = os === 'Harmony OS' ? os : (ecologies[info.platform] ?? 'unknown')
  // Brand and model are joined without a stray space when one is missing, and a device type other
  // than 'pc' is sent as 2.
  return {
    userAgent: info.ua,
    app: {
      name: info.appName,
      version: info.appVersion,
      packageName: info.packageName,
      carrier: ecology,
      ecology,
    },
    device: {
      lang: info.osLanguage || info.hostLanguage,
      brand: [info.brand, info.model].filter(Boolean).join(' '),
      os,
      osVersion: info.osVersion,
      resolution: `${info.screenWidth}x${info.screenHeight}`,
      browser: info.browserName,
      browserVersion: info.browserVersion,
      color: '',
      deviceId: info.deviceId,
      deviceType: info.deviceType === 'pc' ? 1 : 2,
      network: getNetworkType(),
    },
  }
}
