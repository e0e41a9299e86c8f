/*
 * Reads, extends and clears the stored list of search words. Saving builds on what reading gives,
 * so the limit holds both ways.
 */
import { FoodStorageKey } from '@/core/enums/food'
import { getStorage, setStorage, StorageDomain } from '@/core/storage'
import { newestFirst } from '@/core/utils/newest-first'

/** What food was searched by, kept on the phone: the newest first. */
const limit = 10

export const readKeywordHistory = () => (getStorage<string[]>(FoodStorageKey.keyWordHistory, StorageDomain.food) ?? []).slice(0, limit)

/**
 * Returns what it has stored, so callers can show the new list without reading it again.
 */
function keep(history: string[]): string[] {
  setStorage(FoodStorageKey.keyWordHistory, history, StorageDomain.food)
  return history
}

export const saveKeywordHistory = (words: string) => keep(newestFirst(readKeywordHistory(), words, limit))
export const clearKeywordHistory = () => keep([])
