import { ref, watch } from 'vue'
import { closePage, onHide, onShow } from '@/platform/pages'
import { goSignIn } from '@/core/service/auth/session'
import { useSignRefs } from '@/core/stores/sign'
import { useUserStore } from '@/core/stores/user'

/**
 * For pages that are nothing without a session. `enter` runs each time the page comes to the front
 * while a user is signed in, once the start-up check has confirmed it. A guest is led to sign in; if he comes
 * back from there without a session, he has declined, and the page closes.
 */
export function useSessionGate(enter: () => unknown): void {
  const user = useUserStore()
  const { atSignIn } = useSignRefs()
  const shown = ref(false)
  let wasAsked = false

  onShow(() => (shown.value = true))
  onHide(() => {
    shown.value = false
    wasAsked = atSignIn.value
  })

  watch([shown, () => user.session], () => {
    if (!shown.value || user.session === 'unconfirmed') return
    if (user.session === 'confirmed') {
      wasAsked = false
      enter()
    } else if (wasAsked) closePage()
    else goSignIn()
  })
}
