import { watch } from 'vue'
import { useUserStore } from '@/core/stores/user'

/** Most are called at the number that they sign in with: a form needn't ask for it. */
export function useOwnNumber(suggest: (mobile: string) => void) {
  const user = useUserStore()
  watch(
    () => user.userInfo?.mobile,
    (mobile) => mobile && suggest(mobile),
    { immediate: true },
  )
}
