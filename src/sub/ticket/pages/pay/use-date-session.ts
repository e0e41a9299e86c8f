import { computed, ref, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { dataOrReject } from '@/core/apis/answers'
import {
  queryTicketCanUseDate,
  queryTicketSurplusStock,
  type ScenicProductDetail,
  type StaffCheckResult,
  type TicketSession,
} from '@/core/apis/scenic/products'
import { useLatest } from '@/core/composables/use-latest'
import { AppointType } from '@/core/enums/scenic'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { isSessionClosed, joinedDays, joinedSessions } from './play-dates'

export type DateSession = ReturnType<typeof useDateSession>

const otherKind = '当前商品票型与前置商品票型不匹配，无法匹配游玩日期及场次时间，请联系平台处理！'
const otherTime = '当前商品与前置商品游玩日期、场次时间无法匹配。暂无法下单。'

/**
 * The day of the visit, and its session where the ticket has sessions. A session never outlives its day.
 * Relatives of staff visit with the employee: `preOrder`, his order, decides on both.
 */
export function useDateSession(detail: () => ScenicProductDetail | undefined, preOrder: () => StaffCheckResult | undefined = () => undefined) {
  const days = useLatest(async (id: string) => dataOrReject(await queryTicketCanUseDate(id)) ?? [])
  const sessions = useLatest(
    async (productId: string, sessionDate: string) => dataOrReject(await queryTicketSurplusStock({ productId, sessionDate })) ?? [],
  )
  const isLocked = computed(() => Boolean(preOrder()))
  const joined = <T>(all: T[] | undefined, rule: (all: T[], order: StaffCheckResult) => T[]) => {
    const order = preOrder()
    return order && all ? rule(all, order) : (all ?? [])
  }
  const venueList = computed(() => joined(sessions.data.value, joinedSessions))
  const dates = computed(() => joined(days.data.value, joinedDays))

  const currentDay = ref('')
  const sessionId = ref('')
  const hasSessions = computed(() => detail()?.appointType === AppointType.timeSession)
  const session = computed(() => venueList.value.find((one) => one.sessionId === sessionId.value))

  function refuse(reason: string) {
    days.data.value = []
    void showModal({ content: reason, showCancel: false })
  }

  async function loadSessions() {
    sessions.clear()
    sessionId.value = ''
    const id = detail()?.id
    if (!hasSessions.value || !id || !currentDay.value) return
    await sessions.load(id, currentDay.value).catch(tellMissingAnswer)
    if (!isLocked.value || !sessions.data.value) return
    if (venueList.value.length > 0) sessionId.value = venueList.value[0].sessionId
    else refuse(otherTime)
  }

  function chooseDay(day: string) {
    if (day === currentDay.value) return
    currentDay.value = day
    void loadSessions()
  }

  const isClosed = (one: TicketSession) => isLocked.value || isSessionClosed(one, currentDay.value, detail() ?? {})

  function chooseSession(one: TicketSession) {
    if (!isClosed(one)) sessionId.value = one.sessionId
  }

  async function loadDates() {
    const { id, appointType } = detail() ?? {}
    const visit = preOrder()?.orderProductAttribute
    if (!id) return
    // The refusal of the check has said why.
    if (isLocked.value && !visit) return
    if (visit && visit.useTimeType !== appointType) return refuse(otherKind)
    await days.load(id).catch(tellMissingAnswer)
    if (isLocked.value && days.data.value && dates.value.length === 0) return refuse(otherTime)
    if (!dates.value.some(({ canUseDate }) => canUseDate === currentDay.value)) chooseDay(dates.value[0]?.canUseDate ?? '')
  }
  watch(() => detail()?.id, loadDates, { immediate: true })

  return {
    dates,
    loading: days.loading,
    failed: days.failed,
    loadDates,
    currentDay,
    chooseDay,
    isLocked,
    hasSessions,
    venueList,
    sessionsLoading: sessions.loading,
    sessionsFailed: sessions.failed,
    loadSessions,
    session,
    chooseSession,
    isClosed,
  }
}
