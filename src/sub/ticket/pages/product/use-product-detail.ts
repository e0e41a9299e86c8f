import { computed, shallowRef, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { onLoad, type PageQuery } from '@/platform/pages'
import { dataOrNothing, dataOrReject } from '@/core/apis/answers'
import { queryProductsBySubMchId, queryScenicProductDetail } from '@/core/apis/ticket/products'
import { querySubMerchant } from '@/core/apis/ticket/spots'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { TicketFlag } from '@/core/enums/scenic'

/** A ticket with its seller, and what else he sells. */
export function useProductDetail() {
  const whenShown = useLateNavigation()
  const query = shallowRef<PageQuery>({})

  const product = useLatest(async ({ id, mchId }: PageQuery) => dataOrReject(await queryScenicProductDetail({ id, mchId })))
  const shop = useLatest(async (subMchId: string, mchId?: string) => dataOrNothing(await queryProductsBySubMchId({ subMchId, mchId })))
  const seller = useLatest(async (subMchId: string) => dataOrNothing(await querySubMerchant(subMchId)))

  const load = () => product.load(query.value).catch(() => undefined)
  onLoad((given) => {
    query.value = given
    void load()
  })

  const isOffSale = computed(() => {
    const { status, deleted } = product.data.value ?? { status: 0 }
    return status !== 0 || deleted === TicketFlag.yes
  })

  watch(product.data, (detail) => {
    if (!detail) return
    const { mchId, subMchId = '', saleSubMchId } = detail
    const quiet = () => undefined
    shop.load(subMchId, mchId).catch(quiet)
    seller.load(saleSubMchId || subMchId).catch(quiet)
    if (isOffSale.value) void whenShown(() => void showModal({ content: '该产品已下架', showCancel: false }))
  })

  return {
    query,
    product: product.data,
    failed: product.failed,
    refusal: product.refusal,
    load,
    isOffSale,
    seller: seller.data,
    others: computed(() => shop.data.value?.list?.filter(({ id }) => id !== query.value.id) ?? []),
    total: computed(() => shop.data.value?.total ?? 0),
  }
}
