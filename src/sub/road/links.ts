/*
 * Opens pages of the road area by their short names: `openShop('7')` leads to
 * `/sub/road/pages/shop/index` with `shopId` 7. The functions fix page and query names in one
 * place, so callers pass values alone.
 */
import { openPage, type PageName, type QueryValue } from '@/platform/pages'

/** The pages of the area that several others open. */
const open = (page: PageName<'/sub/road/pages/', '/index'>, query: Record<string, QueryValue> = {}) =>
  openPage(`/sub/road/pages/${page}/index`, query)

export const openSearch = () => open('search')
export const openProducts = (query: Record<string, QueryValue>) => open('product-list', query)
export const openShop = (shopId: string) => open('shop', { shopId })
export const openDestination = (name?: string) => open('destination-detail', { name })
export const openEvaluation = (id: string) => open('evaluation-detail', { id })
export const openEvaluations = (productId: string) => open('evaluation-list', { productId })
