/** Status groups, the tabs of the order hub: to pay, to use, to review, refunds. */
export type OrderGroup = 1 | 2 | 3 | 4

/** What a row of any business has; each adds what its own card reads. */
export interface OrderRow {
  id: string
  orderId: string
  businessType: number
  orderTime: string
  initStatus: number
  groups: OrderGroup[]
  [field: string]: unknown
}
