/*
 * Loads a route and then fills in its shop, trip, evaluations and other routes. The watch on the
 * product calls `loadAround` whenever the route is set, and the four reads run side by side
 * without being awaited. Each starts only while its data is absent, so `loadAround` can be called
 * again to fetch just what is still lacking.
 */
import { watch } from 'vue'
import { pageRouteEvaluations } from '@/core/apis/road/evaluations'
import { getRouteProductDetail, listRouteProducts, type RouteProductDetail } from '@/core/apis/road/products'
import { getWechatSubMerchant } from '@/core/apis/road/shops'
import { queryTouristRouteList } from '@/core/apis/road/trips'
import { useDetail } from '@/core/composables/use-detail'
import { useLatest } from '@/core/composables/use-latest'
import { BusinessType } from '@/core/enums/business-type'
import { ProductAuthedFlag } from '@/core/enums/route'
import { onHeartTurned } from '@/core/service/favourites'

/** The seller whose shop stands beside the route: its own, or the one that `procureVo` names. */
function sellerOf({ authed, subMchId, procureVo }: RouteProductDetail): string | undefined {
  // A route whose flag is neither yes nor no has no seller here.
  if (authed === ProductAuthedFlag.no) return subMchId
  return authed === ProductAuthedFlag.yes ? procureVo?.customerMchId : undefined
}

/** A route with what stands around it on its page; only the route itself is waited for. */
export function useRouteDetail() {
  const product = useDetail(({ id = '' }) => getRouteProductDetail(id))
  // Sets the heart on the shown route when it was turned elsewhere. The route is replaced by a
  // copy, which sets off the watch once more; the checks in `loadAround` keep what has already
  // arrived.
  onHeartTurned((isIt, isCollect) => {
    const shown = product.data.value
    if (shown && isIt({ businessType: BusinessType.Route, spuId: shown.id })) product.data.value = { ...shown, isCollect }
  })
  const shop = useLatest(getWechatSubMerchant)
  const trip = useLatest(queryTouristRouteList)
  const evaluations = useLatest(pageRouteEvaluations)
  const others = useLatest(listRouteProducts)

  function loadAround() {
    const shown = product.data.value
    if (!shown) return
    const { id, rateNum } = shown
    if (!shop.data.value) void shop.read({ subMchId: sellerOf(shown), filter: true })
    if (!trip.data.value) void trip.read(id)
    // Nobody has rated a route whose `rateNum` is 0 or absent, so no request is made for it.
    if (!evaluations.data.value && rateNum) void evaluations.read({ pageNo: 1, pageSize: 2, productId: id })
    if (!others.data.value) void others.read({ pageNo: 1, pageSize: 6 })
  }
  watch(product.data, loadAround)

  return { product, shop, trip, evaluations, others, loadAround }
}
