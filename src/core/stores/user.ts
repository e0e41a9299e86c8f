import { defineStore } from 'pinia'
import type { UserInfo } from '@/core/apis/account-settings'
import type { RealNameInfo } from '@/core/apis/identity'
import { setCodesAside, takeCodesBack } from '@/core/codes-aside'
import { logout, removeAuthInfo } from '@/core/service/auth/auth'
import { changeSession, removeSession, sessionToken } from '@/core/session-token'
import { getStorage, setStorage, StorageKey } from '@/core/storage'
import { setTrackedUserId } from '@/core/tracking/user-id'
import { useTravelApplyOverviewStore } from './travel-apply-overview'

/**
 * Whether somebody is signed in. `unconfirmed` is a session of an earlier run that the account service
 * hasn't answered for yet: the user may go on, and sees what the phone knows of him.
 */
export type SessionState = 'guest' | 'unconfirmed' | 'confirmed'

interface UserState {
  /** The session is known to be valid. Ask `session` whether somebody is signed in. */
  auth: boolean
  userInfo: UserInfo | null
  /** Personalised recommendations are allowed. */
  recommend: boolean
  identityAuthInfo?: RealNameInfo
}

/** What the next run shows before the account service has answered: that there is an identity number, never the number, a name or a birthday. */
const toKeep = ({ identityAuthVO: identity, realName: _name, birthday: _birthday, sex: _sex, ...info }: UserInfo): Omit<UserInfo, 'birthday'> => ({
  ...info,
  identityAuthVO: identity && { type: identity.type, serialNo: identity.serialNo && '*' },
})

function keptInfo(): UserInfo | null {
  const kept = getStorage<UserInfo>(StorageKey.userInfo)
  return kept ? { ...kept, birthday: kept.birthday ?? '' } : null
}

/** The sign-out under way; a second request for the same session joins it, and one without a session. */
let leaving: { token?: string; done: Promise<void> } | undefined

export const useUserStore = defineStore('user', {
  state: (): UserState => ({
    auth: false,
    userInfo: keptInfo(),
    recommend: getStorage<boolean>(StorageKey.recommend) ?? true,
    identityAuthInfo: undefined,
  }),
  getters: {
    session: ({ auth }): SessionState => (auth ? 'confirmed' : sessionToken() ? 'unconfirmed' : 'guest'),
  },
  actions: {
    /** An answer that comes after the user has signed out is dropped. */
    setIdentityAuthInfo(info?: RealNameInfo) {
      if (sessionToken()) this.identityAuthInfo = info
    },
    setAuth(auth: boolean) {
      this.auth = auth
    },
    setUserinfo(info: UserInfo) {
      this.userInfo = { ...info }
      this.auth = true
      setTrackedUserId(info.userId)
      setStorage(StorageKey.userInfo, toKeep(info))
      takeCodesBack(info.userId)
    },
    /** After a service has taken a change; if the user has signed out meanwhile, there is nothing to change. */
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
      const token = sessionToken()
      if (leaving && (!token || leaving.token === token)) return leaving.done
      const leave = async () => {
        if (!keepAuthorisations) await removeAuthInfo(token)
        await logout(token)
        if (leaving?.done === done) leaving = undefined
        if (sessionToken() !== token) return
        this.clearLoginInfo()
      }
      const done = leave()
      leaving = { token, done }
      return done
    },
    forgetUser() {
      this.userInfo = null
      this.auth = false
      this.identityAuthInfo = undefined
      useTravelApplyOverviewStore().clearApplyOverview()
    },
    /** Goes by what another window has left on the phone; true when that is another user, or none. */
    adoptSession(): boolean {
      const info = keptInfo()
      if (info?.userId === this.userInfo?.userId) return false
      changeSession()
      this.forgetUser()
      this.userInfo = info
      return true
    },
    /** For a session that turned out to be invalid: nobody is asked. */
    clearLoginInfo() {
      setCodesAside()
      this.forgetUser()
      setTrackedUserId()
      // What a guest searches and chooses stays.
      if (sessionToken() || keptInfo()) removeSession()
    },
  },
})
