import dayjs from 'dayjs'
import { onShow, usePage, usePageTimeout } from '@/platform/pages'

/** Runs when a new day finds the page shown, or the page is shown on another day than the last time: what it calls 明天 is today by then. */
export function onNewDay(read: () => unknown): void {
  const today = () => dayjs().format('YYYY-MM-DD')
  let day = today()
  function look() {
    if (day === today()) return
    day = today()
    read()
  }
  onShow(look)

  const page = usePage()
  const later = usePageTimeout()
  const waitForMidnight = () =>
    later(() => {
      if (page.shown) look()
      waitForMidnight()
    }, dayjs().endOf('day').diff() + 1000)
  waitForMidnight()
}
