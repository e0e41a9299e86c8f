/*
 * Derives the addresses, codes and web-view rules of an environment from a small record of
 * origins. An environment fills in `Hosts`, passes it to `prefixesOf`, and gives the resulting
 * prefixes to `webViewRules`, which therefore has to come second. The codes depend on settings
 * alone and not on the origins. As the paths are laid out here once, environments that differ only
 * in their hosts share them.
 */
import { setting } from '../settings'
import type { ApiPrefixes, EnvironmentConfig, WebViewRule } from './types'

/** The origins that an environment spreads its services over. */
export interface Hosts {
  /**
   * Carries many services, told apart by path: from an origin G come G/api for the general
   * endpoints, G/api/llm for the chat and G/hotel/api/varnelo-hotel-mall for hotels.
   */
  gateway: string
  account: string
  /**
   * Serves as a prefix of its own and also carries the two JSON documents about member levels and
   * points rules.
   */
  document: string
  cashier: string
  /**
   * Used bare for `obsUrl` and `foodObsUrl`, and with a folder for `obs`, from which the tab icons
   * are loaded.
   */
  storage: string
  appVersion: string
  voice: string
  live: string
  /**
   * The path "/memweb" is added to it, and the result serves both `member` and `pointServer`.
   */
  member: string
  memberImages: string
  /**
   * Becomes two prefixes: bare for endpoints, and with "/#/" for pages.
   */
  shopping: string
  siblingShop: string
  consumerCoupon: string
  consumerCouponBackup: string
  movie: string
  /**
   * Its "/#/" form is the base of the assistant and reservation entries, so a new host moves them
   * together.
   */
  travelSite: string
  customerService: string
  /**
   * Goes into no prefix. The environment has to hand it to `webViewRules` separately, or the rule
   * for this helper has no address.
   */
  firstAiHelper: string
  secondAiHelper: string
  /**
   * Fills both `partner` and `partnerUsers`; an environment that keeps the two apart replaces one
   * of them afterwards.
   */
  partner: string
}

/**
 * With host D, app key K and id 7 this gives D/document/article/K/7.json. The key is part of the
 * path, so another `APP_KEY` also means other documents.
 */
const levelDocument = (host: string, id: string) => `${host}/document/article/${setting('APP_KEY')}/${id}.json`

/** The prefixes as every environment with services of its own lays them out. */
export function prefixesOf(hosts: Hosts): ApiPrefixes {
  const { gateway } = hosts
  // Ends in "#/", so what is appended must not begin with a slash. The part after "#" is a route
  // within the site, which a browser doesn't send to the server.
  const travelSite = `${hosts.travelSite}/#/`
  const member = `${hosts.member}/memweb`
  // One page stands behind two prefixes, the general entry and the customer-service entry.
  const assistant = `${travelSite}pages/ai-assistant/index`
  // Prefixes differ in their ending: those of endpoints have no slash at the end, so a path brings
  // its own, while those of hash-routed pages end in "/#/" and take a path without one.
  return {
    chatAISever: '/aichat',
    aiChatServer: `${gateway}/api/llm`,
    httpServer: `${gateway}/api`,
    httpSSOServer: hosts.account,
    documentServer: hosts.document,
    pqmDomain: `${hosts.cashier}/pqmv2`,
    obs: `${hosts.storage}/quillor-travel/miniprogram`,
    obsUrl: hosts.storage,
    appVersion: hosts.appVersion,
    voiceServer: hosts.voice,
    enjoy: `${gateway}/fun/api`,
    road: `${gateway}/route/api`,
    show: `${gateway}/api/shj/ecommendApi`,
    consumerCouponServer: `${gateway}/coupon/api`,
    live: `${hosts.live}/api`,
    spotDomain: `${gateway}/spot/#/`,
    member,
    ticket: `${gateway}/scenic/api`,
    bazmoqu: { domain: `${hosts.siblingShop}/#/`, subsiteId: setting('SIBLING_SHOP_SUBSITE') },
    pmrv: `${hosts.secondAiHelper}/exqdata/#/`,
    movie: `${hosts.movie}/#/`,
    pointImgObsUrl: hosts.memberImages,
    pointServer: member,
    pointLevelObsUrl: levelDocument(hosts.document, setting('MEMBER_LEVELS_DOCUMENT')),
    pointRuleObsUrl: levelDocument(hosts.document, setting('POINTS_RULE_DOCUMENT')),
    travel: `${gateway}/travel/api/wxmall`,
    hotel: `${gateway}/hotel/api/varnelo-hotel-mall`,
    food: `${gateway}/food/api/fdq/mall`,
    foodObsUrl: hosts.storage,
    foodDomain: `${gateway}/food/index.html#/`,
    shopping: hosts.shopping,
    shoppingDomain: `${hosts.shopping}/#/`,
    consumerCouponDomain: hosts.consumerCoupon,
    consumerCouponBakDomain: hosts.consumerCouponBackup,
    renovation: `${gateway}/api/decoration`,
    destination: `${gateway}/scenic/api`,
    external: `${gateway}/external`,
    varneloH5WebDomain: travelSite,
    varneloH5WebDomainAiAssistantEntry: assistant,
    varneloH5webDomainAiAssistantCoustmerServiceEntry: assistant,
    varneloH5WebDomainDiscountReservationEntry: `${travelSite}sub/special-certificate/pages/index/index`,
    varneloH5WebUnreadMessageUrl: hosts.customerService,
    ticketWalletServer: `${gateway}/ticket/center/api`,
    trekla: `${gateway}/hiking/center/api/home`,
    partner: hosts.partner,
    partnerUsers: hosts.partner,
  }
}

/** The keys and codes by which the services know the app. */
export function codes(): Omit<EnvironmentConfig, 'prefixs' | 'webView' | 'destinationMapUrl' | 'supervisionSite' | 'mapTiles' | 'collector'> {
  // One pair serves twice, at the top level and under `encrypt.food`. The second use is what makes
  // calls to the food service encrypted.
  const keys = { publicKey: setting('PUBLIC_KEY'), privateKey: setting('PRIVATE_KEY') }
  // The return type leaves out what depends on hosts, so the caller has to add those entries to
  // get a whole `EnvironmentConfig`.
  return {
    viz: setting('APP_KEY'),
    endpoint: setting('APP_ENDPOINT'),
    androidUpKey: setting('APP_KEY'),
    memberViz: setting('MEMBER_KEY'),
    memberEndpoint: setting('MEMBER_ENDPOINT'),
    travelAppKey: setting('TRAVEL_KEY'),
    travelEndpointCode: setting('TRAVEL_ENDPOINT'),
    travelOrg: setting('TRAVEL_ORG'),
    voiceSign: setting('VOICE_SIGN'),
    movieAgentId: setting('MOVIE_AGENT_ID'),
    ...keys,
    encrypt: { food: keys },
  }
}

/** In order: the first rule that fits an address decides. */
export const webViewRules = (prefixes: ApiPrefixes, firstAiHelper: string): WebViewRule[] => [
  { origin: prefixes.bazmoqu.domain, ignores: ['token'] },
  { origin: prefixes.shoppingDomain, paramsMapping: { token: 'osToken' } },
  { origin: prefixes.movie, ignores: ['token', 'location'], withNavBar: true },
  { origin: prefixes.varneloH5WebDomain, withNavBar: true },
  { origin: `${firstAiHelper}/rxqdata/#/`, ignores: ['token'], withNavBar: true },
  { origin: prefixes.pmrv, ignores: ['token'], withNavBar: true },
]
