/*
 * Prepares partner sites for the app's web view in two steps. `h5LinkPageUrl` recognises the site
 * by its prefix and gives the address of the page to open, with the site's address still
 * undecorated. `decorateH5Url` recognises it again and adds the parameters of its line of
 * business, so login state, user and place are read at that moment and not when the link was made.
 */
import type { UserInfo } from '@/core/apis/account-settings'
import { appConfig } from '@/core/config'
import { appConstants } from '@/core/config/app-constants'
import { setting } from '@/core/config/settings'
import { BusinessType } from '@/core/enums/business-type'
import { getAlipayUserId, isLoggedIn } from '@/core/service/auth/auth'
import { getStorage, LocationKey, StorageDomain, StorageKey } from '@/core/storage'
import { useLocationStore } from '@/core/stores/location'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { mergeUrlParams } from '@/core/utils/url'
import { signInWithBackUrl } from './app-pages'
import { businessLineOfUrl, type PartnerLine } from './business-lines'
import { bazmoquSiteUrl } from './sibling-shop'
import { businessWebViewUrl } from './web-view'

const storedUser = () => getStorage<Partial<UserInfo>>(StorageKey.userInfo)

/**
 * `t` is the current time, so two calls for the same address differ. A guest gets no `bazmoLogin`
 * instead of a false one.
 */
const shoppingUrl = (url: string) =>
  mergeUrlParams(url, {
    appKey: appConfig.viz,
    platform: 'bazmo',
    v: '2.0',
    needLogin: false,
    t: Date.now(),
    platformId: '2',
    trackId: setting('SHOPPING_TRACK_ID'),
    bazmoLogin: isLoggedIn() || undefined,
  })

/**
 * Signed in counts here only when the user's data is stored as well. A failure to get the Alipay
 * id is not caught, so it rejects `decorateH5Url` too.
 */
async function consumerCouponUrl(url: string): Promise<string> {
  const openId = await getAlipayUserId()
  return mergeUrlParams(url, {
    system: setting('CONSUMER_COUPON_SYSTEM'),
    systemPlatform: '',
    isLogin: isLoggedIn() && Boolean(storedUser()),
    phone: storedUser()?.mobile ?? '',
    wxMiniProgram: openId && { openId },
  })
}

/**
 * A guest's address stays exactly as it was, without the distribution key either.
 */
function foodUrl(url: string): string {
  const userId = storedUser()?.userId
  if (!userId) return url
  return mergeUrlParams(url, { userId, distributionKey: useQRcodeStore().distributionKey || undefined })
}

export function decorateMovieUrl(url: string): string {
  const userId = storedUser()?.userId
  if (!userId) return url
  const { location } = appConstants
  const stored = (key: string) => getStorage<number>(key, StorageDomain.location)
  const { latitude, longitude } =
    useLocationStore().standIn ?? { latitude: stored(LocationKey.latitude), longitude: stored(LocationKey.longitude) }
  return mergeUrlParams(url, {
    agent_open_id: userId,
    lat: latitude || location.latitude,
    long: longitude || location.longitude,
  })
}

/** What each partner's site expects in its address; the web view adds it while it shows that it loads. */
const decorations: Partial<Record<PartnerLine, (url: string) => string | Promise<string>>> = {
  [BusinessType.Buy]: shoppingUrl,
  [BusinessType.ConsumerCoupon]: consumerCouponUrl,
  [BusinessType.Bazmoqu]: bazmoquSiteUrl,
  [BusinessType.Foods]: foodUrl,
  [BusinessType.Entertainment]: decorateMovieUrl,
}

/** These sites are of no use to a guest. */
const linesForUsers: (PartnerLine | undefined)[] = [BusinessType.AiAssistant, BusinessType.AiHelper]

export async function decorateH5Url(url: string) {
  // The two AI lines have no entry in `decorations`, so like an unknown site they keep their
  // address; `businessLine` still tells them apart.
  const businessLine = businessLineOfUrl(url)
  const decorate = businessLine && decorations[businessLine]
  return { h5BusinessLineURL: decorate ? await decorate(url) : url, businessLine }
}

/** The page that shows a partner's site, or the sign-in page before it; empty without an address. */
export function h5LinkPageUrl({ h5URL: url }: { h5URL: string }): string {
  if (!url) return ''
  const businessLine = businessLineOfUrl(url)
  const page = businessWebViewUrl({ url, businessLine })
  // `backUrl` is the web-view page and not the site itself, so the way back from signing in leads
  // into the app's own page.
  return linesForUsers.includes(businessLine) && !isLoggedIn() ? signInWithBackUrl({ backUrl: page }) : page
}
