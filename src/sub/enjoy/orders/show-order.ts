import type { OrderCodes, OrderHead } from '@/components/orders/order-page/order-page'
import type { EnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { maskName } from '@/core/utils/mask'

/** How the order of a show stands, or a refund of it. */
export function headOf(order: EnjoyOrderDetail): OrderHead {
  const { isToBePay, isRefund, isPayCanceled, isPayExpired, isActivityEnded } = order
  return {
    status: String(order.__statusText),
    tone: isPayCanceled || isPayExpired || isActivityEnded ? 'over' : 'active',
    hint: isToBePay ? '过时订单自动取消' : undefined,
    amount: isToBePay && !isRefund ? order.orderBasicInfo.paidPrice : undefined,
    payTime: isToBePay && !isRefund ? order.__countDown : undefined,
  }
}

/** What opens the door: a code for each viewer, or numbers where there are no pictures. */
export function codesOf({ isRefund, orderCodeList, orderBasicInfo, __useTime: time }: EnjoyOrderDetail): OrderCodes | undefined {
  const codes = orderCodeList
    .filter(({ code, assistCode }) => code || assistCode)
    .map(({ code: picture, name = '', __cardNo, assistCode: value }) => ({
      picture,
      name: maskName(name),
      lines: [`证件号：${__cardNo}`],
      numbers: value ? [{ label: '核销码', value }] : [],
    }))
  if (isRefund || !codes.length) return undefined
  return { title: orderBasicInfo.productName, time, hint: '请在入园时间内向景区工作人员出示', groups: [{ codes }] }
}
