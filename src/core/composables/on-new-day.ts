import dayjs from 'dayjs'
import { onShow } from '@/platform/pages'

/** Runs when the page is shown on another day than the last time: what it calls 明天 is today by then. */
export function onNewDay(read: () => unknown): void {
  const today = () => dayjs().format('YYYY-MM-DD')
  let day = today()
  onShow(() => {
    if (day === today()) return
    day = today()
    read()
  })
}
