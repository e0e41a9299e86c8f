/*
 * Keeps an activity, its line and its planned way up to date, and derives from them and the clock
 * what the footer button offers. Loading is a chain: the detail names the line, and the line is
 * what the way is planned from. The detail and the current time give the clock-in window, which
 * decides about the button and about when to ask the service again. A press ends in a request to
 * the page, a toast, another page, or the start of an attempt that then leads on to its progress
 * or to the route to buy.
 */
import { computed, shallowRef, watch } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import { onShow, openPage, usePage } from '@/platform/pages'
import { getActivityDetail, getActivityLineDetail, startGame } from '@/core/apis/trekla/activities'
import { onNewDay } from '@/core/composables/on-new-day'
import { useAskAgain } from '@/core/composables/use-ask-again'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useInterval } from '@/core/composables/use-interval'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { AuthScope, TreklaActivityStatus } from '@/core/enums/trekla'
import { isLoggedIn } from '@/core/service/auth/auth'
import { provinceClock } from '@/core/utils/date'
import { locateDevice } from '@/core/utils/location'
import { planLegs } from '../../../route/legs'
import { confirmOpenSetting, ensureAuthorized, syncWeChatSteps } from '../../../services/wx'
import { clockWindowOf } from '../clock-window'
import { footerButton, needsRoute } from '../main-button'

const quiet = () => undefined

/** An activity with its way and what the user can do about it now. */
export function useActivityDetail(ask: { signIn: () => void; agreement: () => void }) {
  const { id = '' } = usePage().query

  const { data: detail, failed, refusal, load } = useLatest(getActivityDetail)
  const { data: currentLine, failed: isLineMissing, load: loadLine } = useLatest(getActivityLineDetail)
  const { data: way, failed: isPlanMissing, load: plan } = useLatest(planLegs)
  const isWayMissing = computed(() => isLineMissing.value || isPlanMissing.value)

  /** What is missing is asked for each time; how the user stands may have changed anyway. */
  async function reload() {
    await load(id)
    // Only the first line counts; an activity without one gets neither line nor way.
    const [lineId] = detail.value?.lineIds ?? []
    if (lineId && !currentLine.value) await loadLine({ activityId: id, lineId })
    if (currentLine.value && !way.value) await plan(currentLine.value)
  }
  // Logs a failure and resolves, for callers that don't handle errors. onNewDay gets the plain
  // reload instead and so sees the rejection.
  const refresh = () => reload().catch((error: unknown) => console.warn('an activity is not complete', error))
  onShow(refresh)

  const source = { data: detail, failed, refusal, reload: refresh }

  const now = shallowRef(provinceClock())
  const window = computed(() => clockWindowOf(detail.value, now.value))
  // Both texts are "YYYY-MM-DD HH:mm:ss", so comparing them as strings compares the times:
  // 07:59:59 is before an opening at 08:00:00, one second later it no longer is. existInite also
  // rules out a start on a later day, which would lie after the end of today's hours.
  const opensToday = computed(() => window.value?.existInite && window.value.target < window.value.actualRange[0])
  useInterval(
    () => (now.value = provinceClock()),
    () => (opensToday.value ? 1000 : undefined),
  )
  // The service says what has begun.
  watch(opensToday, (opens, before) => before && !opens && refresh())
  // This phone may be ahead of it.
  const isDue = () => Boolean(window.value && detail.value?.activityStatus === TreklaActivityStatus.notStart && window.value.target >= window.value.actualRange[0])
  // Applies while the start has passed by this clock but the detail still says notStart; it is
  // over as soon as a fresh detail says otherwise.
  useAskAgain(isDue, refresh)
  // The time is set by hand because the interval has a period only while an opening is awaited;
  // without this the window would still be that of the day before.
  onNewDay(() => {
    now.value = provinceClock()
    return reload()
  })

  const button = computed(() => footerButton(detail.value, window.value, isLoggedIn()))
  const isNeedBuy = computed(() => Boolean(detail.value && needsRoute(detail.value, isLoggedIn())))

  /** Steps on the way bring points, once the position is allowed. Nobody waits for it to be found. */
  async function addSteps(userActivityId: string) {
    // The question about the settings comes only if the permission isn't given at the first try.
    const mayLocate =
      (await ensureAuthorized(AuthScope.UserLocation)) ||
      (await confirmOpenSetting(AuthScope.UserLocation, {
        content: '您未授权定位，授权定位后参加活动可额外获得微信步数打卡积分',
        confirmText: '去授权',
        cancelText: '不授权',
      }))
    // A position that can't be found becomes undefined, so the steps are still sent, with 0 for
    // both coordinates. isWithinProvince is false only without the permission; otherwise it is
    // left undefined.
    const position = mayLocate ? locateDevice().catch(quiet) : Promise.resolve()
    void position.then((place) => {
      const { longitude = 0, latitude = 0 } = place ?? {}
      return syncWeChatSteps({ longitude, latitude, isWithinProvince: mayLocate ? undefined : false, userActivityId, activityId: id })
    })
  }

  const whenShown = useLateNavigation()
  /** Goes on with the attempt, or to the route that must be bought first. */
  const { run: begin } = useGuardedAction(async (isConfirmed: boolean) => {
    const endLoading = showLoading('加载中')
    // The mask would cover the questions that follow.
    const userActivityId = await startGame(id)
      .catch((error: unknown) => {
        // The clock may run already: the button then says so.
        void refresh()
        // Thrown again so that neither the steps nor the change of page follow a failed start.
        throw error
      })
      .finally(endLoading)
    // Without a userActivityId there is no attempt to add steps to, as the route has to be bought
    // first. Continuing and buying call begin(false) and so skip the question about the position.
    if (userActivityId && isConfirmed) await addSteps(userActivityId)
    await whenShown(() => {
      if (userActivityId) openPage('/sub/trekla/pages/activity/progress', { id, userActivityId })
      else openPage('/sub/road/pages/product-detail/index', { id: detail.value?.customTravelId })
    })
  })

  const acts = {
    start: ask.agreement,
    continue: () => begin(false),
    buy: () => begin(false),
    results: () => openPage('/sub/trekla/pages/achievement/activity-record/index'),
  }

  function press() {
    const { act, text } = button.value ?? {}
    // Comes before the hours are checked, so a visitor is asked to sign in even while clock-in is
    // closed. A button without an act needs no account.
    if (act && !isLoggedIn()) return ask.signIn()
    // Worked out anew for the moment of the press, since the shared now may be old while nothing
    // ticks.
    const current = clockWindowOf(detail.value)
    const isLooking = act === 'buy' || act === 'results'
    // Buying and looking at results stay possible at any hour. For the rest, a running activity
    // whose window opens today but is closed right now only tells its hours.
    if (!isLooking && detail.value?.activityStatus === TreklaActivityStatus.inProgress && current?.dailyCanCheckIn && !current.canCheckIn) {
      // Cuts "2026-05-15 08:00:00" down to "08:00".
      const [from, to] = current.actualRange.map((time) => time.slice(11, 16))
      return showToast({ title: `请在${from}~${to}时间内参加`, duration: 3000 })
    }
    if (act) return acts[act]()
    console.info(current?.reason)
    // A button that does nothing answers a press by repeating its own text.
    if (text) showToast(text)
  }

  return { id, source, refresh, currentLine, way, isWayMissing, button, isNeedBuy, press, begin }
}
