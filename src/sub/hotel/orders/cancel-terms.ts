import { provinceTime } from '@/core/utils/date'

/** Until when a room can be canceled. The service's words are those of the day it was booked. */
export function cancelTerms(words: string): { text: string; isOpen: boolean } {
  const [until] = /\d{4}-\d\d-\d\d \d\d:\d\d/.exec(words) ?? []
  const isPast = until !== undefined && provinceTime(until) < Date.now()
  return { text: isPast ? `${words}（已过）` : words, isOpen: !isPast && !words.includes('不可取消') }
}
