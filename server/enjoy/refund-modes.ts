/*
 * Decides whether a ticket can still go back and which fee applies, from the show's refund mode
 * and the ticket's start time. A caller takes the mode from refundModeOf and passes it with the
 * start time to refusalAt and rateAt, which both rely on stepAt to pick the tier that holds now.
 * The table is built anew at each lookup, so tiers with dates counted from today move along with
 * the day.
 */
import { RefundChargeModel, RefundFeeKind, RefundStepType } from '../../src/core/enums/enjoy-order'
import { dateTime, dayFromToday, timeOf } from '../lib/dates'

interface Step {
  id: string
  startMinutes?: number
  endMinutes?: number
  startTime?: string
  endTime?: string
  feeType: RefundFeeKind
  feeValue?: number
}

interface RefundMode {
  returnRule: string
  chargeModel: RefundChargeModel | null
  unifyFeeValue?: number
  stepType?: RefundStepType
  stepRules?: Step[]
}

const { Free, Rechargeable, NotAllowedRefund } = RefundFeeKind

const uniform = (unifyFeeValue: number): RefundMode => ({
  returnRule: '未入场的票可以退，退款原路返回。',
  chargeModel: RefundChargeModel.Uniform,
  unifyFeeValue,
})

/** What a show keeps of a ticket that goes back. */
const modes = (): Partial<Record<string, RefundMode>> => ({
  '8001': {
    returnRule: '开演前可退票，越早手续费越少。\n开演后不支持退票。',
    chargeModel: RefundChargeModel.Tiered,
    stepType: RefundStepType.Minutes,
    stepRules: [
      { id: '1', endMinutes: 2880, feeType: Free },
      { id: '2', startMinutes: 2880, endMinutes: 1440, feeType: Rechargeable, feeValue: 20 },
      { id: '3', startMinutes: 1440, feeType: Rechargeable, feeValue: 50 },
    ],
  },
  '8003': {
    returnRule: '音乐节票按日期退。',
    chargeModel: RefundChargeModel.Tiered,
    stepType: RefundStepType.FixedTime,
    stepRules: [
      { id: '1', endTime: `${dayFromToday(10)} 00:00:00`, feeType: Rechargeable, feeValue: 10 },
      { id: '2', startTime: `${dayFromToday(10)} 00:00:00`, feeType: NotAllowedRefund },
    ],
  },
  '8005': { returnRule: '未入场的票随时可退。', chargeModel: null },
})

/**
 * A show without an entry of its own falls back to one flat fee of 5 per cent.
 */
export const refundModeOf = (showId: string) => modes()[showId] ?? uniform(5)

/** The step that holds now for a ticket of that time. */
export function stepAt({ stepRules = [], stepType }: RefundMode, startsAt: string): Step | undefined {
  const left = Math.trunc((timeOf(startsAt) - Date.now()) / 60_000)
  const now = dateTime()
  // Minutes count down to the start, so startMinutes is the larger bound. With 2000 minutes left,
  // the first step of 8001 fails (2000 is below 2880) and the second holds, which means 20 per
  // cent. Fixed times are compared as text, so both sides need the same date format; the default
  // '9' sorts after years that begin with 2. Missing bounds leave that side open.
  return stepRules.find(({ startMinutes = Infinity, endMinutes = -Infinity, startTime = '', endTime = '9' }) =>
    stepType === RefundStepType.Minutes ? left < startMinutes && left >= endMinutes : now > startTime && now <= endTime,
  )
}

/** Why a ticket can't go back any more; empty while it can. */
export function refusalAt(mode: RefundMode, startsAt: string): string {
  // This test must come first: the last minute tier of 8001 has no lower bound, so stepAt would
  // still return it after the start.
  if (timeOf(startsAt) <= Date.now()) return '演出已开始，不支持退款'
  return stepAt(mode, startsAt)?.feeType === NotAllowedRefund ? '已过可退款的日期' : ''
}

/** Per cent. */
export function rateAt(mode: RefundMode, startsAt: string): number {
  if (mode.chargeModel === RefundChargeModel.Uniform) return mode.unifyFeeValue ?? 0
  const step = stepAt(mode, startsAt)
  return step?.feeType === Rechargeable ? (step.feeValue ?? 0) : 0
}
