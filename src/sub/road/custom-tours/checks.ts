import { showToast } from '@/platform/feedback'
import { provinceDay } from '@/core/utils/date'
import { validationRules } from '@/core/utils/validation'

/** What a form is sent back for: the first check that fails says why. */
export type Check<Form> = readonly [isFine: (form: Form) => boolean, fault: string]

export const firstFault = <Form>(checks: readonly Check<Form>[], form: Form): string | undefined =>
  checks.find(([isFine]) => !isFine(form))?.[1]

/** Whether a form can go; says why not. */
export function passes<Form>(checks: readonly Check<Form>[], form: Form): boolean {
  const fault = firstFault(checks, form)
  if (fault) showToast({ title: fault, icon: 'none', duration: 3000 })
  return !fault
}

/** Nothing, or a whole number from 1. */
export const isUpTo = (text: string, highest = Infinity) => !text || (/^\d+$/.test(text) && Number(text) >= 1 && Number(text) <= highest)

export const phoneChecks: readonly Check<{ mobile: string }>[] = [
  [({ mobile }) => Boolean(mobile), '联系方式必填'],
  [({ mobile }) => validationRules['phone-number'].reg.test(mobile), '联系方式不正确'],
]

/** A form may lie open overnight. */
export const departureCheck: Check<{ startDate: string }> = [
  ({ startDate }) => !startDate || startDate >= provinceDay(),
  '出发日期已过，请重新选择',
]

export const smallPartyCheck: Check<{ travelNums: string }> = [({ travelNums }) => isUpTo(travelNums, 20), '出行人数需为20以内的正整数']

export const budgetCheck: Check<{ budgetPer: string }> = [({ budgetPer }) => isUpTo(budgetPer, 99_999), '人均预算需为5位以内的正整数']
