import { pageUrl, type PageQuery } from '@/platform/pages'

const idKeys = ['orderId', 'orderNo', 'appointId', 'id']

/** The address of an order's page with nothing but the order's id, whatever else it was opened with. */
export function orderPageName({ path, query }: { path: string; query: PageQuery }): string {
  const key = idKeys.find((name) => query[name]) ?? 'id'
  return pageUrl(path, { [key]: query[key] })
}
