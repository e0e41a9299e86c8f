import { safeDecode } from '@/platform/pages/query'

/** Also as people type it: after a blank, or as "Https". */
export const isHttpUrl = (text: string) => /^\s*https?:\/\//i.test(text)

export const isUriEncoded = (text: string) => safeDecode(text) !== text

export const trimTrailingSlash = (text: string) => text.replace(/\/$/, '')

export interface ParsedUrl {
  origin: string
  path: string
  /** The page after "#" of a site that keeps its pages there; else empty. */
  route: string
}

/** Nothing for a text that is no web address. */
export function parseUrl(url: string): ParsedUrl | undefined {
  if (!isHttpUrl(url)) return undefined
  try {
    const { origin, pathname, hash } = new URL(url)
    return { origin, path: pathname, route: hash.startsWith('#/') ? hash.slice(1).split('?')[0] : '' }
  } catch {
    return undefined
  }
}

/** Whether an address lies on a site or below a page of it. An empty prefix matches nothing. */
export function matchesPrefix(url: string, prefix: string | undefined): boolean {
  const site = parseUrl(prefix ?? '')
  const address = parseUrl(url)
  if (!site || !address || address.origin !== site.origin) return false
  return isBelow(address.path, site.path) && (!site.route || isBelow(address.route, site.route))
}

function isBelow(path: string, base: string): boolean {
  const folder = trimTrailingSlash(base)
  return path === folder || path.startsWith(`${folder}/`)
}

/** An address that was encoded as a whole on its way here, once or twice. */
export function plainAddress(text: string): string {
  const isEncoded = () => /^([a-z]+%(25)*3A|%(25)*2F)/i.test(text)
  for (let times = 0; times < 2 && isEncoded(); times++) text = safeDecode(text)
  return text
}

/** Adds or replaces query values of a site's address; an absent value removes its key. */
export function mergeUrlParams(url: string, params: Record<string, unknown> = {}): string {
  const { address, query, fragment } = splitAddress(plainAddress(url))
  const kept = query
    .split('&')
    .filter((pair) => pair && !Object.keys(params).includes(safeDecode(pair.split('=')[0])))
    .map(readable)
  const added = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${protect(typeof value === 'object' ? JSON.stringify(value) : String(value))}`)
  const pairs = [...kept, ...added]
  return address + (pairs.length ? `?${pairs.join('&')}` : '') + fragment
}

/** Sites with "#/" pages carry their query inside the fragment; others have the fragment after it. */
function splitAddress(url: string) {
  const [, address, query = '', fragment = ''] = /^([^?]*)(?:\?(.*))?$/s.exec(url) ?? []
  const end = address.includes('#') ? -1 : query.indexOf('#')
  return end < 0 ? { address, query, fragment } : { address, query: query.slice(0, end), fragment: query.slice(end) }
}

/** A pair in plain text, unless that would tear the address apart or change the value. */
function readable(pair: string): string {
  const plain = safeDecode(pair)
  return /[&#?%+]/.test(plain) ? pair : plain
}

/** Values that come ready for an address keep their escapes. */
const protect = (value: string) => value.replace(/[&#?]/g, encodeURIComponent)

/** Takes query parameters out of an absolute address. */
export function removeUrlParams(url: string, names: string[]): string {
  if (!parseUrl(url)) return url
  const address = new URL(url)
  for (const name of names) address.searchParams.delete(name)
  return address.href
}
