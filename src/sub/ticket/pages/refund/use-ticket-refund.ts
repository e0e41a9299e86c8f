/*
 * Runs the refund form of one ticket order. Loading the order restores the draft, and the sums
 * follow from the order and the chosen tickets. `ensureRefund` checks the form and asks for
 * confirmation, which starts `apply`; that sends the application through the order placer and
 * moves on to the refund's page. What goes wrong on the way ends in `tell`.
 */
import { computed, reactive, shallowRef } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { navigateBack, openPage, quietly, usePagePause } from '@/platform/pages'
import type { PopupDialogInfo } from '@/components/u-popup-dialog/use-popup-dialog'
import { ServerError } from '@/core/apis/answers'
import { queryScenicOrderDetail } from '@/core/apis/scenic/orders'
import { applyScenicOrderRefund, queryScenicRefundRecords, type RefundApplyBody, type RelatedOrders } from '@/core/apis/scenic/refunds'
import type { UploadedMedia } from '@/core/apis/uploads'
import { useDraft } from '@/core/composables/use-draft'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOwnRecord } from '@/core/composables/use-own-record'
import { ResponseCode } from '@/core/enums/response-code'
import { RefundReasonType, RefundType } from '@/core/enums/scenic-refund'
import { createOrderPlacer, OrderUnknownError, SessionOverError } from '@/core/service/order-placer'
import { markOrderListsStale } from '@/core/service/order-lists'
import { needsTourists } from '../../rules/visitors'
import { feeRateOf, refundableItems, refundMoney } from './refund-money'

/** Gives tickets of an order back: what the user has filled in, what it comes to, and the way to the service. */
export function useTicketRefund(openDialog: (info: PopupDialogInfo) => void) {
  const form = reactive({
    tourists: [] as string[],
    reasonType: undefined as string | undefined,
    reason: '',
    vouchers: [] as UploadedMedia[],
  })
  // The draft works on this same reactive object, so what it restores shows up in the form
  // directly.
  const draft = useDraft(form)

  const order = useOwnRecord(async ({ id = '', refundType }) => {
    const detail = await queryScenicOrderDetail(id)
    await draft.restore(`refund-${id}`, refundType)
    // This must follow the restore: a draft may name tickets that have since become unavailable.
    // With '1' and '2' in the draft and only '2' and '3' still open, '2' alone stays chosen.
    const open = refundableItems(detail).map(({ orderItemId }) => orderItemId)
    form.tourists = form.tourists.filter((one) => open.includes(one))
    return detail
  })
  const detail = order.data
  const isWhole = order.query.refundType === RefundType.all

  const touristList = computed(() => (detail.value ? refundableItems(detail.value) : []))
  const hasVisitors = computed(() => needsTourists(detail.value?.orderProductAttribute ?? {}))
  // An undefined choice means the whole order at its paid price, whereas an empty list means no
  // tickets and a sum of 0. The two must not be mixed up.
  const money = computed(() => detail.value && refundMoney(detail.value, isWhole ? undefined : form.tourists))

  /** What is missing yet. */
  function obstacle(): string | undefined {
    if (!isWhole && !form.tourists.length) return hasVisitors.value ? '请选择需要退款的游客' : '至少勾选一个子订单'
    if (!form.reasonType) return '请选择退款原因'
    // Only the `Business` reason needs words, and spaces alone don't count as any.
    return form.reasonType === RefundReasonType.Business && !form.reason.trim() ? '请输入退款原因' : undefined
  }

  const placer = createOrderPlacer<RefundApplyBody>({
    send: applyScenicOrderRefund,
    /** Its answer was lost: the order has one application more than before. */
    async find({ orderId }) {
      const records = await queryScenicRefundRecords(orderId)
      // Measured against the order as it was loaded: with 1 application then and 2 records now,
      // the lost one has arrived. With equal counts nothing is found.
      const isNew = records.length > (detail.value?.refundApplyList?.length ?? 0)
      // Newest first; the times are compared as text, and records without a time go last.
      const [newest] = records.sort((a, b) => (b.refundApplyTime ?? '').localeCompare(a.refundApplyTime ?? ''))
      return isNew ? newest?.refundId : undefined
    },
  })

  const related = shallowRef<RelatedOrders>()
  const pause = usePagePause()
  const whenShown = useLateNavigation()

  /** Busy until the page has left, or the user knows why not. */
  const { busy, run: apply } = useGuardedAction(async () => {
    // Nothing can be sent before the order, and with it the sums, are there.
    if (!detail.value || !money.value) return false
    const { orderId } = detail.value
    const { applied, fee } = money.value
    try {
      // For the whole order the ticket list goes out empty. The sums are those of `money`, which
      // the form displays too.
      const refundId = await placer.place({
        orderId,
        orderItemList: isWhole ? [] : form.tourists,
        reasonType: form.reasonType,
        reason: form.reason,
        imageUrls: form.vouchers.map(({ url }) => url),
        refundApplyMoney: applied,
        refundFee: fee,
        refundFeeRate: feeRateOf(detail.value),
      })
      // The draft and the order lists are dealt with before the pause, so that a user who leaves
      // during it doesn't find the old draft or outdated lists.
      draft.forget()
      markOrderListsStale()
      showToast('退款申请成功, 请等待商家审核')
      await pause(3000)
      await whenShown(() => openPage('/sub/ticket/pages/refund-detail/index', { orderId, refundId }, { replace: true }))
      return true
    } catch (error) {
      tell(error)
      return false
    }
  })

  // Turns a failed application into something the user can act on. A session that is over passes
  // silently here, and errors of unknown kinds are thrown on.
  function tell(error: unknown): void {
    const notice = { title: '温馨提示', hideCancel: true, confirmText: '关闭' }
    if (error instanceof OrderUnknownError) {
      const content = '网络不给力，没有收到申请结果。请检查网络后再次提交：已收到的申请不会重复。'
      void showModal({ content, showCancel: false })
    } else if (error instanceof ServerError) {
      // The order has changed under the form, so confirming the message leads back to the previous
      // page.
      if (error.code === ResponseCode.refundChange) openDialog({ ...notice, content: error.message, confirm: () => quietly(navigateBack()) })
      else if (error.code === ResponseCode.nonRefundable) {
        // Set before the dialog opens, which carries no content of its own: the orders in the way
        // are found in `related`.
        related.value = error.data as RelatedOrders
        openDialog(notice)
      } else void showModal({ content: error.message || '申请没有成功，请稍后再试', showCancel: false })
    } else if (!(error instanceof SessionOverError)) throw error
  }

  function ensureRefund() {
    // While an application is under way a further tap does nothing, so no second confirmation can
    // open.
    if (busy.value) return
    // Clears the orders of an earlier refusal, or the confirmation would open with them still set.
    related.value = undefined
    const missing = obstacle()
    if (missing) return void showToast(missing)
    openDialog({ title: '确认退款', content: '订单申请退款不可撤销，请确认是否继续退款？', confirm: () => void apply() })
  }

  return { order, isWhole, form, touristList, hasVisitors, money, related, busy, ensureRefund }
}
