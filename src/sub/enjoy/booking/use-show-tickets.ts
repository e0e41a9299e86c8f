import dayjs from 'dayjs'
import { computed, ref, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { navigateBack, quietly } from '@/platform/pages'
import { queryActivitySurplusStock, queryActivityUsableDates, type UsableDate } from '@/core/apis/enjoy/placing'
import { queryRefundModeByTicket } from '@/core/apis/enjoy/refund-modes'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { canBuy, sessionOptions } from './tickets'

const soon = ['今天', '明天', '后天']

const dayOf = ({ canUseDate: value, week }: UsableDate) => ({ value, label: soon[dayjs(value).diff(dayjs().startOf('day'), 'day')] ?? week })

/**
 * The evening, the session and the kind of ticket. What was chosen further up decides on what there is
 * below: sessions and tickets never outlive their day.
 */
export function useShowTickets(productId: () => string | undefined) {
  const days = useLatest(async (id: string) => (await queryActivityUsableDates(id)).map(dayOf))
  const stock = useLatest(queryActivitySurplusStock)
  const mode = useLatest(queryRefundModeByTicket)
  const whenShown = useLateNavigation()
  const dates = computed(() => days.data.value ?? [])

  const date = ref('')
  const pickedTime = ref('')
  const pickedTicket = ref('')

  async function loadDates() {
    const id = productId()
    if (!id) return
    await days.load(id).catch(() => undefined)
    if (dates.value.length > 0) date.value ||= dates.value[0]!.value
    else if (days.data.value) {
      await whenShown(async () => {
        await showModal({ content: '当前活动暂无可购买票档，去看看其他活动吧！', showCancel: false })
        quietly(navigateBack())
      })
    }
  }
  watch(productId, loadDates, { immediate: true })

  /** What is shown of the same day stays meanwhile, and with it the reason why an order was refused. */
  function loadSessions() {
    const id = productId()
    if (id && date.value) void stock.load(id, date.value).catch(() => undefined)
  }
  watch(date, () => {
    stock.clear()
    loadSessions()
  })

  const sessions = computed(() => sessionOptions(stock.data.value ?? [], date.value))
  const session = computed(() => {
    const open = sessions.value.filter(({ disabled }) => !disabled)
    return open.find(({ value }) => value === pickedTime.value) ?? open[0]
  })
  const tickets = computed(() => session.value?.productTickets ?? [])
  /** The first one stands for itself only while it can be bought. */
  const ticket = computed(() => {
    const chosen = tickets.value.find(({ id }) => id === pickedTicket.value) ?? tickets.value[0]
    return chosen && canBuy(chosen) ? chosen : undefined
  })

  watch(
    () => ticket.value?.id,
    (id) => {
      mode.clear()
      if (id) void mode.load(id).catch(() => undefined)
    },
  )

  return {
    dates,
    datesFailed: days.failed,
    loadDates,
    date,
    sessions,
    sessionsLoading: stock.loading,
    sessionsFailed: stock.failed,
    loadSessions,
    session,
    chooseSession: (value: string) => (pickedTime.value = value),
    tickets,
    ticket,
    chooseTicket: (id: string) => (pickedTicket.value = id),
    refundMode: mode.data,
  }
}
