import { watch } from 'vue'
import { onShareAppMessage, onShow, pageUrl, usePage } from '@/platform/pages'
import { getSubMerchantInfo } from '@/core/apis/route/shops'
import { useDetail } from '@/core/composables/use-detail'
import { shareToWeChat } from '@/core/service/share'
import { routeTrackingTag, useBurialPoint } from '@/core/tracking'

/** The shop that a page's query names, and the card that shares the page. */
export function useShop(title: string, shared = (_shopId: string) => {}) {
  const { data: shop, failed, refusal, reload } = useDetail(({ shopId = '' }) => getSubMerchantInfo(shopId))

  const { startBurialPointTrack } = useBurialPoint()
  function track() {
    if (!shop.value) return
    const { merchantId, subMchId } = shop.value
    startBurialPointTrack({ title, ...routeTrackingTag, extend_param: { business_id: merchantId, store_id: subMchId } })
  }
  watch(shop, track, { once: true })
  onShow(track)

  const page = usePage()
  function card() {
    const { name, avatar, subMchId = '' } = shop.value ?? {}
    shared(subMchId)
    return { title: name, imageUrl: avatar, path: pageUrl(page.path, { shopId: subMchId }) }
  }
  onShareAppMessage(card)

  function share() {
    const { path, ...content } = card()
    return shareToWeChat({ ...content, miniProgram: { path: path.slice(1) } })
  }

  return { shop, failed, refusal, reload, share }
}
