import { isSuccess } from '@/core/apis/answers'
import { clearSearchHistory, querySearchHistory, saveSearchHistory } from '@/core/apis/home-search'
import { isLoggedIn } from '@/core/service/auth/auth'
import { getStorage, removeStorage, setStorage, StorageDomain } from '@/core/storage'
import { newestFirst } from '@/core/utils/newest-first'

/** What was searched: kept on the phone for a guest, by the service from the sign-in on. */
const key = 'historySearchRecord'
const domain = StorageDomain.homeSearch
const limit = 30

const localHistory = () => getStorage<string[]>(key, domain) ?? []

/** The service sees for itself what a user searches. */
export async function recordSearchKeyword(keyword: string): Promise<void> {
  if (isLoggedIn()) await uploadLocalSearchHistory()
  else recordLocalSearchKeyword(keyword)
}

export const recordLocalSearchKeyword = (keyword: string) => setStorage(key, newestFirst(localHistory(), keyword, limit), domain)

let upload: Promise<true> | undefined

/** What was searched before the sign-in; it stays on the phone until the service has it. */
export const uploadLocalSearchHistory = (): Promise<true> => (upload ??= uploadOnce().finally(() => (upload = undefined)))

async function uploadOnce(): Promise<true> {
  const keywords = localHistory()
  if (keywords.length && (await saveSearchHistory({ keywords }).then(isSuccess, () => false))) removeStorage({ domain })
  return true
}

export async function loadSearchKeywordHistory(): Promise<string[]> {
  if (!isLoggedIn()) return localHistory()
  await uploadLocalSearchHistory()
  return (await querySearchHistory(limit)).data ?? []
}

/** Whether it is gone. */
export async function clearSearchKeywordHistory(): Promise<boolean> {
  if (isLoggedIn()) return isSuccess(await clearSearchHistory())
  removeStorage({ domain })
  return true
}
