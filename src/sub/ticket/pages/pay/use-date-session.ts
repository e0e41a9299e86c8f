import { computed, ref, watch } from 'vue'
import { dataOrReject } from '@/core/apis/answers'
import { queryTicketCanUseDate, queryTicketSurplusStock, type ScenicProductDetail, type TicketSession } from '@/core/apis/scenic/products'
import { useLatest } from '@/core/composables/use-latest'
import { AppointType } from '@/core/enums/scenic'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { isSessionClosed } from './play-dates'

export type DateSession = ReturnType<typeof useDateSession>

/** The day of the visit, and its session where the ticket has sessions. A session never outlives its day. */
export function useDateSession(detail: () => ScenicProductDetail | undefined) {
  const days = useLatest(async (id: string) => dataOrReject(await queryTicketCanUseDate(id)) ?? [])
  const sessions = useLatest(
    async (productId: string, sessionDate: string) => dataOrReject(await queryTicketSurplusStock({ productId, sessionDate })) ?? [],
  )
  const dates = computed(() => days.data.value ?? [])
  const venueList = computed(() => sessions.data.value ?? [])

  const currentDay = ref('')
  const sessionId = ref('')
  const hasSessions = computed(() => detail()?.appointType === AppointType.timeSession)
  const session = computed(() => venueList.value.find((one) => one.sessionId === sessionId.value))

  function loadSessions() {
    sessions.clear()
    sessionId.value = ''
    const id = detail()?.id
    if (hasSessions.value && id && currentDay.value) sessions.load(id, currentDay.value).catch(tellMissingAnswer)
  }

  function chooseDay(day: string) {
    if (day === currentDay.value) return
    currentDay.value = day
    loadSessions()
  }

  const isClosed = (one: TicketSession) => isSessionClosed(one, currentDay.value, detail() ?? {})

  function chooseSession(one: TicketSession) {
    if (!isClosed(one)) sessionId.value = one.sessionId
  }

  async function loadDates() {
    const id = detail()?.id
    if (!id) return
    await days.load(id).catch(tellMissingAnswer)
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
