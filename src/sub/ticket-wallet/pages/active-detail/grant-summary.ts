/*
 * Sums up the states of a list of benefits in one sentence for the user, which stays empty as long
 * as one of them is loading or pending.
 */
import type { PlatformBenefit } from '@/core/apis/ticket-wallet'
import { BenefitStatus } from '@/core/enums/ticket-wallet'

export const isUnderWay = ({ benefitStatus }: PlatformBenefit) => benefitStatus === BenefitStatus.loading || benefitStatus === BenefitStatus.pending

/** What became of the benefits, once none is under way any more. */
export function grantSummary(benefits: readonly PlatformBenefit[]): string {
  if (benefits.some(isUnderWay)) return ''
  const count = (status: BenefitStatus) => benefits.filter(({ benefitStatus }) => benefitStatus === status).length
  const [granted, failed] = [count(BenefitStatus.success), count(BenefitStatus.fail)]
  // One success and two failures name both numbers; a count of zero drops its part.
  if (granted && failed) return `已成功发放${granted}项权益，失败${failed}项，请按提示操作后点击重试。`
  if (granted) return `已成功发放${granted}项权益。`
  return failed ? `${failed}项权益发放失败，请按提示操作后点击重试。` : ''
}
