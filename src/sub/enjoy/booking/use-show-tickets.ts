import dayjs, { type Dayjs } from 'dayjs'
import { computed, ref, shallowRef, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { navigateBack, quietly } from '@/platform/pages'
import { queryActivitySurplusStock, queryActivityUsableDates, type UsableDate } from '@/core/apis/enjoy/placing'
import { queryRefundModeByTicket } from '@/core/apis/enjoy/refund-modes'
import { onNewDay } from '@/core/composables/on-new-day'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { provinceClock } from '@/core/utils/date'
import { canBuy, sessionOf, sessionOptions, ticketOf } from './tickets'

const soon = ['今天', '明天', '后天']

const labelled = ({ canUseDate: value, week }: UsableDate, today: Dayjs) => ({ value, label: soon[dayjs(value).diff(today, 'day')] ?? week })
const midnight = () => provinceClock().startOf('day')

/**
 * The evening, the session and the kind of ticket. Each choice decides on what there is to choose
 * below: sessions and tickets never outlive their day.
 */
export function useShowTickets(productId: () => string | undefined) {
  const days = useLatest(queryActivityUsableDates)
  const stock = useLatest(queryActivitySurplusStock)
  const mode = useLatest(queryRefundModeByTicket)
  const whenShown = useLateNavigation()
  const today = shallowRef(midnight())
  const dates = computed(() => (days.data.value ?? []).map((day) => labelled(day, today.value)))

  const date = ref('')
  /** The day that nobody has chosen or seen yet. */
  let offered: string | undefined
  const pickedTime = ref<string>()
  const pickedTicket = ref<string>()

  async function readDates() {
    const id = productId()
    if (!id) return
    const isFirst = !days.data.value
    await days.load(id)
    if (dates.value.length > 0) {
      if (isFirst && !date.value) date.value = offered = dates.value[0]!.value
      else if (!dates.value.some(({ value }) => value === date.value)) date.value = ''
    } else if (days.data.value) {
      await whenShown(() => showModal({ content: '当前活动暂无可购买票档，去看看其他活动吧！', showCancel: false }))
      await whenShown(() => quietly(navigateBack()))
    }
  }
  onNewDay(() => {
    today.value = midnight()
    return readDates()
  })
  const loadDates = () => readDates().catch(() => undefined)
  watch(productId, loadDates, { immediate: true })

  /** What is shown of the same day stays meanwhile, and with it the reason why an order was refused. */
  const readSessions = async () => {
    const id = productId()
    if (id && date.value) await stock.load(id, date.value)
  }
  /** Before an order goes out: its day may be gone as well. Rejects when no answer came. */
  const readAgain = () => Promise.all([readDates(), readSessions()])
  const loadSessions = () => void readSessions().catch(() => undefined)
  watch([productId, date], () => {
    stock.clear()
    loadSessions()
  })

  const sessions = computed(() => sessionOptions(stock.data.value ?? [], date.value))
  // In the evening the first day to propose is the next one.
  const isOver = computed(() => sessions.value.length > 0 && sessions.value.every(({ disabled }) => disabled))
  watch(
    stock.data,
    () => {
      const [, next] = dates.value
      if (isOver.value && next && date.value === offered) date.value = next.value
    },
    { once: true },
  )

  const session = computed(() => sessionOf(sessions.value, date.value, pickedTime.value))
  const tickets = computed(() => session.value?.productTickets ?? [])
  const ticket = computed(() => ticketOf(tickets.value, pickedTicket.value))

  /** What the user still has to choose, or to choose again. */
  const missing = computed(() => {
    if (!date.value) return dates.value.length ? '所选日期已过，请重新选择' : undefined
    if (!sessions.value.length) return undefined
    if (isOver.value) return '当日演出已结束，请选择其他日期'
    if (!session.value) return pickedTime.value ? '所选场次已不可购买，请重新选择' : '请选择演出场次'
    if (ticket.value || !tickets.value.some(canBuy)) return undefined
    return pickedTicket.value ? '所选票档已不可购买，请重新选择' : '请选择票档'
  })

  const loadRefundMode = () => void (ticket.value && mode.read(ticket.value.id))
  watch(
    () => ticket.value?.id,
    () => {
      mode.clear()
      loadRefundMode()
    },
  )

  return {
    /** To be kept with the page. */
    picked: { date, pickedTime, pickedTicket },
    dates,
    datesFailed: days.failed,
    loadDates,
    date,
    sessions,
    sessionsLoading: stock.loading,
    sessionsFailed: stock.failed,
    loadSessions,
    readAgain,
    session,
    chooseSession: (value: string) => (pickedTime.value = value),
    tickets,
    ticket,
    missing,
    chooseTicket: (id: string) => (pickedTicket.value = id),
    refundMode: mode.data,
    refundModeFailed: mode.failed,
    loadRefundMode,
  }
}
