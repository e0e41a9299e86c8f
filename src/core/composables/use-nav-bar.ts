import { getSystemInfo } from '@/platform/device/system-info'
import { getCurrentPages, leavePage } from '@/platform/pages'
import { navBarMetrics } from '@/core/utils/nav-bar-metrics'

/** Sizes of a page's navigation bar in px, and its way back; the only page leads home instead. */
export function useNavBar() {
  const { windowWidth, windowHeight, screenWidth, screenHeight } = getSystemInfo()
  const metrics = navBarMetrics()
  return {
    ...metrics,
    deviceWidth: windowWidth || screenWidth,
    deviceHeight: windowHeight || screenHeight,
    topHeight: metrics.statusBarHeight + metrics.navBarHeight,
    leftIcon: getCurrentPages().length === 1 ? 'home-filled' : 'left',
    onClickLeft: leavePage,
  }
}
