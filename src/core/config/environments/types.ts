/** One deployment environment: where its services are and what they know the app by. */
export interface EnvironmentConfig {
  viz: string
  endpoint: string
  androidUpKey: string
  memberViz: string
  memberEndpoint: string
  travelAppKey: string
  travelEndpointCode: string
  travelOrg: string
  voiceSign: string
  destinationMapUrl: string
  /** Where the authority that supervises the market can be reached. */
  supervisionSite: string
  /** Address of the maps' tiles, with {z}, {x} and {y}. */
  mapTiles: string
  /** Base address of the analytics collector. */
  collector: string
  movieAgentId: string
  prefixs: ApiPrefixes
  publicKey: string
  privateKey: string
  /** With a pair of its own the food service is called encrypted. */
  encrypt?: { food: { publicKey: string; privateKey: string } }
  webView?: { domains: WebViewRule[] }
}

/** Prefixes of endpoint and page addresses; a path is appended as it is. */
export interface ApiPrefixes {
  chatAISever: string
  aiChatServer: string
  httpServer: string
  httpSSOServer: string
  documentServer: string
  pqmDomain: string
  obs: string
  obsUrl: string
  appVersion: string
  voiceServer: string
  enjoy: string
  road: string
  show: string
  consumerCouponServer: string
  live: string
  spotDomain: string
  member: string
  ticket: string
  bazmoqu: { domain: string; subsiteId: string }
  pmrv: string
  movie: string
  pointImgObsUrl: string
  pointServer: string
  pointLevelObsUrl: string
  pointRuleObsUrl: string
  travel: string
  hotel: string
  food: string
  foodObsUrl: string
  foodDomain: string
  shopping: string
  shoppingDomain: string
  consumerCouponDomain: string
  consumerCouponBakDomain: string
  renovation: string
  destination: string
  external: string
  varneloH5WebDomain: string
  varneloH5WebDomainAiAssistantEntry: string
  varneloH5webDomainAiAssistantCoustmerServiceEntry: string
  varneloH5WebDomainDiscountReservationEntry: string
  varneloH5WebUnreadMessageUrl: string
  ticketWalletServer: string
  trekla: string
  /** The partner travel platform, and where it knows its users. */
  partner: string
  partnerUsers: string
}

export type WebViewParamName = 'token' | 'openId' | 'location' | 'navBarHeight'

/** What the web-view container hands to the sites below an address. */
export interface WebViewRule {
  origin: string
  ignores?: WebViewParamName[]
  paramsMapping?: Partial<Record<WebViewParamName, string>>
  withNavBar?: boolean
}
