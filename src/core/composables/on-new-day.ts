import { onScopeDispose } from 'vue'
import { onNetworkBack } from '@/platform/device/network'
import { onShow, usePage, usePageTimeout } from '@/platform/pages'
import { provinceClock, provinceDay } from '@/core/utils/date'

/**
 * Runs when a new day finds the page shown, or the page is shown on another day than the last time: what it calls 明天
 * is today by then. Where `read` rejects, the page tries again once it is shown, or has a network.
 */
export function onNewDay(read: () => unknown): void {
  let day = provinceDay()
  const page = usePage()
  async function look() {
    if (day === provinceDay() || !page.shown) return
    const before = day
    day = provinceDay()
    try {
      await read()
    } catch {
      day = before
    }
  }
  onShow(look)
  onScopeDispose(onNetworkBack(() => void look()))

  const later = usePageTimeout()
  const waitForMidnight = () =>
    later(
      () => {
        void look()
        waitForMidnight()
      },
      provinceClock().endOf('day').diff(provinceClock()) + 1000,
    )
  waitForMidnight()
}
