import { computed, watch } from 'vue'
import { onShow } from '@/platform/pages'
import { getHotRecommend, getInventoryRemainder, type HotSalePackage } from '@/core/apis/hotel/packages'
import { useDetail } from '@/core/composables/use-detail'
import { useInterval } from '@/core/composables/use-interval'
import { useLatest } from '@/core/composables/use-latest'
import { saleState } from './sale-state'
import { useServiceTime } from './use-service-time'

/** How long somebody may look at stock that is gone. */
const stockAge = 10_000

/** A hot-sale package with its stock; its sale opens and ends while somebody looks. */
export function useHotSale() {
  const { now, isShown, read } = useServiceTime()
  const source = useDetail(async ({ id = '' }) => {
    const [detail] = await Promise.all([getHotRecommend(id), read()])
    return detail
  })
  const { query, data: sale, reload } = source

  const { data: stock, read: loadStock } = useLatest(() => getInventoryRemainder(query.value.id ?? ''))
  onShow(loadStock)

  /** Stock that nobody has told isn't gone. */
  const state = computed(() => {
    const product = sale.value?.commodityBean
    return product && saleState(product, stock.value?.inventoryRemainder ?? product.inventoryRemainder ?? Infinity, now.value)
  })
  useInterval(loadStock, () => (isShown.value && state.value?.canBuy ? stockAge : undefined))
  // What the service says of a sale that opens or ends may be new.
  watch(
    () => state.value?.label,
    (_, before) => before !== undefined && void Promise.all([reload(), loadStock()]),
  )

  const isSoldOut = ({ itemBean }: HotSalePackage) =>
    Number(stock.value?.itemList?.find(({ id }) => String(id) === String(itemBean.id))?.remnantInventory ?? 1) <= 0

  return { source, stock, state, isSoldOut }
}
