import { onShareAppMessage, onShareTimeline } from '@/platform/pages'
import { eventDictionary, setBurialPointData } from '@/core/tracking'

const events = eventDictionary('food')

/** The page can be shared, and each time is counted. */
export function useFoodShare() {
  const share = () => {
    setBurialPointData(events['转发-分享朋友'])
    return {}
  }
  onShareAppMessage(share)
  onShareTimeline(share)
}
