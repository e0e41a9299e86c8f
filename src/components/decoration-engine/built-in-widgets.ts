import { defineAsyncComponent, type Component } from 'vue'
import type { WidgetMap } from './widget'
import TextWidget from './widgets/text-widget.vue'

/** A kind's code comes with its first widget; what the home needs for its first screen comes with the engine. */
const later = (load: () => Promise<{ default: Component }>) => defineAsyncComponent({ loader: async () => (await load()).default, delay: 0 })

/** Widget name to the component that draws it. Names that are missing here draw nothing. */
export const builtInWidgets: WidgetMap = {
  Title: TextWidget,
  TextArea: TextWidget,
}
void later
