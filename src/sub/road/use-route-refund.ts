import { showLoading } from '@/platform/feedback'
import { onShow } from '@/platform/pages'
import type { Answer } from '@/core/apis/answers'
import { getRouteOrderDetail, queryRefundApplyByOrderId } from '@/core/apis/route/orders'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { useOwnRecord } from '@/core/composables/use-own-record'
import { createOrderPlacer } from '@/core/service/order-placer'
import { markOrderListsStale } from '@/core/service/order-lists'
import { routeTrackingTag, useBurialPoint } from '@/core/tracking'

/** Asks for the money of an order back, once; the two kinds of orders differ in what is sent, and where. */
export function useRouteRefund<Body extends { orderId: string }>(send: (application: Body) => Promise<Answer<string>>) {
  const source = useOwnRecord(async ({ orderId = '' }) => {
    const [order, refunds] = await Promise.all([getRouteOrderDetail(orderId), queryRefundApplyByOrderId(orderId)])
    return { order, refunds }
  })

  const placer = createOrderPlacer<Body>({
    send,
    /** Its answer was lost: the order has one application more than before. */
    async find({ orderId }) {
      const known = source.data.value?.refunds.map(({ refundId }) => refundId) ?? []
      return (await queryRefundApplyByOrderId(orderId)).find(({ refundId }) => !known.includes(refundId))?.refundId
    },
  })

  const { busy, submit } = useOrderSubmission({
    onRefused: () => void source.reload(),
    unknownText: '网络不给力，没有收到申请结果。请检查网络后再次提交：已收到的申请不会重复。',
  })

  /** `leave` has the number of the refund. */
  const apply = (application: Body, leave: (refundId: string) => unknown) =>
    submit(async () => {
      const refundId = await placer.place(application).finally(showLoading('正在提交...'))
      markOrderListsStale()
      await leave(refundId)
    })

  const { startBurialPointTrack } = useBurialPoint()
  onShow(() => startBurialPointTrack({ ...routeTrackingTag, title: '退款申请页' }))

  return { source, busy, apply }
}
