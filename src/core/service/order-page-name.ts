import type { PageQuery } from '@/platform/pages'

/** The same for all addresses of one order's page: some say more than its number. */
export function orderPageName({ path, query }: { path: string; query: PageQuery }): string {
  const { orderId, orderNo, id } = query
  return `${path} ${orderId ?? orderNo ?? id}`
}
