import { defineAsyncComponent, type Component } from 'vue'
import WidgetSkeleton from './widget-skeleton.vue'

/** A kind's code comes with its first widget; what the home needs for its first screen comes with the engine. */
export const lazyWidget = (load: () => Promise<{ default: Component }>) =>
  defineAsyncComponent({
    loader: async () => (await load()).default,
    loadingComponent: WidgetSkeleton,
    delay: 0,
    onError: (_error, retry, fail, attempts) => (attempts < 3 ? void setTimeout(retry, attempts * 1000) : fail()),
  })
