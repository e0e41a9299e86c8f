import { getSystemInfo } from '@/platform/device/system-info'

/** The app's version as it shows on screens. */
export function getAppVersionText(): string {
  const { appVersion } = getSystemInfo()
  if (!appVersion) console.warn('The app version is unknown')
  return `v${appVersion || '1.0.0'}`
}

/** Compares dotted versions part by part, absent parts as 0: above 0 when the first is newer. */
export function compareVersions(a: string, b: string): number {
  const [left, right] = [a, b].map((version) => version.replace(/^v/i, '').split('.').map(Number))
  const length = Math.max(left.length, right.length)
  for (let index = 0; index < length; index++) {
    const difference = (left[index] || 0) - (right[index] || 0)
    if (difference) return difference
  }
  return 0
}
