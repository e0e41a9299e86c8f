import { watch } from 'vue'
import { nativePhone } from '@/platform/device/phone'
import { onShow } from '@/platform/pages'

/** The colour of the phone's own status texts; each page sets its own again when it comes to the front. */
export function useStatusBarTheme(isLight: () => boolean) {
  const apply = () => nativePhone()?.setStatusBarTheme(isLight() ? 'light' : 'dark')
  onShow(apply)
  watch(isLight, apply)
}
