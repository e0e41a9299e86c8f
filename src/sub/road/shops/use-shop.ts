import { computed } from 'vue'
import { onShareAppMessage, pageUrl, usePage } from '@/platform/pages'
import { getSubMerchantInfo } from '@/core/apis/road/shops'
import { useDetail } from '@/core/composables/use-detail'
import { shareToWeChat } from '@/core/service/share'

/** The shop that a page's query names, and the card that shares the page. */
export function useShop(title: string, shared = (_shopId: string) => {}) {
  const { data: shop, failed, refusal, reload } = useDetail(({ shopId = '' }) => getSubMerchantInfo(shopId))

  const view = computed(() => shop.value && { title, extend_param: { business_id: shop.value.merchantId, store_id: shop.value.subMchId } })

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

  return { shop, failed, refusal, reload, share, view }
}
