/*
 * Brings together an order, its seller and the codes to be scanned. The order is read first; its
 * arrival starts the reading of the seller, whose id it holds. Codes come either from a picture
 * drawn for the whole order or from the tickets in the order itself, depending on its version.
 */
import { watch } from 'vue'
import type { OrderCodes, OrderSeller } from '@/components/orders/order-page/order-page'
import { useDrawnCode } from '@/components/orders/order-page/use-drawn-code'
import { getRouteOrderDetail, type RouteOrderDetail } from '@/core/apis/road/orders'
import { generateWriteOffQr } from '@/core/apis/write-off-code'
import { getWechatSubMerchant } from '@/core/apis/road/shops'
import { useLatest } from '@/core/composables/use-latest'
import { useLiveRecord } from '@/core/composables/use-live-record'
import { NeedUseDateFlag } from '@/core/enums/route'
import { OrderVersionFlag, RouteOrderStatus } from '@/core/enums/route-order'
import { maskMiddle, maskName } from '@/core/utils/mask'

/** An order with its seller and its codes. */
export function useRouteOrder() {
  const source = useLiveRecord(({ orderId = '' }) => getRouteOrderDetail(orderId))

  const seller = useLatest(getWechatSubMerchant)
  // Serves the watcher and the retry alike. The order's data may change again and again, so a
  // seller who is already there is not read twice.
  function readSeller() {
    const { saleSubMerchantId: subMchId } = source.data.value ?? {}
    if (subMchId && !seller.data.value) void seller.read({ subMchId })
  }
  watch(source.data, readSeller)

  /** Orders of the first version have one code for all, which is drawn apart. */
  const commonCode = ({ orderId, oldFlag, status }: RouteOrderDetail) => (oldFlag === OrderVersionFlag.old && status === RouteOrderStatus.waitUse ? orderId : undefined)
  const drawn = useDrawnCode(source.data, commonCode, async (orderId) => {
    // An empty answer is passed on as it is; a prefix without data would look like a picture.
    const picture = await generateWriteOffQr(orderId)
    return picture && `data:image/jpg;base64,${picture}`
  })

  /** What the guide scans. */
  function codesOf(order: RouteOrderDetail): OrderCodes | undefined {
    const { productName: title, productVO, useStartTime, ticketCode = [] } = order
    // The day alone: '2026-05-01 08:00:00' gives '2026-05-01'. Trips without a fixed day show
    // none.
    const time = productVO?.needUseDate === NeedUseDateFlag.no ? undefined : useStartTime?.slice(0, 10)
    // An old order has its code only while it waits for use, and its `ticketCode` is never looked
    // at.
    if (order.oldFlag === OrderVersionFlag.old) return commonCode(order) ? { title, time, ...drawn(order.orderId) } : undefined
    const codes = ticketCode.map(({ code: picture, assistCode: value, name = '', cardNo }) => ({
      picture,
      name: maskName(name),
      lines: [`证件号：${maskMiddle(cardNo)}`],
      numbers: [{ label: '核销码', value }],
    }))
    // Without tickets there is nothing to scan, so no empty group is handed on.
    return codes.length ? { title, time, groups: [{ codes }] } : undefined
  }

  function sellerOf(): OrderSeller | undefined {
    const { data, failed } = seller
    // No seller yet means either a failure, which offers the retry, or a reading that hasn't
    // ended, which gives nothing.
    if (!data.value) return failed.value ? { retry: readSeller } : undefined
    // `phone` may be missing, one number or a list; the page gets a flat list without empty
    // entries.
    return { ...data.value, phones: [data.value.phone ?? []].flat().filter(Boolean) }
  }
  return { source, codesOf, sellerOf }
}
