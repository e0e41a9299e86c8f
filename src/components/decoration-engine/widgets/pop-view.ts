/*
 * Decides whether a pop-up may be shown, remembers that it was, and works out where a tap on it
 * leads. `mayPop` reads the marks that `markPopped` writes, so the limits on frequency hold only
 * if `markPopped` is called for each pop-up shown. Storage and current time are passed in by the
 * caller, who should hand the same marks to both.
 */
import dayjs from 'dayjs'
import type { UserInfo } from '@/core/apis/account-settings'
import type { DecorationJumpData } from '@/core/service/jump-page/decoration-targets'
import { DecorationJumpType } from '@/core/enums/decoration-jump-type'
import { readRecord } from '@/core/utils/json'

export const PopupFrequency = { Once: 1, Enter: 2, OneDay: 3 } as const
export const PopupTargetType = { AllUser: 1, NewUser: 2, Member: 3 } as const

export interface PopData {
  id?: string | number
  bgImageUrl?: string
  popupFrequency?: number
  popupTargetType?: number
  availableStartTime?: string
  availableEndTime?: string
  newUserRegisterTime?: string
  jumpType?: string
  jumpTarget?: string
}

/** What the phone remembers of pop-ups, by key. */
export interface PopMarks {
  read: (key: string) => unknown
  write: (key: string, value: unknown) => void
}

export const guestMark = 'popGuest'
const onceMark = ({ id = '' }: PopData) => `popOnceId${id}`
const dayMark = ({ id = '' }: PopData) => `popDayOnceId${id}`
/** "Fri Dec 25 2026" */
const dayText = (now: Date) => now.toDateString()

/** A missing or unreadable time compares as false. */
const time = (text?: string) => (text ? dayjs(text).valueOf() : NaN)

/**
 * A target type without an entry here is refused by `mayPop`.
 */
const isMeantFor: Record<number, ((pop: PopData, user?: UserInfo | null) => boolean) | undefined> = {
  [PopupTargetType.AllUser]: () => true,
  // For a guest the left side is NaN, so the comparison is false and a guest never counts as a new
  // user.
  [PopupTargetType.NewUser]: (pop, user) => time(user?.createTime) >= time(pop.newUserRegisterTime),
  [PopupTargetType.Member]: (_, user) => Boolean(user?.memberInfoVO?.currentGrade),
}

/** Within its time, for its audience, and not too often. A guest sees one pop-up at most, of all there are. */
export function mayPop(pop: PopData, user: UserInfo | null | undefined, marks: PopMarks, now: Date): boolean {
  // Negating the whole condition matters: a missing bound is NaN, fails its comparison and so
  // refuses the pop-up. Split into two reversed comparisons, it would let that pop-up through.
  // Both bounds are exclusive.
  if (!(time(pop.availableStartTime) < now.getTime() && now.getTime() < time(pop.availableEndTime))) return false
  if (!isMeantFor[pop.popupTargetType ?? 0]?.(pop, user)) return false
  if (!user && marks.read(guestMark)) return false
  if (pop.popupFrequency === PopupFrequency.Once) return !marks.read(onceMark(pop))
  // Calendar days in local time are compared, not 24 hours: a pop-up marked at 23:50 may come
  // again at 00:10.
  if (pop.popupFrequency === PopupFrequency.OneDay) return marks.read(dayMark(pop)) !== dayText(now)
  // `Enter`, like a missing or unknown frequency, sets no limit of its own.
  return true
}

export function markPopped(pop: PopData, marks: PopMarks, now: Date): void {
  if (pop.popupFrequency === PopupFrequency.Once) marks.write(onceMark(pop), true)
  if (pop.popupFrequency === PopupFrequency.OneDay) marks.write(dayMark(pop), dayText(now))
  // Written for signed-in users too, so once they sign out, the same marks keep further pop-ups
  // from them as guests.
  marks.write(guestMark, true)
}

/**
 * For these types a target that reads as a record is handed on parsed; for `nested` types the
 * record is itself the jump, with its own target inside.
 */
const parsed: (string | undefined)[] = [DecorationJumpType.FORWARD_GOOD, DecorationJumpType.FORWARD_PAGE, DecorationJumpType.FORWARD_OTHER]
const nested: (string | undefined)[] = [DecorationJumpType.FORWARD_Link, DecorationJumpType.FORWARD_MINIPROGRAM]

/** The jump of a pop-up, whose target may be a record as JSON text or a whole jump record. */
export function popJump({ jumpType, jumpTarget }: PopData): { jump: DecorationJumpData; content: unknown } {
  const record = readRecord<DecorationJumpData & { jumpTarget?: unknown }>(jumpTarget)
  const isRecord = Object.keys(record).length > 0
  // The pop-up's own `jumpType` is spread last and so replaces one inside the record.
  if (isRecord && nested.includes(jumpType)) return { jump: { ...record, jumpType }, content: record.jumpTarget }
  // A target that yields no record, or whose type is in neither list, is passed on as the original
  // text.
  return { jump: { jumpType }, content: isRecord && parsed.includes(jumpType) ? record : jumpTarget }
}
