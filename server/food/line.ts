import { BusinessType } from '../../src/core/enums/business-type'
import { FoodOrderStatus, FoodTakeoutType } from '../../src/core/enums/food-order'
import { dayFromToday } from '../lib/dates'
import { machine, minutes } from '../user-orders/machine'
import type { Line } from '../user-orders/order'

/** Group-buying of meals, which are ordered on the partner's site. */
export const food: Line = {
  businessType: BusinessType.Foods,
  type: String(FoodTakeoutType.arrive),
  goods: 'food',
  machine: machine(FoodOrderStatus, {
    pending_pay: { tab: 1, pay: 'pending_receive', cancel: 'canceled', byItself: ['cancel', minutes(30)] },
    pending_pay_deposit: { tab: 1 },
    pending_pay_balance: { tab: 1 },
    pending_confirm: { tab: 2 },
    pending_dispatch: { tab: 2 },
    // Paid and not eaten yet.
    pending_receive: { tab: 2, use: 'pending_evaluate', refund: 'refund' },
    pending_use: { tab: 2 },
    pending_evaluate: { tab: 3, review: 'completed' },
    refund: { tab: 4 },
  }),
  fields: ({ goods }) => ({
    // The path below the storage of the food service.
    url: `${goods.coverUrl.replace('storage:/', '')},`,
    merchantId: goods.extInfo?.storeId,
    orderExpireTime: dayFromToday(60),
  }),
}
