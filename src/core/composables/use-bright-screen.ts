import { ref, watch } from 'vue'
import { brightenScreen } from '@/platform/device/screen'
import { onHide, onShow } from '@/platform/pages'

/** Keeps the screen bright and awake as long as the page is in front and has something to be scanned. */
export function useBrightScreen(isWanted: () => boolean) {
  const isShown = ref(false)
  onShow(() => (isShown.value = true))
  onHide(() => (isShown.value = false))
  watch(
    () => isShown.value && isWanted(),
    (isBright, _, onCleanup) => {
      if (isBright) onCleanup(brightenScreen())
    },
  )
}
