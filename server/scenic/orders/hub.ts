/*
 * Turns somebody's scenic orders into the rows of the order hub, which lists them under tabs. Each
 * row is cut from orderRow, so the hub shows the same status and prices as the scenic lists.
 * Details that concern scenic orders alone travel as JSON strings.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { dateTime } from '../../lib/dates'
import type { World } from '../../lib/world'
import type { Person } from '../../people'
import type { OrderGroup } from '../../user-orders/row'
import type { State } from './machine'
import { orderRow } from './record'
import { orders, stateOf, type Order } from './store'

/** The tab that an order stands under; one with a refund stands under the last as well. */
const groups: Partial<Record<State, OrderGroup>> = {
  pending: 1,
  payable: 1,
  paid: 2,
  toBeDrawn: 2,
  toBeChecked: 2,
  used: 3,
}

/**
 * With one of three tickets being refunded and the others to be checked, the order leads with
 * toBeChecked and stands under 2 and 4. Once all are refunding, only 4 is left. A canceled order
 * without refunds gets an empty list.
 */
const groupsOf = (order: Order): OrderGroup[] => {
  const group = groups[stateOf(order)]
  return [...(group ? [group] : []), ...(order.refunds.length ? [4 as const] : [])]
}

function rowOf(order: Order) {
  const row = orderRow(order)
  // These go into orderInfo below; price, on the other hand, is the total before coupons are taken
  // off.
  const { resourcesSkuId, ticketPlatform, expireAllowRefund } = row
  return {
    id: row.orderId,
    orderId: row.orderId,
    businessType: BusinessType.Scenic,
    groups: groupsOf(order),
    storeName: row.belongSubMerchantName,
    productId: row.productId,
    productName: row.productName,
    url: row.orderProductAttribute.productCoverUrl,
    playTime: row.useStartTime,
    num: row.quantity,
    price: row.currentPrice,
    initStatus: row.status,
    orderTime: row.orderTime,
    systemDate: dateTime(),
    refundable: row.refundable,
    refundCount: row.refundApplyList.length,
    isPartialRefund: row.isPartialRefund,
    orderInfo: JSON.stringify({ resourcesSkuId, ticketPlatform, expireAllowRefund }),
    extendInfo: JSON.stringify({ scenicId: row.belongScenicId }),
  }
}

/** What the order hub shows of somebody's scenic orders. */
export const scenicOrderRows = (world: World, { userId }: Person) =>
  orders(world)
    .filter((order) => order.userId === userId)
    .map(rowOf)
