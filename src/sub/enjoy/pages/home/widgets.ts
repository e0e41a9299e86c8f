import { defineAsyncComponent } from 'vue'
import type { WidgetMap } from '@/components/decoration-engine/widget'

/** What decorated pages of this area show beside the app's own widgets. */
export const enjoyWidgets: WidgetMap = {
  EnjoyGoodsList: defineAsyncComponent(() => import('./goods-list-widget.vue')),
  FilmShopwindow: defineAsyncComponent(() => import('./film-showcase-widget.vue')),
}
