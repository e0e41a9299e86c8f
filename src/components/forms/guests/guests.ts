import dayjs from 'dayjs'
import type { TravellerRecord } from '@/core/apis/contacts'

/** Somebody who can be chosen for an order; `id` tells him from the others of his source. */
export type GuestOption = Pick<TravellerRecord, 'id' | 'name' | 'phone' | 'cardId' | 'cardType'> &
  Partial<TravellerRecord> & {
    /** Of a certificate's holder, in the address book. */
    userId?: string
    /** The discount certificate that he would be booked with; a person with several is there once for each. */
    document?: string
  }

/** Whether a document is good on that day, its last one included; some never run out. */
export const isValidOn = ({ validateDateEnd }: Pick<GuestOption, 'validateDateEnd'>, day: string) =>
  !validateDateEnd || !dayjs(validateDateEnd).isBefore(day, 'day')

/**
 * What stays chosen of people who were loaded anew. Nobody chosen yet (undefined) means the first one;
 * somebody who was taken out on purpose stays out.
 */
export function keptChoice(chosen: string[] | undefined, options: GuestOption[]): string[] | undefined {
  if (!chosen) return options.length > 0 ? [options[0].id] : undefined
  return chosen.filter((id) => options.some((option) => option.id === id))
}

/** After a tap on one of the people: nobody comes twice, and nothing changes when there is no room for another. */
export function toggledChoice(chosen: string[], id: string, options: GuestOption[], limit: number): string[] {
  if (chosen.includes(id)) return chosen.filter((one) => one !== id)
  const cardOf = (wanted: string) => options.find((option) => option.id === wanted)?.cardId
  const others = chosen.filter((one) => cardOf(one) !== cardOf(id))
  return others.length < limit ? [...others, id] : chosen
}

/**
 * The people shown as chips, chosen ones first; `max` of them unless more are chosen.
 * As long as the chips hold every chosen one they keep their places under the finger.
 */
export function chipIds(options: GuestOption[], chosen: string[], max: number, shown: string[] = []): string[] {
  const ids = options.map(({ id }) => id)
  const isCurrent = shown.length >= Math.min(max, ids.length) && shown.every((id) => ids.includes(id))
  if (isCurrent && chosen.every((id) => shown.includes(id))) return shown
  const sorted = [...ids.filter((id) => chosen.includes(id)), ...ids.filter((id) => !chosen.includes(id))]
  return sorted.slice(0, Math.max(max, chosen.length))
}
