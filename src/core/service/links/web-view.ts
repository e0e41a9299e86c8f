import { pageUrl, type QueryValue } from '@/platform/pages'
import { pagePaths } from '@/core/config/page-paths'

/** The page that shows every site, whatever bar the site's rule asks for. */
export const webViewPage = () => pagePaths.webView

export const webViewUrl = (url: string, title?: string) => pageUrl(webViewPage(), { url, title: title || undefined })

interface BusinessWebView {
  url: string
  businessLine?: string | number
  title?: string
  [field: string]: QueryValue
}

export const businessWebViewUrl = (view: BusinessWebView) => pageUrl(webViewPage(), view)
