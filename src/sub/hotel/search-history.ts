/*
 * Keeps the searched words and the last keyword under two keys in the hotel domain of the storage.
 * The history is stored as JSON and the keyword percent-encoded, so each must be read by the
 * function here that undoes its encoding.
 */
import { getStorage, removeStorage, setStorage, setStorageFields, StorageDomain } from '@/core/storage'
import { newestFirst } from '@/core/utils/newest-first'
import { safeDecode } from '@/platform/pages'

/** The words that hotels were searched by, and the last of them for the search area of the home. */
const historyKey = 'hotel-search'
const keywordKey = 'hotel-keyword'

export function readSearchHistory(): string[] {
  try {
    const words: unknown = JSON.parse(getStorage<string>(historyKey, StorageDomain.hotel) ?? '[]')
    // Another JSON value than an array counts as no history.
    return Array.isArray(words) ? words.map(String) : []
  } catch {
    // Broken text gives an empty history too, so `rememberSearch` can write over it.
    return []
  }
}

export const rememberSearch = (words: string) =>
  setStorage(historyKey, JSON.stringify(newestFirst(readSearchHistory(), words, 10)), StorageDomain.hotel)

/**
 * Covers the keyword as well; `forgetKeyword` leaves the history alone.
 */
export const clearSearchHistory = () => setStorageFields({ [historyKey]: undefined, [keywordKey]: undefined }, StorageDomain.hotel)

export const readKeyword = () => safeDecode(getStorage<string>(keywordKey, StorageDomain.hotel) ?? '')
export const keepKeyword = (words: string) => setStorage(keywordKey, encodeURIComponent(words), StorageDomain.hotel)
export const forgetKeyword = () => removeStorage({ key: keywordKey, domain: StorageDomain.hotel })
