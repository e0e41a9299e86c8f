export type QueryValue = string | number | boolean | object | null | undefined
export type PageQuery = Record<string, string>

/** The address of a page: each value encoded once, absent ones left out, records as JSON text. */
export function pageUrl<Path extends string>(path: Path, query: Record<string, QueryValue> = {}): Path | `${Path}?${string}` {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(asText(value))}`)
  if (!pairs.length) return path
  return `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}` as `${Path}?${string}`
}

const asText = (value: QueryValue) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/** Takes a page address apart; pages read the values as plain text and never decode again. */
export function parsePageUrl(url: string): { path: string; query: PageQuery } {
  const cut = url.indexOf('?')
  if (cut < 0) return { path: url, query: {} }
  const query: PageQuery = {}
  for (const pair of url.slice(cut + 1).split('&')) {
    if (!pair) continue
    const equals = pair.indexOf('=')
    const key = equals < 0 ? pair : pair.slice(0, equals)
    query[safeDecode(key)] = equals < 0 ? '' : safeDecode(pair.slice(equals + 1))
  }
  return { path: url.slice(0, cut), query }
}

/** The decoded text, or the text itself where it can't be decoded. */
export function safeDecode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** A query value that carries JSON. */
export function queryJson<T>(value: string | undefined, fallback: T): T {
  if (!value) return fallback
  try {
    return (JSON.parse(value) as T | null) ?? fallback
  } catch {
    return fallback
  }
}

/** Relative addresses start from the folder of the current page. */
export function resolvePageUrl(url: string, currentPath: string): string {
  if (url.startsWith('/')) return url
  const { path } = parsePageUrl(url)
  const parts = currentPath.split('/').slice(0, -1)
  for (const part of path.split('/')) {
    if (part === '..') parts.pop()
    else if (part !== '.') parts.push(part)
  }
  return parts.join('/') + url.slice(path.length)
}
