import { computed, ref, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { dataOrReject } from '@/core/apis/answers'
import {
  queryTicketCanUseDate,
  queryTicketSurplusStock,
  type ScenicProductDetail,
  type StaffCheckResult,
  type TicketSession,
} from '@/core/apis/ticket/products'
import { useLatest } from '@/core/composables/use-latest'
import { AppointType } from '@/core/enums/scenic'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { isSessionClosed, joinedDays, joinedSessions } from './play-dates'

export type DateSession = ReturnType<typeof useDateSession>

const otherKind = '当前商品票型与前置商品票型不匹配，无法匹配游玩日期及场次时间，请联系平台处理！'
const otherTime = '当前商品与前置商品游玩日期、场次时间无法匹配。暂无法下单。'

/**
 * The day of the visit, and its session where the ticket has sessions. A session never outlives its day, and what
 * can't be had any more isn't chosen any more.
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
  const session = computed(() => venueList.value.find((one) => one.sessionId === sessionId.value && (isLocked.value || !isClosed(one))))

  function refuse(reason: string) {
    days.data.value = []
    void showModal({ content: reason, showCancel: false })
  }

  async function readSessions() {
    const id = detail()?.id
    if (!hasSessions.value || !id || !currentDay.value) return
    await sessions.load(id, currentDay.value)
    if (!isLocked.value || !sessions.data.value) return
    if (venueList.value.length > 0) sessionId.value = venueList.value[0].sessionId
    else refuse(otherTime)
  }
  const loadSessions = () => readSessions().catch(tellMissingAnswer)

  function chooseDay(day: string) {
    if (day === currentDay.value) return
    currentDay.value = day
    sessions.clear()
    sessionId.value = ''
    void loadSessions()
  }

  const isClosed = (one: TicketSession) => isLocked.value || isSessionClosed(one, currentDay.value, detail() ?? {})

  function chooseSession(one: TicketSession) {
    if (!isClosed(one)) sessionId.value = one.sessionId
  }

  /** The day and its session, which can be told before anything is known of them. */
  const visit = computed({
    get: () => [currentDay.value, sessionId.value],
    set([day, session]) {
      if (!day) return
      currentDay.value = day
      sessionId.value = session
    },
  })

  async function readDates() {
    const { id, appointType } = detail() ?? {}
    const visit = preOrder()?.orderProductAttribute
    if (!id) return
    // The refusal of the check has said why.
    if (isLocked.value && !visit) return
    if (visit && visit.useTimeType !== appointType) return refuse(otherKind)
    // The first day is offered once. Nothing takes the place of the one that the user has seen, not even at midnight.
    const isNew = !currentDay.value && dates.value.length === 0
    await days.load(id)
    if (isLocked.value && dates.value.length === 0) return refuse(otherTime)
    if (!dates.value.some(({ canUseDate }) => canUseDate === currentDay.value)) chooseDay(isNew ? (dates.value[0]?.canUseDate ?? '') : '')
    else if (!sessions.data.value) void loadSessions()
  }
  const loadDates = () => readDates().catch(tellMissingAnswer)
  watch(() => detail()?.id, loadDates, { immediate: true })

  /** Before an order goes out, which is for what the user has seen; rejects when nobody answers. */
  async function readAgain() {
    await readDates()
    await readSessions()
  }

  return {
    dates,
    /** What is there stays while it is read again. */
    loading: computed(() => days.loading.value && !days.data.value),
    failed: computed(() => days.failed.value && !days.data.value),
    loadDates,
    readAgain,
    currentDay,
    visit,
    chooseDay,
    isLocked,
    hasSessions,
    venueList,
    sessionsLoading: computed(() => sessions.loading.value && !sessions.data.value),
    sessionsFailed: computed(() => sessions.failed.value && !sessions.data.value),
    loadSessions,
    session,
    chooseSession,
    isClosed,
  }
}
