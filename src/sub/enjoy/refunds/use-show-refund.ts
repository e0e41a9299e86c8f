/*
 * Holds the state of a page on which a user applies for a refund of a show order. The order, its
 * rule and its earlier refunds load as one record, from which the viewers, the money and the rate
 * are derived; the choice of viewers and the reason come from the user. isReady checks and tells
 * what is missing, and apply sends the application through a placer that can look for one whose
 * answer was lost. After success the order lists are marked stale, the opener is told to refresh
 * and the page goes back.
 */
import { computed, ref } from 'vue'
import { showLoading, showModal, showToast } from '@/platform/feedback'
import { navigateBack, quietly, useOpenerChannel } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { queryEnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { queryRefundModeByOrder } from '@/core/apis/enjoy/refund-modes'
import { applyEnjoyRefund, queryEnjoyRefundRecords, type EnjoyRefundApplyBody } from '@/core/apis/enjoy/refunds'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOwnRecord } from '@/core/composables/use-own-record'
import { markOrderListsStale } from '@/core/service/order-lists'
import { createOrderPlacer, OrderUnknownError, SessionOverError } from '@/core/service/order-placer'
import { reasonTypeOf } from './reasons'
import { feeRateOf, refundableItems, refundMoney } from './refund-money'

/** Asks for the money of a show's order back, or for that of some viewers. */
export function useShowRefund() {
  const opener = useOpenerChannel()
  /** Without the rule nobody can say what comes back: both are there, or neither. */
  const source = useOwnRecord(async ({ orderId = '' }) => {
    // The earlier refunds are loaded with the order because find compares against them later.
    const [order, mode, refunds] = await Promise.all([
      queryEnjoyOrderDetail(orderId),
      queryRefundModeByOrder(orderId),
      queryEnjoyRefundRecords(orderId),
    ])
    return { order, mode, refunds }
  })

  const ticked = ref<string[]>([])
  const reason = ref<string>()
  const viewers = computed(() => (source.data.value ? refundableItems(source.data.value.order) : []))
  /** Who can't give his ticket back any more is no longer chosen. */
  const tourists = computed({
    // Filters on reading, so a reload drops a viewer whose ticket can't go back any more from the
    // choice and the money at once, though his id stays in ticked.
    get: () => ticked.value.filter((id) => viewers.value.some(({ orderItemId }) => orderItemId === id)),
    set: (ids) => (ticked.value = ids),
  })
  const isPartial = computed(() => Boolean(source.data.value?.order.orderBasicInfo.isPartialRefund))
  const money = computed(() => source.data.value && refundMoney(source.data.value.order, source.data.value.mode, tourists.value))
  const rate = computed(() => (source.data.value ? feeRateOf(source.data.value.order, source.data.value.mode) : 0))

  const placer = createOrderPlacer<EnjoyRefundApplyBody>({
    send: applyEnjoyRefund,
    /** Its answer was lost: the order has one application more than before. */
    async find({ orderId }) {
      // With refunds A and B known and A, B and C at the service, C is the lost application. The
      // known list must therefore date from before the sending.
      const known = source.data.value?.refunds.map(({ refundId }) => refundId) ?? []
      return (await queryEnjoyRefundRecords(orderId)).find(({ refundId }) => !known.includes(refundId))?.refundId
    },
  })

  const whenShown = useLateNavigation()
  const tell = (content: string) => showModal({ content, showCancel: false })

  const { busy, run: apply } = useGuardedAction(async () => {
    const { order } = source.data.value ?? {}
    // Money is undefined until the record is loaded, and a reason is required; without them
    // nothing is sent.
    if (!order || !money.value || !reason.value) return false
    // A whole order sends the ids of all its tickets, not just of those that viewers lists.
    const orderItemIds = isPartial.value ? tourists.value : order.orderItemList.map(({ orderItemId }) => orderItemId)
    const { orderId = '' } = order.orderBasicInfo
    const endLoading = showLoading('正在提交')
    try {
      const body = { orderId, orderItemIds, reason: reason.value, reasonType: reasonTypeOf(reason.value), refundMoney: money.value.returned }
      // The loading sign ends here on success and failure alike, before a dialog opens.
      await placer.place(body).finally(endLoading)
    } catch (error) {
      if (error instanceof SessionOverError) return false
      // No reload in this case: it could put the lost application among the known refunds, and
      // find would then miss it on the next try.
      if (error instanceof OrderUnknownError) await tell('网络不给力，没有收到申请结果。请检查网络后再次提交：已收到的申请不会重复。')
      else if (error instanceof ServerError) {
        await tell(error.message || '未知错误')
        // The service has refused, so the order may have changed; it is loaded again without being
        // waited for.
        void source.reload()
      } else throw error
      return false
    }
    // Done before the notice, so it doesn't depend on the user confirming that.
    markOrderListsStale()
    await whenShown(async () => {
      await tell('已提交申请，请等待商家审核')
      // The opener hears of the change before this page is left.
      opener.emit('refresh')
      quietly(navigateBack())
    })
    return true
  })

  /** Whether everything is there to be confirmed; says what isn't. */
  function isReady(): boolean {
    // Says nothing while an application is running or the record isn't there yet.
    if (busy.value || !source.data.value) return false
    // Tells one thing at a time, the viewers first. A whole order has no viewers to tick and needs
    // a reason alone.
    const missing = isPartial.value && !tourists.value.length ? '至少勾选一个观演人' : reason.value ? '' : '请选择退款原因'
    if (missing) showToast(missing)
    return !missing
  }

  return { source, viewers, tourists, reason, isPartial, money, rate, busy, isReady, apply }
}
