import { matchesPrefix } from '@/core/utils/url'
import type { WebViewParamName } from './environments/types'
import { appConfig } from '.'

/** What a site calls a parameter of the web view, and whether it wants none. */
export function resolveWebViewParam(url: string, name: WebViewParamName): { key: string; ignore: boolean } {
  const rule = appConfig.webView?.domains.find(({ origin }) => matchesPrefix(url, origin))
  return { key: rule?.paramsMapping?.[name] ?? name, ignore: rule?.ignores?.includes(name) ?? false }
}
