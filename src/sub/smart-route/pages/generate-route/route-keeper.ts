import { isSuccess } from '@/core/apis/answers'
import { addSmartRoute, listSmartRoutes, querySmartRouteDetail, updateSmartRoute, type SmartRouteDay, type SmartRouteDraft } from '@/core/apis/smart-route'

const stopsOf = (days: readonly SmartRouteDay[]) =>
  JSON.stringify(days.map(({ productList = [] }) => productList.map(({ productId, businessType }) => [productId, businessType])))

/** Whether the service keeps a route of this title with these very stops. */
async function isKept({ title, routeDetailList }: SmartRouteDraft): Promise<boolean> {
  const found = await listSmartRoutes({ pageNo: 1, pageSize: 10, title })
  const namesakes = await Promise.all(found?.records.filter((one) => one.title === title).map(({ id }) => querySmartRouteDetail(id)) ?? [])
  return namesakes.some((one) => one && stopsOf(one.routeDetailList) === stopsOf(routeDetailList))
}

/** Keeps a route; a new one that was sent before, and whose answer may have been lost, isn't added a second time. */
export function createRouteKeeper(id?: string) {
  let wasSent = false

  return async (draft: SmartRouteDraft): Promise<boolean> => {
    if (!id && wasSent && (await isKept(draft))) return true
    wasSent = true
    const answer = await (id ? updateSmartRoute({ ...draft, id }) : addSmartRoute(draft))
    return Boolean(answer && isSuccess(answer))
  }
}
