import { FoodOrderStatus, FoodOrderTab, FoodOrderType, FoodTakeoutType } from '@/core/enums/food-order'
import { ownList } from './answers'
import { foodOrderPaths, foodRequest } from './food'

interface OrderQuery {
  /** A `FoodOrderTab`. */
  tab: number
  sellerName: string
  pageNum: number
  pageSize: number
  /** A `FoodQueryChannel`; orders of all channels without it. */
  queryChannel?: number
}

interface TabFilter {
  takeoutTypeList: number[]
  orderTypeList?: number[]
  orderStatusList?: number[]
}

const { takeaway, offline, arrive } = FoodTakeoutType
const everyWay = [takeaway, offline, arrive]

const filters: Partial<Record<number, TabFilter>> = {
  [FoodOrderTab.all]: { takeoutTypeList: everyWay, orderTypeList: [FoodOrderType.commodity, FoodOrderType.prepay, FoodOrderType.offline] },
  [FoodOrderTab.pending_pay]: { takeoutTypeList: everyWay, orderStatusList: [FoodOrderStatus.pending_pay] },
  // The service keeps what is paid and not eaten yet in this state.
  [FoodOrderTab.pending_use]: { takeoutTypeList: [arrive], orderTypeList: [FoodOrderType.commodity], orderStatusList: [FoodOrderStatus.pending_receive] },
  [FoodOrderTab.refund]: { takeoutTypeList: everyWay },
}

/** The user's orders of meals under a tab, or what became of those that went back. */
export const queryFoodOrders = <Row>({ tab, sellerName, ...query }: OrderQuery) =>
  foodRequest<{ list?: Row[]; total?: number }>({
    url: tab === FoodOrderTab.refund ? foodOrderPaths.getRefundOrderList : foodOrderPaths.getOrderList,
    data: {
      ...Object.fromEntries(Object.entries(filters[tab] ?? {}).map(([key, codes]) => [key, String(codes)])),
      ...query,
      sourceType: 1,
      // The service decodes it once more than the rest.
      ...(sellerName && { sellerName: encodeURIComponent(sellerName) }),
    },
  }).then(ownList)
