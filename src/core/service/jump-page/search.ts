import { openPage } from '@/platform/pages'

/** The voice page goes back `delta` pages when it has its text. */
export const openVoiceSearch = (delta = 1) => openPage('/pages/voice/index', { delta: delta || undefined })

export const openSearchResult = (searchKey?: string) =>
  openPage('/sub/home/pages/search/result', { searchKey: searchKey || undefined })
