/*
 * Loads one shop by the `shopId` it is given and derives the view record, the head and the share
 * card from that single `source.data`, so they agree with each other and follow each reload.
 */
import { computed } from 'vue'
import { onShareAppMessage, pageUrl, usePage } from '@/platform/pages'
import { getSubMerchantInfo } from '@/core/apis/road/shops'
import { useDetail } from '@/core/composables/use-detail'
import { routeImage } from '../images'

/** The shop that a page's query names, what its head shows, and the card that shares the page. */
export function useShop(title: string, shared = (_shopId: string) => {}) {
  const source = useDetail(({ shopId = '' }) => getSubMerchantInfo(shopId))
  const shop = source.data

  const view = computed(() => shop.value && { title, extend_param: { business_id: shop.value.merchantId, store_id: shop.value.subMchId } })
  const head = computed(() => ({
    name: shop.value?.name,
    total: shop.value?.productTotalNum ?? 0,
    icon: routeImage('shop-icon'),
    shareIcon: routeImage('shop-detail-share-icon'),
  }))

  const page = usePage()
  onShareAppMessage(() => {
    // Read when the user shares, not at setup. Without a loaded shop the title and picture are
    // undefined, and `shared` still runs.
    const { name, avatar, subMchId = '' } = shop.value ?? {}
    shared(subMchId)
    return { title: name, imageUrl: avatar, path: pageUrl(page.path, { shopId: subMchId }) }
  })

  return { source, shop, head, view }
}
