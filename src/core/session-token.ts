import { shallowRef, triggerRef } from 'vue'
import { forgetSession, getStorage, setStorageFields, StorageDomain, StorageKey } from '@/core/storage'

/** The token of the signed-in user: the phone keeps it, and what is computed from it follows its changes. */
const changed = shallowRef()

export function sessionToken(): string | undefined {
  void changed.value
  return getStorage<string>(StorageKey.token)
}

/** Counts from 1, the session of an earlier run. */
let begun = 1

/** The session that runs now, by its number; nothing for a guest. */
export const currentSession = (): number | undefined => (sessionToken() ? begun : undefined)

/** Somebody has signed in, maybe while a session still ran. */
export function beginSession(token: string, refreshToken?: string): void {
  begun++
  keepTokens(token, refreshToken)
}

export function keepTokens(token: string, refreshToken?: string): void {
  setStorageFields({ [StorageKey.token]: token, [StorageKey.refreshToken]: refreshToken }, StorageDomain.user)
  triggerRef(changed)
}

/** Another window has signed somebody in or out. */
export function changeSession(): void {
  begun++
  triggerRef(changed)
}

/** With all that its user has left on the phone. */
export function removeSession(): void {
  forgetSession()
  triggerRef(changed)
}
