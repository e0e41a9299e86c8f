import { defineStore } from 'pinia'
import type { UserInfo } from '@/core/apis/account-settings'
import { logout, removeAuthInfo } from '@/core/service/auth/auth'
import { getStorage, removeStorage, setStorage, StorageDomain, StorageKey } from '@/core/storage'
import { setTrackedUserId } from '@/core/tracking/user-id'

/** How far the user has proved who he is. */
export interface RealNameInfo {
  realNotVerify: boolean
  realPastDue: boolean
  /** Masked; empty without a valid proof. */
  realShowName: string
  validFrom?: number
  validTo?: number
  serialNo?: string
  mobile?: string
  name: string
  type?: number | string
  authDate?: number | string
}

interface UserState {
  /** The session is known to be valid. */
  auth: boolean
  /** The check at start has finished. */
  checked: boolean
  userInfo: UserInfo | null
  /** Personalised recommendations are allowed. */
  recommend: boolean
  identityAuthInfo?: RealNameInfo
}

/** The sign-out under way; a second request for the same session joins it. */
let leaving: { token: unknown; done: Promise<void> } | undefined

export const useUserStore = defineStore('user', {
  state: (): UserState => ({
    auth: false,
    checked: false,
    userInfo: getStorage<UserInfo>(StorageKey.userInfo) ?? null,
    recommend: getStorage<boolean>(StorageKey.recommend) ?? true,
    identityAuthInfo: undefined,
  }),
  actions: {
    setIdentityAuthInfo(info?: RealNameInfo) {
      this.identityAuthInfo = info
    },
    setChecked(checked: boolean) {
      this.checked = checked
    },
    setAuth(auth: boolean) {
      this.auth = auth
    },
    setUserinfo(info: UserInfo) {
      this.userInfo = { ...info }
      this.auth = true
      setTrackedUserId(info.userId)
      setStorage(StorageKey.userInfo, info)
    },
    /** After a service has taken a change; who has signed out meanwhile has nothing to change. */
    changeUserinfo(change: Partial<UserInfo>) {
      if (this.userInfo) this.setUserinfo({ ...this.userInfo, ...change })
    },
    /** Without a flag the choice is forgotten, which means yes. */
    setRecommend(allowed?: boolean) {
      this.recommend = allowed ?? true
      setStorage(StorageKey.recommend, allowed)
    },
    /** Ends the session here and at the services; one that was begun meanwhile goes on. */
    loggout(keepAuthorisations = false): Promise<void> {
      const token = getStorage(StorageKey.token)
      if (leaving && leaving.token === token) return leaving.done
      const leave = async () => {
        if (!keepAuthorisations) await removeAuthInfo(token)
        await logout(token)
        if (leaving?.done === done) leaving = undefined
        if (getStorage(StorageKey.token) !== token) return
        this.clearLoginInfo()
        setTrackedUserId()
      }
      const done = leave()
      leaving = { token, done }
      return done
    },
    /** For a session that turned out to be invalid: nobody is asked. */
    clearLoginInfo() {
      this.userInfo = null
      this.auth = false
      this.identityAuthInfo = undefined
      removeStorage({ domain: StorageDomain.user })
    },
  },
})
