import { getSystemInfo } from '@/platform/device/system-info'

/** The room that the top of the screen leaves for a navigation bar, in px. */
export function navBarMetrics() {
  const { statusBarHeight = 20, platform } = getSystemInfo()
  return { statusBarHeight, navBarHeight: 44, paddingLeft: 40, paddingRight: 10, btnWidth: 0, platform }
}
