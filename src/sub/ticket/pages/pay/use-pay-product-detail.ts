import type { PopupDialogInfo } from '@/components/u-popup-dialog/use-popup-dialog'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import { checkScenicStaff, queryScenicProductDetail } from '@/core/apis/scenic/products'
import { useLatest } from '@/core/composables/use-latest'
import { tellMissingAnswer } from '@/core/service/missing-answer'

interface ProductQuery {
  id: string
  mchId?: string
}

/** The ticket that is bought, and whether something must be settled before. */
export function usePayProductDetail(openDialog: (info: PopupDialogInfo) => void) {
  const { data: detail, failed, load } = useLatest(async (query: ProductQuery) => dataOrReject(await queryScenicProductDetail(query)))

  async function getDetail(query: ProductQuery) {
    await load(query).catch(tellMissingAnswer)
    if (!detail.value) return
    const { id = query.id, productType, relationProductId } = detail.value
    const check = await checkScenicStaff({ productId: id, productType, relationProductId }).catch(() => undefined)
    if (check && !isSuccess(check)) {
      openDialog({ title: '温馨提示', content: check.message, hideCancel: true, confirmText: '关闭' })
    }
  }

  return { detail, failed, getDetail }
}
