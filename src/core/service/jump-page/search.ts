import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { pagePaths, subPackagePaths } from '@/core/config/page-paths'

/** The voice page goes back `delta` pages when it has its text. */
export const openVoiceSearch = (delta = 1) => quietly(navigateTo(pageUrl(pagePaths.voice, { delta: delta || undefined })))

export const openSearchResult = (searchKey?: string) =>
  quietly(navigateTo(pageUrl(`${subPackagePaths.search}/result`, { searchKey: searchKey || undefined })))
