import { computed } from 'vue'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import { checkScenicStaff, queryScenicProductDetail, type ScenicProductDetail } from '@/core/apis/ticket/products'
import { useLatest } from '@/core/composables/use-latest'
import { TicketProductType } from '@/core/enums/scenic'
import { isLoggedIn } from '@/core/service/auth/auth'

interface ProductQuery {
  id: string
  mchId?: string
}

/** The ticket that is bought, and whether something must be settled before. */
export function usePayProductDetail(openDialog: (info: PopupDialogInfo) => void) {
  const { data, failed, refusal, load, read } = useLatest(async (query: ProductQuery) => {
    const detail = dataOrReject(await queryScenicProductDetail(query))
    // What has no price isn't one for nothing.
    if (detail?.currentPrice === undefined) return undefined
    const { id = query.id, productType, relationProductId } = detail
    const check = checkScenicStaff({ productId: id, productType, relationProductId })
    // Relatives come along on an employee's order: without it there is no day to show.
    const preOrder = productType === TicketProductType.staffFamily ? ((await check).data ?? {}) : undefined
    return { detail, preOrder, check: check.catch(() => undefined) }
  })

  async function getDetail(query: ProductQuery) {
    await read(query)
    const check = await data.value?.check
    // If the session has ended, the sign-in page says so.
    if (check && !isSuccess(check) && isLoggedIn()) {
      openDialog({ title: '温馨提示', content: check.message, hideCancel: true, confirmText: '关闭' })
    }
  }

  /** The same one as long as it says the same: what is read again before an order moves nothing on the page. */
  const detail = computed<ScenicProductDetail | undefined>((before) => {
    const now = data.value?.detail
    return JSON.stringify(now) === JSON.stringify(before) ? before : now
  })
  return { detail, readAgain: load, preOrder: computed(() => data.value?.preOrder), failed, refusal, getDetail }
}
