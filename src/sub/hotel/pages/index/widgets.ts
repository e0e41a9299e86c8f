import { lazyWidget } from '@/components/decoration-engine/lazy-widget'
import type { WidgetMap } from '@/components/decoration-engine/widget'
import GridWidget from '@/components/decoration-engine/widgets/grid-widget.vue'
import SearchAreaWidget from './search-area-widget.vue'

/** What decorated pages of this area show beside the app's own widgets. */
export const hotelWidgets: WidgetMap = {
  SearchArea: SearchAreaWidget,
  HotelGrid: GridWidget,
  CityBusinessCircle: lazyWidget(() => import('./city-business-circle-widget.vue')),
  HotStay: lazyWidget(() => import('./hot-stay-widget.vue')),
  HotelWaterfall: lazyWidget(() => import('./hotel-waterfall-widget.vue')),
  HomestayWaterfall: lazyWidget(() => import('@/components/decoration-engine/widgets/waterfall-widget.vue')),
}
