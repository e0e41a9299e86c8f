import { isLoggedIn } from '@/core/service/auth/auth'
import { ask, get, type Id } from './call'

/** A word to search by. */
export interface EnjoySearchWord {
  id: Id
  words: string
  /** As much of it as a chip has room for. */
  showWords: string
}

const roomFor = 8
const shortened = (words: string) => (words.length > roomFor ? `${words.slice(0, roomFor)}…` : words)

/** The service keeps what users have searched; guests have no history. */
export async function queryEnjoySearchHistory(): Promise<EnjoySearchWord[]> {
  if (!isLoggedIn()) return []
  const entries = await get<{ id: Id; hotWords?: string }[]>('/smart-travel-admin/hotwordsstroe/queryList')
  return (entries ?? []).map(({ id, hotWords: words = '' }) => ({ id, words, showWords: shortened(words) }))
}

export const addEnjoySearchHistory = async (hotWords: string): Promise<void> => {
  if (isLoggedIn()) await ask('/smart-travel-admin/hotwordsstroe/add', { hotWords })
}

export const deleteEnjoySearchHistory = (id: Id) => get('/smart-travel-admin/hotwordsstroe/del', { id })
export const clearEnjoySearchHistory = () => get('/smart-travel-admin/hotwordsstroe/delAll')

/** What operators recommend. */
export const queryEnjoyHotWords = (): Promise<EnjoySearchWord[]> =>
  get<{ id: Id; words?: string }[]>('/smart-travel-admin/tbHotWords/queryPageList').then((entries) =>
    (entries ?? []).map(({ id, words = '' }) => ({ id, words, showWords: words })),
  )
