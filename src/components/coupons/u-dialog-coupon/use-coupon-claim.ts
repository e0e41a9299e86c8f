import { nextTick, ref } from 'vue'
import { isSuccess } from '@/core/apis/answers'
import { receiveCoupon } from '@/core/apis/coupons'
import { isLoggedIn } from '@/core/service/auth/auth'
import { tellMissingAnswer } from '@/core/service/missing-answer'

/** How a claim ended, as `u-dialog-coupon` shows it. */
export interface ClaimResult {
  code: string
  content: string
  num: number
}

/** Nothing when the service has not answered for the claim. */
export async function claimCoupon(activityId: string | number): Promise<ClaimResult | undefined> {
  const answer = await receiveCoupon(String(activityId))
  if (!isSuccess(answer)) return undefined
  const { failCode = '', failMsg = '', successNum = 0 } = answer.data ?? {}
  return { code: failCode, content: failMsg, num: successNum }
}

/** For `<u-dialog-coupon ref="dialog" v-bind="result" />`: claims coupons and has the dialog say how it went. */
export function useCouponClaim() {
  const dialog = ref<{ open: () => void; close: () => void }>()
  const result = ref<ClaimResult>({ code: '', content: '', num: 0 })
  let isClaiming = false

  async function tell(outcome: ClaimResult) {
    result.value = outcome
    await nextTick()
    dialog.value?.open()
  }

  /** True when the service has answered for the claim, whatever it said. One at a time: each tap costs stock. */
  async function claim(activityId: string | number): Promise<boolean> {
    if (!isLoggedIn()) {
      dialog.value?.open()
      return false
    }
    if (isClaiming) return false
    isClaiming = true
    try {
      const outcome = await claimCoupon(activityId)
      if (outcome) await tell(outcome)
      return Boolean(outcome)
    } catch (error) {
      tellMissingAnswer(error)
      return false
    } finally {
      isClaiming = false
    }
  }

  return { dialog, result, claim, tell }
}
