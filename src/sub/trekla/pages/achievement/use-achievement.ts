/*
 * Reads the week's check-ins, the profile, the points and the medals independently, and again
 * whenever the page shows, a new day begins or the sign-in changes. Visitors get only the week and
 * the medals. The profile isn't returned: a watcher passes it on to the store.
 */
import { watch } from 'vue'
import { onShow } from '@/platform/pages'
import {
  allMedalColction,
  getCurrentUserPointsInfo,
  getOneWeekCheckInList,
  getTreklaCurrentUser,
  myleMedalColction,
  type MedalCollection,
} from '@/core/apis/trekla/user'
import { onNewDay } from '@/core/composables/on-new-day'
import { useLatest } from '@/core/composables/use-latest'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useTreklaStore } from '@/core/stores/trekla'

/**
 * Has the shape of the signed-in answer with no medals of one's own, so readers needn't tell the
 * two apart.
 */
const medalsOfAll = async (): Promise<MedalCollection> => ({ myList: [], otherList: await allMedalColction() })

/** What walking has brought the user. Each part comes on its own, and goes with him. */
export function useAchievement() {
  const store = useTreklaStore()
  const week = useLatest(getOneWeekCheckInList)
  const profile = useLatest(getTreklaCurrentUser)
  const points = useLatest(getCurrentUserPointsInfo)
  // The sign-in is checked at each read, so one reading serves visitors and users.
  const medals = useLatest(() => (isLoggedIn() ? myleMedalColction() : medalsOfAll()))
  watch(profile.data, (info) => info && store.updateTreklaUserInfo(info))

  const reload = () => {
    for (const part of isLoggedIn() ? [week, profile, points, medals] : [week, medals]) void part.read()
  }
  onShow(reload)
  // Some check in at midnight.
  onNewDay(reload)
  // Clearing comes first because a visitor's reload skips profile and points, which would
  // otherwise still show the former user's.
  watch(isLoggedIn, () => {
    for (const part of [week, profile, points, medals]) part.clear()
    reload()
  })

  return { week, points: points.data, medals, reload }
}
