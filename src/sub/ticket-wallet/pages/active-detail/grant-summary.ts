import type { PlatformBenefit } from '@/core/apis/ticket-wallet'
import { BenefitStatus } from '@/core/enums/ticket-wallet'

/** What became of the benefits, once none is under way any more. */
export function grantSummary(benefits: readonly PlatformBenefit[]): string {
  const count = (...statuses: BenefitStatus[]) => benefits.filter(({ benefitStatus }) => statuses.includes(benefitStatus!)).length
  if (count(BenefitStatus.loading, BenefitStatus.pending)) return ''
  const [granted, failed] = [count(BenefitStatus.success), count(BenefitStatus.fail)]
  if (granted && failed) return `已成功发放${granted}项权益，失败${failed}项，请按提示操作后点击重试。`
  if (granted) return `已成功发放${granted}项权益。`
  return failed ? `${failed}项权益发放失败，请按提示操作后点击重试。` : ''
}
