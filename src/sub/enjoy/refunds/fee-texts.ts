/*
 * Puts the refund rules of an order into words: a row of time and fee for each step, a sentence
 * for a uniform rate, and the rates of the first and last step as a pair. The rule's `stepType`
 * decides whether a step's limits are read as minutes or as dates.
 */
import type { RefundModeRecord, RefundStep } from '@/core/apis/enjoy/refund-modes'
import { RefundChargeModel, RefundFeeKind, RefundStepType } from '@/core/enums/enjoy-order'

const day = 1440

/** Whole days are told apart only above 48 hours. */
export function durationText(minutes = 0): string {
  // 2880 minutes still read "48小时", while 2945 make 2 days and a rest of 65, "2天1小时5分钟". Parts
  // that are 0 are left out, so 0 minutes give an empty text.
  const days = minutes > 2 * day ? Math.floor(minutes / day) : 0
  const rest = minutes - days * day
  const parts: [number, string][] = [[days, '天'], [Math.floor(rest / 60), '小时'], [rest % 60, '分钟']]
  return parts.map(([count, unit]) => (count ? `${count}${unit}` : '')).join('')
}

/**
 * A limit of 0 or a missing one has an empty text and counts as open.
 */
function minutesText({ startMinutes, endMinutes }: RefundStep): string {
  const [start, end] = [durationText(startMinutes), durationText(endMinutes)]
  if (start && end) return `${start}＞退票时间≥${end}`
  return start ? `退票时间＜${start}` : end && `退票时间≥${end}`
}

/**
 * The start is excluded and the end included, so steps that share a date don't overlap.
 */
function datesText({ startTime: start, endTime: end }: RefundStep): string {
  if (start && end) return `${start}（不含） 至\n${end}（含）`
  return start ? `退票时间 晚于${start}（不含）` : end ? `退票时间 早于${end}（含）` : ''
}

function feeText({ feeType, feeValue }: RefundStep): string {
  if (feeType === RefundFeeKind.Free) return '无'
  return feeType === RefundFeeKind.Rechargeable ? `${feeValue ?? 0}%` : '不允许退票'
}

export const feeRows = ({ stepType, stepRules = [] }: RefundModeRecord) =>
  stepRules.map((step) => ({ time: stepType === RefundStepType.Minutes ? minutesText(step) : datesText(step), fee: feeText(step) }))

export const uniformText = ({ unifyFeeValue = 0 }: RefundModeRecord) => `退票统一收取${unifyFeeValue}%手续费，不足0.01元的部分不收费`

/**
 * A step that is absent, as with empty `stepRules`, counts as 0; a refused refund counts as 100.
 */
const percentOf = ({ feeType, feeValue = 0 }: RefundStep = {}) =>
  feeType === RefundFeeKind.NotAllowedRefund ? 100 : feeType === RefundFeeKind.Rechargeable ? feeValue : 0

/** The fees of the first and of the last step. */
export const feeRange = ({ chargeModel, stepRules = [] }: RefundModeRecord): [low: number, high: number] =>
  chargeModel === RefundChargeModel.Tiered ? [percentOf(stepRules[0]), percentOf(stepRules[stepRules.length - 1])] : [0, 0]
