import { pageUrl } from '@/platform/pages'
import { isKnownSite } from '@/core/config/known-sites'
import { resolveWebViewParam } from '@/core/config/web-view-rules'
import { isLoggedIn } from '@/core/service/auth/auth'
import { sessionToken } from '@/core/session-token'
import { useLocationStore } from '@/core/stores/location'
import { mergeUrlParams, parseUrl, plainAddress } from '@/core/utils/url'

/** Tells a site that it runs inside the app. */
const appMarker = 'inVarneloApp'

/** The address that a page was asked to show; empty for anything but a web address, which would run as the app itself. */
export function siteAddress(text = ''): string {
  const address = plainAddress(text.trim())
  return parseUrl(address) ? address : ''
}

/** Adds what the site may know: that this is the app and, on our own hosts, where the user looks around and the session. */
export function augmentWebViewUrl(address: string): string {
  const params: Record<string, unknown> = { [appMarker]: true }
  if (!isKnownSite(address)) return mergeUrlParams(address, params)
  const { latitude, longitude } = useLocationStore().around
  const location = resolveWebViewParam(address, 'location')
  if (!location.ignore && latitude && longitude) params[location.key] = `${latitude},${longitude}`
  const token = resolveWebViewParam(address, 'token')
  if (!token.ignore && isLoggedIn() && !address.includes(`${token.key}=`)) {
    params[token.key] = sessionToken()
  }
  return mergeUrlParams(address, params)
}

/** What tells our sites who and where the user is, under all their names for it; links to them may carry it already. */
const personalParams = ['ticket', 'phone', 'userId', 'agent_open_id', 'wxMiniProgram', 'lat', 'long', 'location']

/**
 * The page to share for a site, from its address before anything was added. The address is encoded
 * twice, as the mini-program reads it.
 */
export function webViewSharePath(address: string): string {
  const names = ['token', 'openId', appMarker, resolveWebViewParam(address, 'token').key]
  if (isKnownSite(address)) names.push(...personalParams)
  const url = mergeUrlParams(address, Object.fromEntries(names.map((name) => [name, undefined])))
  return pageUrl('/pages/web-view/index', { url: encodeURIComponent(url) })
}
