/*
 * Opens the page of a shop through a table keyed by line of business. A missing or unlisted
 * business type finds no row, so followTap receives undefined and shows the coming-soon notice.
 */
import { pageUrl } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { foodStoreUrl } from '@/core/service/links/food-and-movie-sites'
import { bazmoquShopUrl } from '@/core/service/links/sibling-shop'
import { webViewUrl } from '@/core/service/links/web-view'
import type { Id } from './detail-pages'
import { followTap } from './follow-tap'

interface ShopItem {
  businessType?: Id
  id?: Id
  storeId?: Id
}

/** Line of business → the page of one of its shops. */
const shopPages: Readonly<Record<string, ((shop: ShopItem) => string | Promise<string>) | undefined>> = {
  // An empty or zero storeId also falls back to id.
  [BusinessType.Foods]: ({ storeId, id }) => webViewUrl(foodStoreUrl(storeId || id)),
  [BusinessType.Route]: ({ id }) => pageUrl('/sub/road/pages/shop/index', { shopId: id }),
  [BusinessType.Bazmoqu]: ({ id }) => bazmoquShopUrl(id),
}

export const jumpToShop = (shop: ShopItem): Promise<void> => followTap(shopPages[Number(shop.businessType)]?.(shop))
