/*
 * Reads one order through a live record and, whenever a new reading arrives, asks for what belongs
 * around it: refund fees, merchant and activity. The same watcher decides how the page goes on
 * waiting. An order still to be checked is handed to `watchGate`, and one whose codes are still to
 * come is read again after a pause. That reading sets off the watcher anew, so the round repeats
 * until the status changes.
 */
import { computed, watch } from 'vue'
import { usePageTimeout } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import { queryProductActivityInfo } from '@/core/apis/ticket/products'
import { queryOrderCheckStatusInfo, queryScenicOrderDetail, type ScenicOrderDetail } from '@/core/apis/ticket/orders'
import { queryScenicRefundFeeInfo } from '@/core/apis/ticket/refunds'
import { querySubMerchant } from '@/core/apis/ticket/spots'
import { useCheckStatusWatch } from '@/core/composables/use-check-status-watch'
import { useLatest } from '@/core/composables/use-latest'
import { useLiveRecord } from '@/core/composables/use-live-record'
import { BusinessType } from '@/core/enums/business-type'
import { OrderStatus } from '@/core/enums/order-status'
import { MarketingActivityType } from '@/core/enums/scenic'
import { isGivenBack } from '@/components/orders/ticket-orders/ticket-order-head'

const drawingPause = 5000

/** An order with what belongs to it. Only the order itself is waited for. */
export function useTicketOrder() {
  const source = useLiveRecord(({ orderId = '' }) => queryScenicOrderDetail(orderId))
  const fees = useLatest(queryScenicRefundFeeInfo)
  const activities = useLatest(queryProductActivityInfo)
  const merchant = useLatest(async (subMchId: string) => dataOrReject(await querySubMerchant(subMchId)))

  /** Asked once; what fails leaves its part of the page out until the order is read again. */
  function loadAround({ orderId, saleSubMerchantId, orderProductAttribute = {} }: ScenicOrderDetail) {
    const { marketingActivityId, marketingActivityProductType } = orderProductAttribute
    // Data that has arrived closes its own guard, so the repeated readings of an order don't ask
    // again. The three requests run side by side and nothing waits for them.
    if (!fees.data.value) void fees.read(orderId)
    if (!merchant.data.value && saleSubMerchantId) void merchant.read(saleSubMerchantId)
    // An activity of another type is not asked for, even when its id is there.
    if (!activities.data.value && marketingActivityId && marketingActivityProductType === MarketingActivityType.mk) {
      void activities.read({ marketingActivityId, marketingActivityProductType })
    }
  }

  const { watchGate, clearTimer } = useCheckStatusWatch()
  const later = usePageTimeout()
  // The cleanup runs before the next record is handled and when the watcher stops, so a pending
  // reading of the older record doesn't pile up on a newer one.
  watch(source.data, (record, _, onCleanup) => {
    if (!record) return
    loadAround(record)
    // One item that was given back is enough to end the watch for the whole order.
    const isAwaited = record.status === OrderStatus.ToBeCheck && !record.orderItemList?.some(isGivenBack)
    if (isAwaited) {
      watchGate({ bizType: BusinessType.Scenic, goodsId: record.belongScenicId, ask: () => queryOrderCheckStatusInfo(record.orderId) })
    } else clearTimer()
    // Its codes come without a word; somebody may be waiting for them at the gate.
    if (record.status === OrderStatus.ToBeDraft) onCleanup(later(() => void source.reload(), drawingPause))
  })

  return {
    source,
    fees: computed(() => fees.data.value ?? []),
    activity: computed(() => activities.data.value?.[0]),
    merchant: merchant.data,
  }
}
