import { makeEnum, type EnumValue } from '@/core/enums/make-enum'

export const PickerType = makeEnum({ Date: 'date', DateRange: 'daterange', Area: 'area', Multi: 'multi', Single: 'single' })
export type PickerType = EnumValue<typeof PickerType>

/** How exact a date is. */
export const PickerDateFields = makeEnum({ Year: 'year', Month: 'month', Day: 'day' })
export type PickerDateFields = EnumValue<typeof PickerDateFields>

/** A text, or a record with `label`, `name`, `value` or `code`. */
export type PickerItem = string | object

/** What a picker of each type hands back. */
export interface PickedValue<T> {
  /** "2025-03-01", "2025-03" or "2025". */
  date: string
  /** Two dates joined by "~". */
  daterange: string
  area: (T | undefined)[]
  multi: (T | undefined)[]
  single: T | undefined
}
