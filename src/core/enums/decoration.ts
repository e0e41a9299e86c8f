import { makeEnum, type EnumValue } from './make-enum'

/** `name` of the widgets that a layout is made of. */
export const DecorationWidgetType = makeEnum({
  TravelSearch: 'TravelSearch',
  Grid: 'Grid',
  PictureEvent: 'PictureEvent',
  Activity: 'ActivityLive',
  NoticeBar: 'NoticeBar',
  MyItinerary: 'MyItinerary',
  CommodityModule: 'CommodityModule',
  Audio: 'Audio',
  HotelVideo: 'HotelVideo',
  DesignCarousel: 'Swiper',
  GamingGuide: 'Strategy',
  HomestayWaterfall: 'HomestayWaterfall',
  RouteWaterfall: 'RouteWaterfall',
  Rank: 'Rank',
  ProjectLibrary: 'ProjectLibrary',
  Journey: 'Journey',
  HotRecommend: 'HotRecommend',
  SwiperCombine: 'SwiperCombine',
})
export type DecorationWidgetType = EnumValue<typeof DecorationWidgetType>

/** The module that a layout is the home of, by its business type; 0 for the app's own. */
export const HomePageType = makeEnum({ Home: 0, Food: 6, Hotel: 2, Entertainment: 8, Road: 4, Trekla: 27 })
export type HomePageType = EnumValue<typeof HomePageType>

/** The module whose special page a jump opens. */
export const RenovationPageType = makeEnum({ home: 0, Food: 6, Hotel: 2, Enjoy: 8, Route: 4, Trekla: 27 })
export type RenovationPageType = EnumValue<typeof RenovationPageType>

/** `linkType` of the banners on the mine tab. */
export const BannerLinkType = makeEnum({ Business: 1, GoodsDetail: 2, WebView: 3 })
export type BannerLinkType = EnumValue<typeof BannerLinkType>

/** `linkType` of jump links. */
export const JumpLinkType = makeEnum({ wxMiniProgram: 2 })
export type JumpLinkType = EnumValue<typeof JumpLinkType>

/** `couponType` of coupons on decorated pages. */
export const DecorationCouponType = makeEnum({ FullMinus: 1, DirectDrop: 2, Discount: 3 })
export type DecorationCouponType = EnumValue<typeof DecorationCouponType>

/** Small numbers as widgets name them. */
export const Numeral = makeEnum({ Zero: 0, One: 1, Two: 2, Three: 3 })
export type Numeral = EnumValue<typeof Numeral>
