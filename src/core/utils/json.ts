/**
 * Writes whole numbers of 16 and more digits as texts, which numbers can't hold:
 * `{"id":1955196417245425666}` becomes `{"id":"1955196417245425666"}`.
 */
export const keepLongIds = (json: string) =>
  json.replace(
    /("(?:[^"\\]|\\.)*")(\s*:\s*(\d{16,})(?=\s*[,}]))?/g,
    (_, text: string, tail?: string, digits = '') => (tail ? `${text}:"${digits}"` : text),
  )

/** Services write null for what they don't have: to the app it is absent, in lists too. Changes the records it is given. */
export function dropNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(dropNulls)
  if (typeof value !== 'object' || value === null) return value
  const record = value as Record<string, unknown>
  for (const [name, field] of Object.entries(record)) {
    if (field === null) delete record[name]
    else if (typeof field === 'object') record[name] = dropNulls(field)
  }
  return record
}

/** A record that comes as itself or as its JSON text; empty for anything else. The type is what its writer promises. */
export function readRecord<T extends object>(value: unknown): Partial<T> {
  try {
    const record: unknown = typeof value === 'string' ? dropNulls(JSON.parse(keepLongIds(value))) : value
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
