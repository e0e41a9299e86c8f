import { store } from '@/platform/storage'
import { StorageKey } from '@/core/storage'
import { base64UrlDecode, base64UrlEncode } from '@/core/utils/base64-url'

/** The name that last signed in with a password; a sign-out doesn't forget it. */
export const storeUserName = (name: string) => store.set(StorageKey.userName, base64UrlEncode(name))
export const getStoredUserName = () => base64UrlDecode(store.get(StorageKey.userName) ?? '')
export const removeStoredUserName = () => store.remove(StorageKey.userName)
