/*
 * Builds a configuration whose services and sites all lie on the origin that serves the app
 * itself. Each name becomes a path below "/-/", and the same `prefixesOf` as for a deployment then
 * adds the service paths, so that requests differ from deployed ones only in how they begin. Keys
 * and codes still come from the settings.
 */
import { appOrigin } from '@/platform/device/app-origin'
import { codes, prefixesOf, webViewRules, type Hosts } from './hosts'
import type { EnvironmentConfig } from './types'

/** Every service and site on the development server, each under a path of its own. */
export function localConfig(): EnvironmentConfig {
  // With origin O, "gateway" becomes O/-/gateway, and `prefixesOf` makes O/-/gateway/api of it. A
  // name brings no slash at its front, but may contain some, as "site/shopping" does.
  const host = (name: string) => `${appOrigin()}/-/${name}`
  // As the origin is the same throughout, only the path tells one service from another. Two names
  // must therefore differ, or their requests and web-view rules would fall together.
  const hosts: Hosts = {
    gateway: host('gateway'),
    account: host('account'),
    document: host('document'),
    cashier: host('cashier'),
    storage: host('storage'),
    appVersion: host('app-version'),
    voice: host('voice'),
    live: host('live'),
    member: host('member'),
    memberImages: host('storage/member'),
    shopping: host('site/shopping'),
    siblingShop: host('site/sibling-shop'),
    consumerCoupon: host('site/consumer-coupon'),
    consumerCouponBackup: host('site/consumer-coupon-backup'),
    movie: host('site/movie'),
    travelSite: host('site/travel'),
    customerService: host('customer-service'),
    firstAiHelper: host('site/first-ai-helper'),
    secondAiHelper: host('site/second-ai-helper'),
    partner: host('partner'),
  }
  const prefixs = prefixesOf(hosts)
  // The braces in `mapTiles` have no dollar sign, so they stay in the address as they are, for
  // whoever loads a tile to fill in.
  return {
    ...codes(),
    destinationMapUrl: host('site/destination-map'),
    supervisionSite: host('site/supervision/'),
    mapTiles: host('maps/{z}/{x}/{y}'),
    collector: host('collector'),
    prefixs,
    webView: { domains: webViewRules(prefixs, hosts.firstAiHelper) },
  }
}
