import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { onNetworkBack } from '@/platform/device/network'
import { onLoad, onShow, usePageTimeout } from '@/platform/pages'
import { queryProductActivityInfo } from '@/core/apis/scenic/products'
import { queryOrderCheckStatusInfo, queryScenicOrderDetail, type ScenicOrderDetail } from '@/core/apis/scenic/orders'
import { queryScenicRefundFeeInfo } from '@/core/apis/scenic/refunds'
import { querySubMerchant } from '@/core/apis/scenic/spots'
import { dataOrReject } from '@/core/apis/answers'
import { useCheckStatusWatch } from '@/core/composables/use-check-status-watch'
import { useLatest } from '@/core/composables/use-latest'
import { BusinessType } from '@/core/enums/business-type'
import { OrderStatus } from '@/core/enums/order-status'
import { MarketingActivityType } from '@/core/enums/scenic'
import { keepOrder, keptOrder, signedInUserId } from './kept-order'
import { isGivenBack } from './order-status'

const quiet = () => undefined

const drawingPause = 5000

/**
 * An order with what belongs to it. Only the order itself is waited for: the last copy of it stands
 * until the service answers, and for good when there is no network.
 */
export function useTicketOrderDetail() {
  const orderId = ref('')
  const copy = shallowRef<ReturnType<typeof keptOrder>>()
  const order = useLatest(queryScenicOrderDetail)
  const detail = computed(() => order.data.value ?? copy.value?.order)
  const answeredAt = ref(0)

  const fees = useLatest(queryScenicRefundFeeInfo)
  const activities = useLatest(queryProductActivityInfo)
  const merchant = useLatest(async (subMchId: string) => dataOrReject(await querySubMerchant(subMchId)))

  const { watchGate, clearTimer } = useCheckStatusWatch()

  async function getDetail(): Promise<void> {
    const userId = signedInUserId()
    await order.load(orderId.value).catch(quiet)
    if (!order.failed.value && order.data.value) void keepOrder(order.data.value, userId)
  }

  /** Asked once; what fails leaves its part of the page out until the order is read again. */
  function loadAround({ saleSubMerchantId, orderProductAttribute = {} }: ScenicOrderDetail) {
    const { marketingActivityId, marketingActivityProductType } = orderProductAttribute
    if (!fees.data.value) fees.load(orderId.value).catch(quiet)
    if (!merchant.data.value && saleSubMerchantId) merchant.load(saleSubMerchantId).catch(quiet)
    if (!activities.data.value && marketingActivityId && marketingActivityProductType === MarketingActivityType.mk) {
      activities.load({ marketingActivityId, marketingActivityProductType }).catch(quiet)
    }
  }

  const later = usePageTimeout()
  watch(order.data, (record, _, onCleanup) => {
    if (!record) return
    answeredAt.value = Date.now()
    loadAround(record)
    const isAwaited = record.status === OrderStatus.ToBeCheck && !record.orderItemList?.some(isGivenBack)
    if (isAwaited) {
      watchGate({ bizType: BusinessType.Scenic, goodsId: record.belongScenicId, ask: () => queryOrderCheckStatusInfo(orderId.value) })
    } else clearTimer()
    // Its codes come without a word; somebody may be waiting for them at the gate.
    if (record.status === OrderStatus.ToBeDraft) onCleanup(later(() => void getDetail(), drawingPause))
  })

  onLoad((query) => {
    orderId.value = query.orderId ?? ''
    copy.value = keptOrder(orderId.value)
  })
  // Payment, refund and gate change an order while its page lies below others or in a pocket.
  onShow(() => void getDetail())
  onScopeDispose(onNetworkBack(() => void getDetail()))

  return {
    detail,
    getDetail,
    loading: order.loading,
    failed: order.failed,
    /** When the service told what is shown. */
    knownSince: computed(() => answeredAt.value || copy.value?.savedAt || 0),
    feeData: computed(() => fees.data.value ?? []),
    activity: computed(() => activities.data.value?.[0]),
    merchInfo: merchant.data,
  }
}
