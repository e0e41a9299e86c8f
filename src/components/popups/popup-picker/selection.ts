import { PickerType, type PickedValue, type PickerItem } from './picker-type'

/** Columns that the page gives: between their values and one index a column. */
export type Columns<T> = readonly (readonly T[])[]

/** What the page knows of its choice: a text, or an entry for each column. */
export type GivenValue = string | number | object | readonly (string | number | object | undefined)[] | null

const field = (item: PickerItem, ...names: string[]): string | undefined => {
  if (typeof item === 'string') return item
  const value: unknown = names.map((name) => Reflect.get(item, name)).find((entry) => entry !== undefined && entry !== null)
  return value === undefined ? undefined : String(value)
}

const dateText = (item: PickerItem) => field(item, 'value', 'label', 'name')

/** An entry may be the item itself, its name or its code. */
function isChosen(item: PickerItem, entry: unknown): boolean {
  if (typeof entry === 'object' && entry !== null) return field(item, 'code', 'name') === field(entry, 'code', 'name')
  return field(item, 'name') === String(entry) || field(item, 'code') === String(entry)
}

const indexIn = <T>(column: readonly T[], matches: (item: T) => boolean) => Math.max(0, column.findIndex(matches))

/** What matches nothing selects the first item. */
export function selectionOf<T extends PickerItem>(type: PickerType, value: GivenValue | undefined, columns: Columns<T>): number[] {
  if (type === PickerType.Date || type === PickerType.DateRange) {
    const texts = String(value ?? '').split(/[-~]/)
    return columns.map((column, index) => indexIn(column, (item) => dateText(item) === texts[index]))
  }
  const entries: readonly unknown[] = type === PickerType.Single ? [value] : Array.isArray(value) ? value : []
  return columns.map((column, index) => indexIn(column, (item) => isChosen(item, entries[index])))
}

/** What is selected; an index outside its column counts as the first. */
export const itemsAt = <T>(selection: readonly number[], columns: Columns<T>): (T | undefined)[] =>
  columns.map((column, index) => column[selection[index]] ?? column[0])

/** One date, or two joined by "~". */
export function datesOf(items: readonly (PickerItem | undefined)[], isRange: boolean): string {
  const texts = items.map((item) => (item === undefined ? '' : (dateText(item) ?? '')))
  const half = isRange ? texts.length / 2 : texts.length
  return [texts.slice(0, half), texts.slice(half)]
    .filter((date) => date.length)
    .map((date) => date.join('-'))
    .join('~')
}

/** The choice in the form that the type hands back. */
export const pickedValues: { [Type in PickerType]: <T>(items: (T | undefined)[], dates: string) => PickedValue<T>[Type] } = {
  date: (_, dates) => dates,
  daterange: (_, dates) => dates,
  area: (items) => items,
  multi: (items) => items,
  single: ([item]) => item,
}

/** Why a range can't be taken; nothing when it can. */
export function rangeFault(range: string, columnCount: number): string | undefined {
  const [start, end] = range.split('~').map((date) => Date.parse(date))
  if (!(start >= end)) return undefined
  return columnCount === 4 ? '开始年月不能大于等于结束年月' : '开始日期不能大于等于结束日期'
}

export function labelOf(item: PickerItem, rangeKey: string): string {
  if (!rangeKey) return field(item, 'label', 'name') ?? ''
  return typeof item === 'string' ? '' : (field(item, rangeKey) ?? '')
}
