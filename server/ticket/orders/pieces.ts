import { productRecord, type Product } from '../product'
import type { PlaceOrder } from './request'

export const goodsOf = (product: Product, quantity: number) => {
  const { id, name: goodsName, currentPrice: minPrice } = product
  return { goods: { id, goodsName, coverUrl: productRecord(product).coverUrl, minPrice }, quantity }
}

/** A ticket for each piece, with a name where visitors are asked for theirs. */
export const ticketsOf = ({ quantity, orderPersonList }: PlaceOrder) =>
  Array.from({ length: quantity }, (_, at) => ({ visitor: orderPersonList[at] }))
