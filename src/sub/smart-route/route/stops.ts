/*
 * Says how the stops of a route are shown, opened and told apart.
 */
import type { SmartRouteProduct } from '@/core/apis/smart-route'
import { BusinessType } from '@/core/enums/business-type'
import { HotelSource } from '@/core/enums/hotel'
import { byCode } from '@/core/enums/tables'
import { jumpToProductDetail } from '@/core/service/jump-page/products'

const lodging = { text: '住宿', icon: 'icon_hotel.png' }

/** What a stop is there for. */
export const stopKinds = byCode({
  [BusinessType.Scenic]: { text: '景点', icon: 'icon_scene.png' },
  [BusinessType.Hotel]: lodging,
  [BusinessType.Homestay]: lodging,
  [BusinessType.Entertainment]: { text: '演出', icon: 'icon_enjoy.png' },
  [BusinessType.Foods]: { text: '用餐', icon: 'icon_food.png' },
})

/** A supplier's hotel has a page, its rooms have none. */
export function openStop({ productId, storeId, businessType, productType, extInfo }: SmartRouteProduct): void {
  // A hotel product with store 7 and product 9 opens 7; without a store, or with another product
  // type, it opens 9.
  const id = (productType === HotelSource.hotel && storeId) || productId
  void jumpToProductDetail(id, businessType, productType, extInfo)
}

/**
 * Takes one stop first, so the result fits `some` or `find`. The business type is compared as a
 * number, so '3' equals 3, while product ids must match strictly.
 */
export const isSameStop = (a: SmartRouteProduct) => (b: SmartRouteProduct) =>
  a.productId === b.productId && Number(a.businessType) === Number(b.businessType)
