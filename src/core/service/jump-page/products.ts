import { detailPages, type Id, type ProductItem } from './detail-pages'
import { followTap } from './follow-tap'
import { orderPages } from './order-pages'

/** Opens a product; the source tells apart hotels that come from different suppliers. */
export const jumpToProductDetail = (id: Id, businessType: Id, source = '', item: ProductItem = {}): Promise<void> =>
  followTap(detailPages[Number(businessType)]?.({ id, item, source }))

export function jumpToOrderDetail(orderId: Id, businessType: Id, subBizType?: Id): Promise<void> {
  const kinds = orderPages[Number(businessType)]
  return followTap((kinds?.any ?? kinds?.[Number(subBizType)])?.(orderId))
}
