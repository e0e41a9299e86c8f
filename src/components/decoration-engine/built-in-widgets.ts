import { defineAsyncComponent, type Component } from 'vue'
import type { WidgetMap } from './widget'
import WidgetSkeleton from './widget-skeleton.vue'
import GridWidget from './widgets/grid-widget.vue'
import HotAreaWidget from './widgets/hot-area-widget.vue'
import NavTextWidget from './widgets/nav-text-widget.vue'
import NoticeWidget from './widgets/notice-widget.vue'
import SwiperWidget from './widgets/swiper-widget.vue'
import TextWidget from './widgets/text-widget.vue'

/** A kind's code comes with its first widget; what the home needs for its first screen comes with the engine. */
const later = (load: () => Promise<{ default: Component }>) =>
  defineAsyncComponent({
    loader: async () => (await load()).default,
    loadingComponent: WidgetSkeleton,
    delay: 0,
    onError: (_error, retry, fail, attempts) => (attempts < 3 ? void setTimeout(retry, attempts * 1000) : fail()),
  })

/** Widget name to the component that draws it. Names that are missing here draw nothing. */
export const builtInWidgets: WidgetMap = {
  Title: TextWidget,
  TextArea: TextWidget,
  NavText: NavTextWidget,
  HotArea: HotAreaWidget,
  Grid: GridWidget,
  Swiper: SwiperWidget,
  Notice: NoticeWidget,
  PageTabs: later(() => import('./widgets/page-tabs-widget.vue')),
  SwiperTabs: later(() => import('./widgets/swiper-tabs-widget.vue')),
  AnchorPointTabs: later(() => import('./widgets/anchor-point-tabs-widget.vue')),
  PopView: later(() => import('./widgets/pop-view-widget.vue')),
  PopRaffle: later(() => import('./widgets/pop-raffle-widget.vue')),
  Suspend: later(() => import('./widgets/suspend-widget.vue')),
  RealName: later(() => import('./widgets/real-name-widget.vue')),
  commodity: later(() => import('./widgets/commodity-widget.vue')),
  HotRecommend: later(() => import('./widgets/hot-recommend-widget.vue')),
  Rank: later(() => import('./widgets/rank-widget.vue')),
  ProjectLibrary: later(() => import('./widgets/project-library-widget.vue')),
  ProductShowcase: later(() => import('./widgets/product-showcase-widget.vue')),
  CouponWallet: later(() => import('./widgets/coupon-wallet-widget.vue')),
  PictureEvent: later(() => import('./widgets/picture-event-widget.vue')),
  Strategy: later(() => import('./widgets/strategy-widget.vue')),
  SwiperCombine: later(() => import('./widgets/swiper-combine-widget.vue')),
}
