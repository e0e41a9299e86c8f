import { inject, onScopeDispose, watch } from 'vue'
import { pageKey } from './hooks'
import { appOverlays } from './overlays'

/**
 * For what lies over a page: sheets, dialogs, viewers. Answers the element to draw it in, which
 * covers the page, moves with it and doesn't scroll. The user's back dismisses the topmost
 * overlay before it leaves the page. What stands on no page lies over the app.
 * Where one follows another in the same place, `open` says which it is.
 */
export function useOverlay(open: () => unknown, dismiss: () => void): HTMLElement | undefined {
  const page = inject(pageKey, undefined)
  const overlays = page?.overlays ?? appOverlays
  let leave = () => {}
  watch(
    open,
    (isOpen) => {
      leave()
      leave = isOpen ? overlays.add(dismiss) : () => {}
    },
    { immediate: true },
  )
  onScopeDispose(() => leave())
  return page?.layer
}
