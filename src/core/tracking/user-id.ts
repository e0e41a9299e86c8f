import { store } from '@/platform/storage'

const key = 'v_userId'

/** The id of the signed-in user, for the records of tracking; empty for nobody. */
export const trackedUserId = () => store.get(key) ?? ''

export const setTrackedUserId = (id?: string | number | null) => void store.set(key, String(id ?? ''))
