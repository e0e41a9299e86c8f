import { defineComponent, h, onErrorCaptured, provide, render, type AppContext, type Component } from 'vue'
import { pageKey } from './hooks'
import type { Page } from './page'

/** Vue's names for what draws, in development and in a deployment. */
const drawing = /^(setup function|render function|component update)$|#runtime-(0|1|15)$/

interface ScreenEvents {
  mounted: () => void
  /** It can't be seen, or no longer. */
  failed: () => void
}

/**
 * Draws a page's component as a tree of its own. Within one tree, an error half-way through a
 * drawing leaves everything beside it undrawable; here it ends at the page. The answer clears up.
 */
export function drawScreen(page: Page, component: Component, place: HTMLElement, context: AppContext, { mounted, failed }: ScreenEvents) {
  function fail(error: unknown) {
    console.error(error)
    failed()
  }

  const Root = defineComponent(() => {
    provide(pageKey, page)
    onErrorCaptured((error, _, source) => {
      if (drawing.test(source)) fail(error)
      else console.error(error)
      return false
    })
    return () => h(component, { onVnodeBeforeMount: () => page.load(), onVnodeMounted: mounted })
  })

  const root = h(Root)
  root.appContext = context
  try {
    render(root, place)
  } catch (error) {
    fail(error)
  }

  return () => {
    // A page that slides out keeps its picture; the whole place goes with it.
    place.removeChild = (node) => node
    render(null, place)
  }
}
