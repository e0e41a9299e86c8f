import { nextTick, ref } from 'vue'
import { isSuccess } from '@/core/apis/answers'
import { receiveCoupon } from '@/core/apis/coupons'
import { useUserStore } from '@/core/stores/user'

/** For `<u-dialog-coupon ref="dialog" v-bind="result" />`: claims coupons and has the dialog say how it went. */
export function useCouponClaim() {
  const dialog = ref<{ open: () => void; close: () => void }>()
  const result = ref({ code: '', content: '', num: 0 })
  let isClaiming = false

  /** True when the service has answered for the claim, whatever it said. One at a time: each tap costs stock. */
  async function claim(activityId: string | number): Promise<boolean> {
    if (!useUserStore().auth) {
      dialog.value?.open()
      return false
    }
    if (isClaiming) return false
    isClaiming = true
    try {
      const answer = await receiveCoupon(String(activityId))
      if (!isSuccess(answer)) return false
      const { failCode = '', failMsg = '', successNum = 0 } = answer?.data ?? {}
      result.value = { code: failCode, content: failMsg, num: successNum }
      await nextTick()
      dialog.value?.open()
      return true
    } catch {
      return false
    } finally {
      isClaiming = false
    }
  }

  return { dialog, result, claim }
}
