import { getSystemInfo } from '@/platform/device/system-info'
import { nativePhone } from '@/platform/device/phone'
import { showToast } from '@/platform/feedback'
import { navigateTo, openAddress, quietly, redirectTo, switchTab } from '@/platform/pages'
import { safeDecode } from '@/platform/pages/query'
import { apiPrefixes } from '@/core/config'
import { appConstants } from '@/core/config/app-constants'
import { appManifest } from '@/core/config/manifest'
import { OsPlatform } from '@/core/enums/platform'
import { webViewUrl } from '@/core/service/links/web-view'
import { parseQuery } from '@/core/utils/query'
import { matchesPrefix } from '@/core/utils/url'
import { validationRules } from '@/core/utils/validation'

const { tabBar, wx } = appConstants

/** With a query even a tab's path is an ordinary page. */
const isTabPage = (url: string) => tabBar.some(({ pagePath, newPage }) => !newPage && pagePath === url)

/** These sites run in the app's own mini-program instead. */
const isMiniProgramSite = (url: string) =>
  matchesPrefix(url, apiPrefixes.consumerCouponDomain) || matchesPrefix(url, apiPrefixes.consumerCouponBakDomain)

/** Opens whatever a link names: a tab, a page, or a site, whose bar then shows the title. */
export function navigateToUrl(address: string, title?: string): void {
  const url = address.trim()
  if (url.startsWith('/')) quietly(isTabPage(url) ? switchTab(url) : navigateTo(url))
  else if (isMiniProgramSite(url)) void launchWeChatMiniProgram({ wxOriginalId: wx.originalId })
  else openAddress(webViewUrl(url, title))
}

/** Follows what an operator typed: a site, or a page, which there may be none of. */
export function followTypedAddress(typed = ''): void {
  const address = typed.trim()
  if (/^(https?:)?\/\//i.test(address)) navigateToUrl(address.replace(/^\/\//, 'https://'))
  else if (address) navigateTo(address).catch(() => showToast('跳转地址错误'))
}

/** Shows a site in place of the current page. */
export const redirectToUrl = (url: string, title?: string) => openAddress(webViewUrl(url, title), { replace: true })

export interface MiniProgram {
  wxOriginalId: string
  path?: string
}

const releaseVersion = 0
const previewVersion = 2

const phonesWithWeChat: string[] = [OsPlatform.android, OsPlatform.ios]

/** Opens a WeChat mini-program, by default the app's own at its entrance. */
export async function launchWeChatMiniProgram({ wxOriginalId, path }: MiniProgram): Promise<void> {
  const phone = nativePhone()
  if (!phone || !phonesWithWeChat.includes(getSystemInfo().platform)) return toastUnsupported()
  const services = await phone.shareServices().catch((error: Error): string[] => {
    console.warn(`获取分享服务列表失败：${error.message}`)
    return []
  })
  if (!services.includes('weixin')) return toastLaunchFailed()
  await phone
    .launchMiniProgram({
      id: wxOriginalId,
      type: appConstants.env === 'prod' ? releaseVersion : previewVersion,
      path: path || `?cardSrc=KQPTE&appId=${appManifest.wechatMiniProgram.appId}`,
    })
    .catch(toastLaunchFailed)
}

const toastLaunchFailed = () => showToast('唤起小程序失败，请通过微信小程序打开Varnelo小程序')

/** Opens a partner's mini-program, which only the app can. */
export function openOtherMiniProgram({ wxOriginalId, path }: Partial<MiniProgram>): void {
  if (nativePhone() && wxOriginalId) void launchWeChatMiniProgram({ wxOriginalId, path })
  else toastUnsupported()
}

export function toastUnsupported(): void {
  showToast('暂不支持，请通过微信小程序打开')
  console.warn(`jumpToNextPage error: ${validationRules['http-url'].errText}`)
}

/**
 * A "weixin://" link names a page of the mini-program that this app has as well.
 * False for every other link, which is left alone.
 */
export function openWeixinLink(link: string, redirect = true): boolean {
  if (!link.startsWith('weixin://')) return false
  const { path } = parseQuery(link)
  const mark = '&query='
  const at = link.lastIndexOf(mark)
  const query = at < 0 ? '' : safeDecode(link.slice(at + mark.length))
  if (typeof path === 'string' && path) {
    const page = `/${path.replace(/^\//, '')}${query && `?${query}`}`
    quietly(redirect ? redirectTo(page) : navigateTo(page))
  }
  return true
}
