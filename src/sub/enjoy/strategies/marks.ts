import type { Ref } from 'vue'
import type { EnjoyStrategy } from '@/core/apis/enjoy/strategies'
import { useReturnedMarks } from '@/core/composables/use-returned-marks'
import { requireSignIn } from '@/core/service/auth/require-sign-in'
import { toggleGuideCollect, toggleGuideLike } from '@/core/service/guides'
import { formatLikeCount, numberToTenThousand } from '@/core/utils/format'

export type StrategyMark = 'like' | 'collect'

const toggles = { like: toggleGuideLike, collect: toggleGuideCollect }

/** A card with its number of likes, once that was counted here. */
export type StrategyCard = EnjoyStrategy & { likes?: number }

const countable = 10_000
const likesOf = ({ likes, thumbsUpNumStr = '0' }: StrategyCard) => likes ?? (thumbsUpNumStr.includes('万') ? Infinity : Number(thumbsUpNumStr))

/** The card after its mark was turned over. Where the service counts in ten thousands, one more doesn't show. */
export function turned(card: StrategyCard, mark: StrategyMark): StrategyCard {
  if (mark === 'collect') return { ...card, selfCollect: !card.selfCollect }
  const selfLike = !card.selfLike
  if (likesOf(card) > countable) return { ...card, selfLike }
  const likes = likesOf(card) + (selfLike ? 1 : -1)
  return { ...card, selfLike, likes, thumbsUpNumStr: numberToTenThousand(likes) }
}

/** Turns marks over at the service, then in the list, which also shows what was marked on a guide's own page. */
export function useStrategyMarks(cards: Ref<StrategyCard[]>) {
  useReturnedMarks((isMarked, { thumbsUpVolume, ...marks }) => {
    const thumbsUpNumStr = formatLikeCount(thumbsUpVolume)
    cards.value = cards.value.map((card) => (isMarked(card) ? { ...card, ...marks, thumbsUpNumStr, likes: undefined } : card))
  })

  return async function turnMark(guide: StrategyCard, mark: StrategyMark): Promise<void> {
    if (!requireSignIn() || !(await toggles[mark](guide))) return
    cards.value = cards.value.map((card) => (card.id === guide.id ? turned(card, mark) : card))
  }
}
