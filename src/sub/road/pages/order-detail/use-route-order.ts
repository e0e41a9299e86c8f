import { watch } from 'vue'
import type { OrderCodes } from '@/components/orders/order-page/order-page'
import { generateWriteOffQr, getRouteOrderDetail, type RouteOrderDetail } from '@/core/apis/road/orders'
import { getWechatSubMerchant } from '@/core/apis/road/shops'
import { useLatest } from '@/core/composables/use-latest'
import { useLiveRecord } from '@/core/composables/use-live-record'
import { NeedUseDateFlag } from '@/core/enums/route'
import { OrderVersionFlag, RouteOrderStatus } from '@/core/enums/route-order'
import { maskMiddle, maskName } from '@/core/utils/mask'

/** An order with its seller and its codes. */
export function useRouteOrder() {
  const source = useLiveRecord(({ orderId = '' }) => getRouteOrderDetail(orderId))

  /** Orders of the first version have one code for all, which is drawn apart. */
  const common = useLatest(generateWriteOffQr)
  const hasCommonCode = ({ oldFlag, status }: RouteOrderDetail) => oldFlag === OrderVersionFlag.old && status === RouteOrderStatus.waitUse
  const drawCode = (orderId: string) => void common.read(orderId)

  const seller = useLatest(getWechatSubMerchant)
  watch(source.data, (order) => {
    if (order?.saleSubMerchantId && !seller.data.value) void seller.read({ subMchId: order.saleSubMerchantId })
    if (order && hasCommonCode(order) && !common.data.value) drawCode(order.orderId)
  })

  /** What the guide scans. */
  function codesOf(order: RouteOrderDetail): OrderCodes | undefined {
    const { orderId, productName: title, oldFlag, ticketCode = [] } = order
    const time = order.productVO?.needUseDate === NeedUseDateFlag.no ? undefined : order.useStartTime?.slice(0, 10)
    if (oldFlag !== OrderVersionFlag.old) {
      const codes = ticketCode.map(({ code: picture, assistCode: value, name = '', cardNo }) => ({
        picture,
        name: maskName(name),
        lines: [`证件号：${maskMiddle(cardNo)}`],
        numbers: [{ label: '核销码', value }],
      }))
      return codes.length ? { title, time, groups: [{ codes }] } : undefined
    }
    if (!hasCommonCode(order)) return undefined
    const picture = common.data.value && `data:image/jpg;base64,${common.data.value}`
    const codes = [{ picture, numbers: [{ label: '核销码', value: orderId }] }]
    return { title, time, groups: [{ codes }], isDrawing: common.loading.value && !picture, retry: common.failed.value ? () => drawCode(orderId) : undefined }
  }

  const sellerOf = () => seller.data.value && { ...seller.data.value, phones: [seller.data.value.phone ?? []].flat().filter(Boolean) }
  return { source, codesOf, sellerOf }
}
