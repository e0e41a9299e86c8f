import { navigateTo, pageUrl, quietly, type QueryValue } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'

/** The pages of the area that several others open. */
const open = (page: string, query: Record<string, QueryValue> = {}) =>
  quietly(navigateTo(pageUrl(`${subPackagePaths.road}/${page}/index`, query)))

export const openSearch = () => open('search')
export const openProducts = (query: Record<string, QueryValue>) => open('product-list', query)
export const openShop = (shopId: string) => open('shop', { shopId })
export const openDestination = (name?: string) => open('destination-detail', { name })
export const openEvaluation = (id: string) => open('evaluation-detail', { id })
export const openEvaluations = (productId: string) => open('evaluation-list', { productId })
