import { lazyWidget } from '@/components/decoration-engine/lazy-widget'
import type { WidgetMap } from '@/components/decoration-engine/widget'

/** What decorated pages of this area show beside the app's own widgets. */
export const foodWidgets: WidgetMap = {
  ArticleSwiper: lazyWidget(() => import('./article-swiper-widget.vue')),
  FoodCircleSwiper: lazyWidget(() => import('./food-circle-widget.vue')),
  FoodRank: lazyWidget(() => import('./food-rank-widget.vue')),
  FoodShopList: lazyWidget(() => import('./food-shop-list-widget.vue')),
}
