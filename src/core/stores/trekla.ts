/*
 * Holds one profile, set from outside and dropped as soon as the sign-in state changes.
 */
import { defineStore } from 'pinia'
import { shallowRef, watch } from 'vue'
import type { TreklaUserInfo } from '@/core/apis/trekla/user'
import { isLoggedIn } from '@/core/service/auth/auth'
import { refsOf } from './refs'

/** The hiking profile of the signed-in user; it goes with the session. */
export const useTreklaStore = defineStore('trekla', () => {
  const treklaUserInfo = shallowRef<TreklaUserInfo>()
  // Fires on sign-in as well as sign-out, so a profile has to be stored after the change.
  watch(isLoggedIn, () => (treklaUserInfo.value = undefined), { flush: 'sync' })
  return {
    treklaUserInfo,
    updateTreklaUserInfo(info: TreklaUserInfo) {
      treklaUserInfo.value = info
    },
  }
})

export const useTreklaRefs = refsOf(useTreklaStore)
