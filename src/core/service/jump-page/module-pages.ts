import { getOpenAuthTicket } from '@/core/apis/account-settings'
import { apiPrefixes } from '@/core/config'
import { setting } from '@/core/config/settings'
import { subPackagePaths } from '@/core/config/page-paths'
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
  linkType?: number
  /** A record, or its JSON text. */
  jumpContent?: unknown
}

type ModulePage = string | ((jump?: ModuleJump) => string | Promise<string>)

const { activityCalendar, destination, enjoy, hotel, living, message, mine } = subPackagePaths
const { realName, road, show, smartRoute, strategy, ticket, travel, trekla } = subPackagePaths

const site = (h5URL: string) => () => h5LinkPageUrl({ h5URL })

const shows = (businessType: number) => () => enjoyGoodsListUrl(businessType)

/** The partner recognises the user by a ticket; a guest is sent to sign in first. */
async function aiHelper(): Promise<string> {
  const ticket = isLoggedIn() ? await getOpenAuthTicket() : undefined
  const partner = { appKey: setting('AI_HELPER_KEY'), channelCode: setting('AI_HELPER_CHANNEL') }
  return h5LinkPageUrl({ h5URL: mergeUrlParams(apiPrefixes.pmrv, { userId: ticket, ticket, ...partner }) })
}

const customerService = (jump?: ModuleJump) =>
  h5LinkPageUrl({
    h5URL: mergeUrlParams(apiPrefixes.varneloH5webDomainAiAssistantCoustmerServiceEntry, { ...readRecord(jump?.jumpContent) }),
  })

/** Line of business → the page where its module starts. A line without a row opens nothing. */
export const modulePages: Readonly<Record<string, ModulePage | undefined>> = {
  [BusinessType.Scenic]: `${ticket}/index/index`,
  [BusinessType.Hotel]: `${hotel}/index/index`,
  [BusinessType.Homestay]: `${hotel}/index/index`,
  [BusinessType.HotelAndHomestay]: `${hotel}/index/index`,
  [BusinessType.Route]: `${road}/home/index`,
  [BusinessType.Travel]: `${travel}/home/index`,
  [BusinessType.Foods]: () => foodHomeUrl(),
  [BusinessType.Buy]: site(apiPrefixes.shoppingDomain),
  [BusinessType.Bazmoqu]: site(apiPrefixes.bazmoqu.domain),
  [BusinessType.Entertainment]: `${enjoy}/home/decorate`,
  [BusinessType.Movie]: shows(BusinessType.Movie),
  [BusinessType.Concert]: shows(BusinessType.Concert),
  [BusinessType.MusicFestival]: shows(BusinessType.MusicFestival),
  [BusinessType.Livehouse]: shows(BusinessType.Livehouse),
  [BusinessType.StagePerformance]: shows(BusinessType.StagePerformance),
  [BusinessType.SpeechPerformance]: shows(BusinessType.SpeechPerformance),
  [BusinessType.Exhibition]: shows(BusinessType.Exhibition),
  [BusinessType.LeisureActivities]: shows(BusinessType.LeisureActivities),
  [BusinessType.Strategy]: `${strategy}/index`,
  [BusinessType.Recommend]: `${show}/home/index`,
  [BusinessType.ExcitingVideo]: `${living}/home/index`,
  [BusinessType.Live]: `${living}/home/index`,
  [BusinessType.HomeActivity]: `${activityCalendar}/home/index`,
  [BusinessType.News]: `${message}/news-message/index`,
  [BusinessType.ScenicDestination]: `${destination}/home/index`,
  [BusinessType.Convenientervice]: `${mine}/public-services/index?type=0`,
  [BusinessType.TourGuideService]: `${mine}/public-services-monitoring/index?type=0`,
  [BusinessType.SmartRoute]: `${smartRoute}/home/index`,
  [BusinessType.AiAssistant]: site(apiPrefixes.varneloH5WebDomainAiAssistantEntry),
  [BusinessType.UniqueCredentialVerification]: `${mine}/special-certificate/home/index`,
  [BusinessType.UniqueCredentialQuestion]: `${mine}/special-certificate/question/index`,
  [BusinessType.AiCustomerService]: customerService,
  [BusinessType.RealName]: `${realName}/choose-type/index`,
  [BusinessType.TravelCertificate]: travelCertificateEntry,
  [BusinessType.AiHelper]: aiHelper,
}

/** These modules open in the app's WeChat mini-program, at the same paths. */
export const moduleMiniProgramPaths: Readonly<Record<string, string | undefined>> = {
  [BusinessType.Trekla]: `${trekla}/index/index`,
  [BusinessType.TreklaCheckIn]: `${trekla}/achievement/index?from=decoration&redirect=true`,
  [BusinessType.TreklaFreeWalker]: `${trekla}/check-in/free-walker`,
}
