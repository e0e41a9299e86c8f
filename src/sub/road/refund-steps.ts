import type { RefundDealStep } from '@/core/apis/route/orders'

/** For `refund-progress`. */
export const refundSteps = (steps: readonly RefundDealStep[] = []) =>
  steps.map(({ title, content, operateTime: time }) => ({ title, lines: [content], time }))
