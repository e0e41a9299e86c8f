import { usePage } from '@/platform/pages'
import { useInterval } from './use-interval'

const pause = 5000

/** What a service finishes without a word is asked for again, as long as somebody looks at the page that waits for it. */
export function useAskAgain(isUnderWay: () => boolean, ask: () => unknown) {
  const page = usePage()
  useInterval(
    () => void (page.shown && ask()),
    () => (isUnderWay() ? pause : undefined),
  )
}
