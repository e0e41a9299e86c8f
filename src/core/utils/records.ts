/** Small helpers for lists, records and values. */

/** A key that the record lacks is there without a value. */
export const pickKeys = <T extends object, K extends keyof T>(record: T, keys: readonly K[]) =>
  Object.fromEntries(keys.map((key) => [key, record[key]])) as Pick<T, K>

export function omitKeys<T extends object, K extends keyof T>(record: T, keys: readonly K[]): Omit<T, K> {
  const copy = { ...record }
  for (const key of keys) delete copy[key]
  return copy
}

/** Services write some fields as numbers or as texts with their digits. One that is absent stays so. */
export const convertField = <T extends object>(record: T, field: keyof T, convert: (value: unknown) => unknown): T =>
  record[field] === undefined ? record : { ...record, [field]: convert(record[field]) }

export const chunkList = <T>(list: readonly T[], size: number): T[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) => list.slice(index * size, (index + 1) * size))

export const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0)

export const isRejected = (result: PromiseSettledResult<unknown>): result is PromiseRejectedResult =>
  result.status === 'rejected'

/** Services write "no choice" as 0 or as the word null. */
export const toNullParam = <T>(value: T): T | null => (value === 'null' || value === 0 ? null : value)
