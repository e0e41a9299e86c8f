import { lazyWidget } from './lazy-widget'
import type { WidgetMap } from './widget'
import GridWidget from './widgets/grid-widget.vue'
import HotAreaWidget from './widgets/hot-area-widget.vue'
import NavTextWidget from './widgets/nav-text-widget.vue'
import NoticeWidget from './widgets/notice-widget.vue'
import SwiperWidget from './widgets/swiper-widget.vue'
import TextWidget from './widgets/text-widget.vue'

/** Widget name to the component that draws it. Names that are missing here draw nothing. */
export const builtInWidgets: WidgetMap = {
  Title: TextWidget,
  TextArea: TextWidget,
  NavText: NavTextWidget,
  HotArea: HotAreaWidget,
  RouteHotArea: HotAreaWidget,
  Grid: GridWidget,
  Swiper: SwiperWidget,
  Notice: NoticeWidget,
  PageTabs: lazyWidget(() => import('./widgets/page-tabs-widget.vue')),
  SwiperTabs: lazyWidget(() => import('./widgets/swiper-tabs-widget.vue')),
  AnchorPointTabs: lazyWidget(() => import('./widgets/anchor-point-tabs-widget.vue')),
  PopView: lazyWidget(() => import('./widgets/pop-view-widget.vue')),
  PopRaffle: lazyWidget(() => import('./widgets/pop-raffle-widget.vue')),
  Suspend: lazyWidget(() => import('./widgets/suspend-widget.vue')),
  RealName: lazyWidget(() => import('./widgets/real-name-widget.vue')),
  commodity: lazyWidget(() => import('./widgets/commodity-widget.vue')),
  HotRecommend: lazyWidget(() => import('./widgets/hot-recommend-widget.vue')),
  Rank: lazyWidget(() => import('./widgets/rank-widget.vue')),
  ProjectLibrary: lazyWidget(() => import('./widgets/project-library-widget.vue')),
  ProductShowcase: lazyWidget(() => import('./widgets/product-showcase-widget.vue')),
  CouponWallet: lazyWidget(() => import('./widgets/coupon-wallet-widget.vue')),
  PictureEvent: lazyWidget(() => import('./widgets/picture-event-widget.vue')),
  Strategy: lazyWidget(() => import('./widgets/strategy-widget.vue')),
  PictureTextSwiper: lazyWidget(() => import('./widgets/picture-text-swiper-widget.vue')),
  HotelVideo: lazyWidget(() => import('./widgets/video-widget.vue')),
  SwiperCombine: lazyWidget(() => import('./widgets/swiper-combine-widget.vue')),
}
