import { getSystemInfo } from '@/platform/device/system-info'
import { getCurrentPages, pressBack, quietly, reLaunch } from '@/platform/pages'
import { navBarMetrics } from '@/core/utils/nav-bar-metrics'

const isOnlyPage = () => getCurrentPages().length === 1

/** Sizes of a custom navigation bar in px, and its way back; the only page leads home instead. */
export function useNavBar() {
  const { windowWidth, windowHeight, screenWidth, screenHeight } = getSystemInfo()
  const metrics = navBarMetrics()
  return {
    ...metrics,
    deviceWidth: windowWidth || screenWidth,
    deviceHeight: windowHeight || screenHeight,
    topHeight: metrics.statusBarHeight + metrics.navBarHeight,
    leftIcon: isOnlyPage() ? 'home-filled' : 'left',
    onClickLeft() {
      if (isOnlyPage()) quietly(reLaunch('/pages/index/index'))
      else pressBack()
    },
  }
}
