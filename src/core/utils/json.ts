/**
 * Writes whole numbers of 16 and more digits as texts, which numbers can't hold:
 * `{"id":1955196417245425666}` becomes `{"id":"1955196417245425666"}`.
 */
export const keepLongIds = (json: string) =>
  json.replace(
    /("(?:[^"\\]|\\.)*")(\s*:\s*(\d{16,})(?=\s*[,}]))?/g,
    (_, text: string, tail?: string, digits?: string) => (tail ? `${text}:"${digits}"` : text),
  )

/** A record that comes as itself or as its JSON text; empty for anything else. The type is what its writer promises. */
export function readRecord<T extends object>(value: unknown): Partial<T> {
  try {
    const record: unknown = typeof value === 'string' ? JSON.parse(keepLongIds(value)) : value
    return typeof record === 'object' && record !== null ? (record as Partial<T>) : {}
  } catch {
    return {}
  }
}

/** A list that comes as its JSON text; empty for anything else. */
export function readList<T extends object>(json: string): Partial<T>[] {
  const { list } = readRecord<{ list: unknown }>(`{"list":${json}}`)
  return Array.isArray(list) ? list.map((entry) => readRecord<T>(entry)) : []
}
