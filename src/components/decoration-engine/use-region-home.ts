import { watch } from 'vue'
import { afterPaint } from '@/platform/paint'
import { queryHome } from '@/core/apis/home'
import { useUser } from '@/core/service/auth/session'
import { useHomeStore } from '@/core/stores/home'

/** Keeps the home store filled for the chosen region; its widgets and hot words read it there. */
export function useRegionHome() {
  const { regionCode } = useUser()
  const home = useHomeStore()
  const load = async (code = regionCode.value) => {
    const data = await queryHome(code).catch(() => undefined)
    if (code === regionCode.value) home.setHomeData(data)
  }
  watch(regionCode, load)
  void afterPaint().then(() => load())
}
