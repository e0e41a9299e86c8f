/*
 * Finds the ticket products that a coupon activity is good for, and groups them by spot. Products
 * are put to `covers`, the test that discounts go by too, so scope rules live in one place.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { productRecord, type Product } from '../ticket/product'
import { products } from '../ticket/products.data'
import { merchantOf } from '../ticket/spots.data'
import type { Activity } from './activities.data'
import { covers } from './discount'

/**
 * `covers` reads ids only; price and number just complete the line.
 */
const isCovered = (activity: Activity) => (product: Product) =>
  product.status === 0 &&
  covers(activity, {
    businessId: String(BusinessType.Scenic),
    categoryId: product.categoryId,
    shopId: merchantOf(product.spot).subMchId,
    spuId: product.id,
    number: 1,
    price: product.currentPrice,
  })

function entryOf(product: Product) {
  const { id, mchId, name, currentPrice, coverUrl } = productRecord(product)
  return { id, businessType: BusinessType.Scenic, extInfo: JSON.stringify({ mchId }), imageUrl: coverUrl, url: coverUrl, name, price: currentPrice }
}

export const goodsOf = (activity: Activity) => products.filter(isCovered(activity)).map(entryOf)

export function shopsOf(activity: Activity) {
  const covered = products.filter(isCovered(activity))
  // The set keeps each spot once, in product order. The picture is that of its first product, and
  // at most six are listed.
  return [...new Set(covered.map(({ spot }) => spot))].map((spot) => {
    const goods = covered.filter((product) => product.spot === spot).map(entryOf)
    return { businessType: BusinessType.Scenic, imgUrl: goods[0]?.imageUrl, name: merchantOf(spot).name, products: goods.slice(0, 6) }
  })
}
