import { pageUrl, type QueryValue } from '@/platform/pages'

/** The page that shows every site, whatever bar the site's rule asks for. */
export const webViewPage = () => '/pages/web-view/index'

export const webViewUrl = (url: string, title?: string) => pageUrl(webViewPage(), { url, title: title || undefined })

interface BusinessWebView {
  url: string
  businessLine?: string | number
  title?: string
  [field: string]: QueryValue
}

export const businessWebViewUrl = (view: BusinessWebView) => pageUrl(webViewPage(), view)
