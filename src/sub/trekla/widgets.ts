import { lazyWidget } from '@/components/decoration-engine/lazy-widget'
import type { WidgetMap } from '@/components/decoration-engine/widget'

/** What decorated pages of this area show beside the app's own widgets. */
export const treklaWidgets: WidgetMap = {
  ActivityCard: lazyWidget(() => import('./pages/index/activity-card-widget.vue')),
}
