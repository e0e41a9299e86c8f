import { computed, reactive, ref } from 'vue'
import { showToast } from '@/platform/feedback'
import { navigateBack, onShow, openPage, quietly, usePage, usePagePause } from '@/platform/pages'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import { analyzeSmartRoute, querySmartRouteDetail, type SmartRouteAnalysis, type SmartRouteDetail } from '@/core/apis/smart-route'
import { useKeptChoices } from '@/core/composables/use-kept-choices'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useSmartRouteStore } from '@/core/stores/smart-route'

type EditedRoute = SmartRouteAnalysis & Partial<Pick<SmartRouteDetail, 'title'>>

/** So long the robot can be seen to think, at least. */
const thinkingTime = 3000
const readingTime = 2000

/** The route that is planned from what the user has chosen, or the kept one of the query; he edits either before it is kept. */
export function useEditedRoute() {
  const { id } = usePage().query
  const store = useSmartRouteStore()
  const pause = usePagePause()
  const whenShown = useLateNavigation()

  const isThinking = ref(false)

  async function askForRoute() {
    const answer = await analyzeSmartRoute(store.routeAnalysisParams)
    // What the service has said stands on the screen already.
    if (answer && (isSuccess(answer) ? answer.data : answer.msg)) return dataOrReject(answer)
    showToast('分析行程异常')
    throw new Error('no route')
  }

  async function plan() {
    isThinking.value = true
    try {
      const [found] = await Promise.all([askForRoute(), pause(thinkingTime)])
      return found
    } finally {
      isThinking.value = false
    }
  }

  const { data, loading, failed, refusal, read: reload } = useLatest<[], EditedRoute>(() => (id ? querySmartRouteDetail(id) : plan()))
  /** The page on which stops are added changes the days of this very record. */
  const route = computed({ get: () => data.value && reactive(data.value), set: (kept) => (data.value = kept) })
  /** After a link there is nothing to plan from. */
  const hasChoices = computed(() => Boolean(id || store.routeAnalysisParams.totalDays || route.value))

  async function start() {
    await reload()
    if (id || !failed.value) return
    await pause(readingTime)
    await whenShown(() => failed.value && quietly(navigateBack()))
  }

  const activeTab = ref(0)
  const isBack = useKeptChoices({ route, activeTab })
  onShow(async () => {
    store.updateDetail({ actTab: 0, data: null })
    await isBack
    if (hasChoices.value && isLoggedIn() && !route.value && !loading.value) void start()
  })

  const shown = computed(() => route.value?.routeAnalysisVOList[activeTab.value])

  function addStops(updateIndex: number) {
    store.updateDetail({ actTab: activeTab.value, updateIndex, data: route.value ?? null })
    openPage('/sub/smart-route/pages/add/index', { index: updateIndex })
  }

  const removeStop = (day: number, at: number) => void shown.value?.routeDetailList[day]?.productList?.splice(at, 1)

  return { id, route, shown, source: { data: shown, failed, refusal, reload }, activeTab, hasChoices, isThinking, addStops, removeStop }
}
