import { navigateTo, quietly } from '@/platform/pages'
import { detailPages, type Id, type ProductItem } from './detail-pages'
import { orderPages } from './order-pages'

/** Opens a product; the source tells apart hotels that come from different suppliers. */
export async function jumpToProductDetail(id: Id, businessType: Id, source = '', item: ProductItem = {}): Promise<void> {
  const page = await detailPages[businessType]?.({ id, item, source })
  if (page) quietly(navigateTo(page))
}

export async function jumpToOrderDetail(orderId: Id, businessType: Id, subBizType?: Id): Promise<void> {
  const kinds = orderPages[businessType]
  const page = await (kinds?.any ?? kinds?.[Number(subBizType)])?.(orderId)
  if (page) quietly(navigateTo(page))
}
