import { ok } from '../lib/answers'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { perWorld } from '../lib/world'
import { favourites } from '../scenic/spots'
import type { Goods } from './goods'
import type { Story } from './stories'

/** Hearts and thumbs below stories; each call turns one over. */
export const storyMarks = service()

const marks = perWorld(() => new Set<string>())

const markOf = (kind: 'collect' | 'like', userId: string, id: unknown) => `${kind} ${userId} ${String(id)}`

function turn(call: Call, kind: 'collect' | 'like', id: unknown) {
  const mark = markOf(kind, call.var.person.userId, id)
  if (!marks(call.var.world).delete(mark)) marks(call.var.world).add(mark)
  return ok(call)
}

const idInForm = async (call: Call) => (await bodyOf<{ strategyId: string }>(call)).strategyId

storyMarks.post('/strategy/saveCollect', signedIn, async (call) => turn(call, 'collect', await idInForm(call)))
storyMarks.post('/strategy/strategyLike', signedIn, async (call) => turn(call, 'like', await idInForm(call)))
storyMarks.post('/talentRecommend/saveCollect', signedIn, (call) => turn(call, 'collect', call.req.query('talentRecommendId')))
storyMarks.post('/talentRecommend/talentRecommendLike', signedIn, (call) => turn(call, 'like', call.req.query('talentRecommendId')))

/** Stories as this user has marked them. */
export function markedStories(call: Call, stories: Story[]): Story[] {
  const userId = visitor(call)?.userId
  if (!userId) return stories
  const has = (kind: 'collect' | 'like', { id }: Story) => marks(call.var.world).has(markOf(kind, userId, id))
  return stories.map((story) => ({
    ...story,
    likeStr: has('like', story) && !story.likeStr.includes('万') ? String(Number(story.likeStr) + 1) : story.likeStr,
    userBehavior: { isCollect: has('collect', story), isLike: has('like', story) },
  }))
}

/** Spots are the goods whose favourites are kept here. */
export function markedGoods(call: Call, goods: Goods[]): Goods[] {
  const kept = favourites(call.var.world).get(visitor(call)?.userId ?? '')
  return kept ? goods.map((item) => (kept.has(item.spuId) ? { ...item, collected: 1 } : item)) : goods
}
