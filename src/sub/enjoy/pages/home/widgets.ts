import { lazyWidget } from '@/components/decoration-engine/lazy-widget'
import type { WidgetMap } from '@/components/decoration-engine/widget'

/** What decorated pages of this area show beside the app's own widgets. */
export const enjoyWidgets: WidgetMap = {
  EnjoyGoodsList: lazyWidget(() => import('./goods-list-widget.vue')),
  FilmShopwindow: lazyWidget(() => import('./film-showcase-widget.vue')),
}
