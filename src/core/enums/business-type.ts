/*
 * Holds the codes for lines of business and, keyed by those codes, the texts and icon paths shown
 * for them. The tables are partial and do not cover the same codes: Live (18) has a label but no
 * icon, so a lookup may find nothing and the reader needs a fallback. The coupon texts and the
 * show categories of entertainment are built on these codes, so a changed number or label reaches
 * them too.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** The line of business that a product, order, favourite, link or module belongs to. */
export const BusinessType = makeEnum({
  Scenic: 1,
  Hotel: 2,
  Homestay: 3,
  HotelAndHomestay: '2,3',
  Route: 4,
  Travel: 5,
  Foods: 6,
  Buy: 7,
  Entertainment: 8,
  Strategy: 9,
  Recommend: 10,
  Activity: 11,
  Sonvale: 12,
  ExcitingVideo: 13,
  Spot: 14,
  SameCityScenic: 15,
  News: 16,
  ScenicDestination: 17,
  Live: 18,
  HomeActivity: 19,
  Convenientervice: 20,
  TourGuideService: 21,
  SmartRoute: 22,
  AiAssistant: 23,
  /** The sibling shopping site. */
  Bazmoqu: 101,
  ConsumerCoupon: 901,
  Living: 907,
  RealName: 908,
  // Kinds of shows: each opens the entertainment goods of its category.
  Movie: 81,
  Concert: 82,
  MusicFestival: 83,
  Livehouse: 84,
  StagePerformance: 85,
  SpeechPerformance: 86,
  Exhibition: 87,
  LeisureActivities: 88,
  // Modules that only jumps know.
  UniqueCredentialVerification: 24,
  TravelCertificate: 909,
  UniqueCredentialQuestion: 25,
  AiCustomerService: 26,
  Trekla: 27,
  TreklaCheckIn: 271,
  TreklaFreeWalker: 272,
  AiHelper: 1023,
})
/**
 * Not every value is a number: HotelAndHomestay is the text '2,3', the codes of Hotel and Homestay
 * joined by a comma. Code that takes a BusinessType must not calculate with it, since
 * `Number('2,3')` gives NaN.
 */
export type BusinessType = EnumValue<typeof BusinessType>

/**
 * A label can't be turned back into a code, because some are shared: Live (18) and Living (907)
 * both read '直播', Buy (7) and Bazmoqu (101) both read '购物'. Of the kinds of shows only Movie has a
 * text.
 */
export const businessTypeLabels = byCode({
  [BusinessType.Scenic]: '景区门票',
  [BusinessType.Hotel]: '酒店',
  [BusinessType.Homestay]: '民宿',
  [BusinessType.HotelAndHomestay]: '酒店/民宿',
  [BusinessType.Route]: '路线',
  [BusinessType.Travel]: '出行',
  [BusinessType.Foods]: '团购',
  [BusinessType.Buy]: '购物',
  [BusinessType.Entertainment]: '文娱',
  [BusinessType.Strategy]: '攻略',
  [BusinessType.Recommend]: '种草',
  [BusinessType.Activity]: '活动',
  [BusinessType.Sonvale]: 'Sonvale',
  [BusinessType.ExcitingVideo]: '精彩视频',
  [BusinessType.Spot]: '吐槽建议',
  [BusinessType.SameCityScenic]: '同城景区',
  [BusinessType.News]: '新闻',
  [BusinessType.ScenicDestination]: '景区目的地',
  [BusinessType.Live]: '直播',
  [BusinessType.HomeActivity]: 'HomeActivity',
  [BusinessType.Convenientervice]: '按钮',
  [BusinessType.TourGuideService]: '导游服务',
  [BusinessType.SmartRoute]: '智能行程',
  [BusinessType.AiAssistant]: 'AI旅游小助手',
  [BusinessType.Bazmoqu]: '购物',
  [BusinessType.ConsumerCoupon]: '消费券',
  [BusinessType.Living]: '直播',
  [BusinessType.RealName]: '实名认证',
  [BusinessType.Movie]: '电影票',
})

/** For the narrow tabs of the search. */
export const scenicShortLabels = byCode({ [BusinessType.Scenic]: '景区' })

/**
 * Wider names than in `businessTypeLabels`, for two codes only. `couponBusinessLabels` takes
 * Scenic and Route from here and its other names from the general table, so a coupon for code 1
 * reads '景区/门票', not '景区门票'.
 */
export const businessTypeGroupLabels = byCode({
  [BusinessType.Scenic]: '景区/门票',
  [BusinessType.Route]: '路线/定制',
})

/** Paths below the object-storage prefix `obs`. */
export const businessTypeIcons = byCode({
  [BusinessType.Scenic]: '/business/icon_ticket.png',
  [BusinessType.Hotel]: '/business/icon_hotel.png',
  [BusinessType.Homestay]: '/business/icon_hotel.png',
  [BusinessType.Route]: '/business/icon_route.png',
  [BusinessType.Travel]: '/business/icon_route.png',
  [BusinessType.Foods]: '/business/icon_food.png',
  [BusinessType.Buy]: '/business/icon_shopping.png',
  [BusinessType.Entertainment]: '/business/icon_play.png',
  [BusinessType.Strategy]: '/business/icon_strategy.png',
  [BusinessType.Recommend]: '/business/icon_show.png',
  [BusinessType.Activity]: '/business/icon_activity.png',
  [BusinessType.Sonvale]: '/business/icon_audio.png',
  [BusinessType.ExcitingVideo]: '/business/icon_video.png',
})

/** The sub-kind of an order or product inside its business type. */
export const SubBusinessType = makeEnum({
  /** A free appointment. */
  ScenicAppoint: 11,
  ScenicTicket: 12,
  /** A hot-sale package. */
  HomestayHot: 31,
  /** A supplier's hotel. */
  HomestayHotel: 32,
  HomestayPmsHotel: 33,
  EntertainmentPerform: 81,
  EntertainmentVenue: 82,
})
/**
 * The first digit is the code of the business type: 1 for Scenic, 3 for Homestay, 8 for
 * Entertainment. The numbers overlap with BusinessType itself, where 11 is Activity and 81 is
 * Movie, so the two must not be compared or mixed in one field.
 */
export type SubBusinessType = EnumValue<typeof SubBusinessType>
