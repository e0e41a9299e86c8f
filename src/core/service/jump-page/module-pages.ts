/*
 * Maps a line of business to the page where its module starts. A row is either a fixed in-app
 * address or a function that works the address out at the moment of the tap, for partner sites,
 * tickets and sign-in. jumpToModule looks in moduleMiniProgramPaths first and in modulePages only
 * when that has no entry, then passes the address or the promise to followTap. Keys are compared
 * after jumpToModule has turned business types into numbers, except the combined hotel and
 * homestay code, which stays text.
 */
import { getOpenAuthTicket } from '@/core/apis/account-settings'
import { apiPrefixes } from '@/core/config'
import { setting } from '@/core/config/settings'
import { BusinessType } from '@/core/enums/business-type'
import { isLoggedIn } from '@/core/service/auth/auth'
import { travelCertificateEntry } from '@/core/service/auth/travel-certificate-entry'
import { enjoyGoodsListUrl } from '@/core/service/links/app-pages'
import { foodHomeUrl } from '@/core/service/links/food-and-movie-sites'
import { h5LinkPageUrl } from '@/core/service/links/partner-sites'
import { readRecord } from '@/core/utils/json'
import { mergeUrlParams } from '@/core/utils/url'

/** What a link says beside the module that it opens. */
export interface ModuleJump {
  /**
   * Read by jumpToModule before any table: the mini-program kind opens what jumpContent describes,
   * and the business type is then ignored.
   */
  linkType?: number
  /** A record, or its JSON text. */
  jumpContent?: unknown
}

/**
 * Functions are called through a promise, so one that throws or rejects ends in the error handling
 * of followTap instead of breaking the caller.
 */
type ModulePage = string | ((jump?: ModuleJump) => string | Promise<string>)

/**
 * Returns a function so that h5LinkPageUrl runs at each tap and not once while this table is being
 * built.
 */
const site = (h5URL: string) => () => h5LinkPageUrl({ h5URL })

/**
 * The business type doubles as the list's filter: 20 leads to goods-list?type=20.
 */
const shows = (businessType: number) => () => enjoyGoodsListUrl(businessType)

/** The partner recognises the user by a ticket; a guest is sent to sign in first. */
async function aiHelper(): Promise<string> {
  // Guests cause no ticket request; their address is built with an undefined ticket.
  const ticket = isLoggedIn() ? await getOpenAuthTicket() : undefined
  const partner = { appKey: setting('AI_HELPER_KEY'), channelCode: setting('AI_HELPER_CHANNEL') }
  // The same ticket fills both userId and ticket, so the partner gets
  // "userId=ticket-1&ticket=ticket-1" and not the user's own id.
  return h5LinkPageUrl({ h5URL: mergeUrlParams(apiPrefixes.pmrv, { userId: ticket, ticket, ...partner }) })
}

/**
 * The fields of jumpContent become query parameters of the address, so whatever the link's record
 * holds is passed on to the site. A call without a jump still works.
 */
const customerService = (jump?: ModuleJump) =>
  h5LinkPageUrl({
    h5URL: mergeUrlParams(apiPrefixes.varneloH5webDomainAiAssistantCoustmerServiceEntry, { ...readRecord(jump?.jumpContent) }),
  })

/** Line of business → the page where its module starts. A line without a row opens nothing. */
export const modulePages: Readonly<Record<string, ModulePage | undefined>> = {
  [BusinessType.Scenic]: '/sub/ticket/pages/index/index',
  [BusinessType.Hotel]: '/sub/hotel/pages/index/index',
  [BusinessType.Homestay]: '/sub/hotel/pages/index/index',
  [BusinessType.HotelAndHomestay]: '/sub/hotel/pages/index/index',
  [BusinessType.Route]: '/sub/road/pages/home/index',
  [BusinessType.Travel]: '/sub/travel/pages/home/index',
  // The wrapper keeps the jump out of foodHomeUrl, since jumpToModule calls every function row
  // with it as the argument.
  [BusinessType.Foods]: () => foodHomeUrl(),
  [BusinessType.Buy]: site(apiPrefixes.shoppingDomain),
  [BusinessType.Bazmoqu]: site(apiPrefixes.bazmoqu.domain),
  [BusinessType.Entertainment]: '/sub/enjoy/pages/home/decorate',
  [BusinessType.Movie]: shows(BusinessType.Movie),
  [BusinessType.Concert]: shows(BusinessType.Concert),
  [BusinessType.MusicFestival]: shows(BusinessType.MusicFestival),
  [BusinessType.Livehouse]: shows(BusinessType.Livehouse),
  [BusinessType.StagePerformance]: shows(BusinessType.StagePerformance),
  [BusinessType.SpeechPerformance]: shows(BusinessType.SpeechPerformance),
  [BusinessType.Exhibition]: shows(BusinessType.Exhibition),
  [BusinessType.LeisureActivities]: shows(BusinessType.LeisureActivities),
  [BusinessType.Strategy]: '/sub/strategy/pages/index',
  [BusinessType.Recommend]: '/sub/show/pages/home/index',
  [BusinessType.ExcitingVideo]: '/sub/living/pages/home/index',
  [BusinessType.Live]: '/sub/living/pages/home/index',
  [BusinessType.HomeActivity]: '/sub/activity-calendar/pages/home/index',
  [BusinessType.News]: '/sub/message/pages/news-message/index',
  [BusinessType.ScenicDestination]: '/sub/destination/pages/home/index',
  [BusinessType.Convenientervice]: '/sub/mine/pages/public-services/index?type=0',
  [BusinessType.TourGuideService]: '/sub/mine/pages/public-services-monitoring/index?type=0',
  [BusinessType.SmartRoute]: '/sub/smart-route/pages/home/index',
  [BusinessType.AiAssistant]: site(apiPrefixes.varneloH5WebDomainAiAssistantEntry),
  [BusinessType.UniqueCredentialVerification]: '/sub/mine/pages/special-certificate/home/index',
  [BusinessType.UniqueCredentialQuestion]: '/sub/mine/pages/special-certificate/question/index',
  [BusinessType.AiCustomerService]: customerService,
  [BusinessType.RealName]: '/sub/real-name/pages/choose-type/index',
  [BusinessType.TravelCertificate]: travelCertificateEntry,
  [BusinessType.AiHelper]: aiHelper,
}

/** On phones these modules open in the app's WeChat mini-program, at the same paths. */
export const moduleMiniProgramPaths: Readonly<Record<string, string | undefined>> = {
  [BusinessType.Trekla]: '/sub/trekla/pages/index/index',
  [BusinessType.TreklaCheckIn]: '/sub/trekla/pages/achievement/index?from=decoration&redirect=true',
  [BusinessType.TreklaFreeWalker]: '/sub/trekla/pages/check-in/free-walker',
}
