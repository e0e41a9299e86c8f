import { safeDecode } from '@/platform/pages/query'
import { plainAddress } from './url'

/** Queries of sites and partner links. The app's own pages take `pageUrl` and plain text instead. */

export const isEmptyValue = (value: unknown): value is '' | null | undefined =>
  value === '' || value === null || value === undefined

type QueryRecord = Record<string, unknown>

/** With its leading "?"; absent values are left out, and nothing is left of an empty record. */
export function buildQuery(record: QueryRecord = {}, { encode = true } = {}): string {
  const write = encode ? encodeURIComponent : String
  const pairs = Object.entries(record)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([key, value]) => `${write(key)}=${write(String(value))}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}

/** Every entry, without a leading "?". */
export const toQueryString = (record: QueryRecord) =>
  Object.entries(record)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')

/** The pairs between the first "?" and a second one, still encoded. */
const queryPairs = (url: string): [string, string][] =>
  (url.split('?')[1] ?? '')
    .split('&')
    .filter(Boolean)
    .map((pair) => {
      const [key, value = ''] = pair.split('=')
      return [key, value]
    })

/** The query of an address; values that read as JSON are what they say: 12, true, [1,2]. */
export const parseQuery = (url: string): Record<string, unknown> =>
  Object.fromEntries(queryPairs(url).map(([key, value]) => [safeDecode(key), readJson(safeDecode(value))]))

function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** The query of a scanned or old address: it may be encoded as a whole, its values twice or with %uXXXX. */
export const parseDecodedQuery = (url: string): Record<string, string> =>
  Object.fromEntries(queryPairs(plainAddress(url)).map(([key, value]) => [safeDecode(key), unescapeText(safeDecode(value))]))

const unescapeText = (text: string) =>
  safeDecode(text.replace(/%u([\dA-Fa-f]{4})/g, (_, code: string) => String.fromCharCode(parseInt(code, 16))))
