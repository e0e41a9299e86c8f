import dayjs from 'dayjs'
import { validationRules } from '@/core/utils/validation'

/** What a form is sent back for: the first check that fails says why. */
export type Check<Form> = readonly [isFine: (form: Form) => boolean, fault: string]

export const firstFault = <Form>(checks: readonly Check<Form>[], form: Form): string | undefined =>
  checks.find(([isFine]) => !isFine(form))?.[1]

/** Nothing, or a whole number from 1. */
export const isUpTo = (text: string, highest = Infinity) => !text || (/^\d+$/.test(text) && Number(text) >= 1 && Number(text) <= highest)

export const phoneChecks: readonly Check<{ phone: string }>[] = [
  [({ phone }) => Boolean(phone), '联系方式必填'],
  [({ phone }) => validationRules['phone-number'].reg.test(phone), '联系方式不正确'],
]

/** A form may lie open overnight. */
export const departureCheck: Check<{ startDate: string }> = [
  ({ startDate }) => !startDate || startDate >= dayjs().format('YYYY-MM-DD'),
  '出发日期已过，请重新选择',
]

export const smallPartyCheck: Check<{ people: string }> = [({ people }) => isUpTo(people, 20), '出行人数需为20以内的正整数']

export const budgetCheck: Check<{ budget: string }> = [({ budget }) => isUpTo(budget, 99_999), '人均预算需为5位以内的正整数']

/** Both days; the way back without its year where that is the same one. */
export function tripDates(startDate: string, endDate: string): string {
  if (!startDate) return ''
  return `${startDate} 至 ${endDate.slice(endDate.slice(0, 4) === startDate.slice(0, 4) ? 5 : 0) || '-'}`
}
