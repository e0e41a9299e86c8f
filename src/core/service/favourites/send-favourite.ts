import { showToast } from '@/platform/feedback'
import { tellMissingAnswer } from '../missing-answer'

const underWay = new Set<string>()

/** Sends one change of a thing at a time and says how it went; false where the mark stays. */
export async function sendFavourite(
  id: string,
  isKept: boolean,
  send: () => Promise<unknown>,
  said = { kept: '已收藏', dropped: '取消收藏' },
): Promise<boolean> {
  if (underWay.has(id)) return false
  underWay.add(id)
  try {
    await send()
    showToast({ title: isKept ? said.dropped : said.kept, duration: 3000 })
    return true
  } catch (error) {
    tellMissingAnswer(error)
    return false
  } finally {
    underWay.delete(id)
  }
}
