/*
 * Loads a ticket product, then uses its merchant ids to read the seller and the other products of
 * the shop. The watcher on the detail starts both reads without waiting for either, so the product
 * can show before they answer. Whether it is off sale is derived from the same detail.
 */
import { computed, watch } from 'vue'
import { showModal } from '@/platform/feedback'
import { dataOrNothing, dataOrReject } from '@/core/apis/answers'
import { queryProductsBySubMchId, queryScenicProductDetail } from '@/core/apis/ticket/products'
import { querySubMerchant } from '@/core/apis/ticket/spots'
import { useDetail } from '@/core/composables/use-detail'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { TicketFlag } from '@/core/enums/scenic'
import { isSameId } from '@/core/utils/ids'

/** A ticket with its seller, and what else he sells. */
export function useProductDetail() {
  const whenShown = useLateNavigation()
  const source = useDetail(async ({ id, mchId }) => dataOrReject(await queryScenicProductDetail({ id, mchId })))
  const shop = useLatest(async (subMchId: string, mchId?: string) => dataOrNothing(await queryProductsBySubMchId({ subMchId, mchId })))
  const seller = useLatest(async (subMchId: string) => dataOrNothing(await querySubMerchant(subMchId)))

  const isOffSale = computed(() => {
    // Status 0 stands in until the detail has arrived, so a product that is still loading doesn't
    // count as off sale.
    const { status, deleted } = source.data.value ?? { status: 0 }
    return status !== 0 || deleted === TicketFlag.yes
  })

  watch(source.data, (detail) => {
    if (!detail) return
    const { mchId, subMchId = '', saleSubMchId } = detail
    void shop.read(subMchId, mchId)
    // The shop is read by `subMchId`, but the seller by `saleSubMchId` where that is filled.
    void seller.read(saleSubMchId || subMchId)
    if (isOffSale.value) void whenShown(() => void showModal({ content: '该产品已下架', showCancel: false }))
  })

  // The product on the page is left out by the id in the query; the list stays undefined until the
  // shop has answered.
  const others = computed(() => shop.data.value?.list?.filter(({ id }) => !isSameId(id, source.query.value.id)))
  return { source, isOffSale, seller: seller.data, shop: shop.data, others }
}
