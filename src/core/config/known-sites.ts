import { parseUrl } from '@/core/utils/url'
import { apiPrefixes, appConfig } from '.'

const addresses = [
  ...Object.values(apiPrefixes).map((prefix) => (typeof prefix === 'string' ? prefix : prefix.domain)),
  ...(appConfig.webView?.domains ?? []).map(({ origin }) => origin),
  appConfig.destinationMapUrl,
]

const origins = new Set(addresses.map((address) => parseUrl(address)?.origin))

/** Whether an address lies on a host of the configuration: no other may be told who the user is. */
export function isKnownSite(url: string): boolean {
  const address = parseUrl(url)
  return Boolean(address && origins.has(address.origin))
}
