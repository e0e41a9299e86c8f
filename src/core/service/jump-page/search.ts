/*
 * Opens the search results, passing an empty key as undefined.
 */
import { openPage } from '@/platform/pages'

export const openSearchResult = (searchKey?: string) =>
  openPage('/sub/home/pages/search/result', { searchKey: searchKey || undefined })
