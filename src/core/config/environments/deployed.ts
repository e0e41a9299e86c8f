/*
 * Turns the settings of a build into the configuration of a deployed environment. The settings
 * become a record of origins, `prefixesOf` lays the service paths over them, and the app's codes
 * and the web-view rules complete the result. The test configuration starts from the finished
 * production one and replaces single entries, so a change to the production layout reaches it as
 * well, unless it concerns a replaced entry.
 */
import { setting } from '../settings'
import { codes, prefixesOf, webViewRules, type Hosts } from './hosts'
import type { EnvironmentConfig } from './types'

/**
 * The values go into longer addresses unaltered: a gateway that ends in a slash would turn "/api"
 * into "//api".
 */
const hostsFromSettings = (): Hosts => ({
  gateway: setting('GATEWAY'),
  account: setting('ACCOUNT_HOST'),
  document: setting('DOCUMENT_HOST'),
  cashier: setting('CASHIER_HOST'),
  storage: setting('STORAGE_HOST'),
  appVersion: setting('APP_VERSION_HOST'),
  voice: setting('VOICE_HOST'),
  live: setting('LIVE_HOST'),
  member: setting('MEMBER_HOST'),
  memberImages: setting('MEMBER_IMAGES_HOST'),
  shopping: setting('SHOPPING_HOST'),
  siblingShop: setting('SIBLING_SHOP_HOST'),
  consumerCoupon: setting('CONSUMER_COUPON_HOST'),
  consumerCouponBackup: setting('CONSUMER_COUPON_BACKUP_HOST'),
  movie: setting('MOVIE_HOST'),
  travelSite: setting('TRAVEL_SITE_HOST'),
  customerService: setting('CUSTOMER_SERVICE_HOST'),
  firstAiHelper: setting('FIRST_AI_HELPER_HOST'),
  secondAiHelper: setting('SECOND_AI_HELPER_HOST'),
  partner: setting('PARTNER_HOST'),
})

export function prodConfig(): EnvironmentConfig {
  const hosts = hostsFromSettings()
  // Held in a variable because the web-view rules must take their origins from the very prefixes
  // that the configuration hands out.
  const prefixs = prefixesOf(hosts)
  return {
    ...codes(),
    destinationMapUrl: setting('DESTINATION_MAP_URL'),
    supervisionSite: setting('SUPERVISION_SITE'),
    mapTiles: setting('MAP_TILES_URL'),
    collector: setting('COLLECTOR_HOST'),
    prefixs,
    webView: { domains: webViewRules(prefixs, hosts.firstAiHelper) },
  }
}

/** The test deployment has the same services on its own hosts, a few of them under other paths. */
export function testConfig(): EnvironmentConfig {
  // The web-view rules in this object were built from the production prefixes. They still fit,
  // since no prefix replaced below is the origin of a rule; whoever replaces such a one has to
  // build the rules again.
  const config = prodConfig()
  // `prefixesOf` has already copied the member address into `member` and `pointServer`, so both
  // are replaced below.
  const member = `${setting('MEMBER_HOST')}/api`
  // Later entries win, so each spread has to precede its replacements. The inner spread is needed
  // because `prefixs` is replaced as a whole; without it the prefixes not named here would be
  // gone. `partnerUsers` isn't named and keeps its value from `prodConfig`.
  return {
    ...config,
    androidUpKey: 'varnelo',
    prefixs: {
      ...config.prefixs,
      obs: `${setting('STORAGE_HOST')}/quillor-travel/frontEnd/miniprogram`,
      pointServer: member,
      member,
      foodObsUrl: setting('FOOD_STORAGE_HOST'),
      foodDomain: `${setting('FOOD_SITE_HOST')}/#/`,
      partner: setting('PARTNER_TEST_HOST'),
    },
  }
}
