import { lazyWidget } from '@/components/decoration-engine/lazy-widget'
import type { WidgetMap } from '@/components/decoration-engine/widget'

/** What decorated pages of this area show beside the app's own widgets. */
export const routeWidgets: WidgetMap = {
  RouteWaterfall: lazyWidget(() => import('@/components/decoration-engine/widgets/waterfall-widget.vue')),
  PrivateCustom: lazyWidget(() => import('./custom-tour-widget.vue')),
}
