/*
 * Keeps the thumbs users give and puts them, with their favourites, on stories and goods before
 * these are listed. The like routes turn a thumb over in a set held per world; the marking
 * functions read that same set and return new arrays, leaving the sample data as it was.
 */
import { isKept } from '../favourites/kept'
import { ok } from '../lib/answers'
import { formOf, needs, needsInQuery, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { perWorld } from '../lib/world'
import type { Goods } from './goods'
import { businessTypeOf, type Story } from './stories'

/** Thumbs below stories and comments; each call turns one over. */
export const storyMarks = service()

const thumbs = perWorld(() => new Set<string>())

/**
 * String makes a numeric id from a form and the same id from a query one key.
 */
const thumbOf = (userId: string, id: unknown) => `${userId} ${String(id)}`

function turn(call: Call, id: unknown) {
  const thumb = thumbOf(call.var.person.userId, id)
  // delete tells whether the thumb was there: a first call finds none and adds it, a second
  // removes it.
  if (!thumbs(call.var.world).delete(thumb)) thumbs(call.var.world).add(thumb)
  return ok(call)
}

// signedIn has to run before turn, which reads call.var.person.
storyMarks.post('/strategy/strategyLike', signedIn, needs('strategyId'), async (call) => turn(call, (await formOf<'strategyId'>(call)).strategyId))
storyMarks.post('/talentRecommend/talentRecommendLike', signedIn, needsInQuery('talentRecommendId'), needs('talentRecommendId'), (call) => turn(call, call.req.query('talentRecommendId')))

storyMarks.post('/strategyCommant/strategyCommantLike', signedIn, needsInQuery('commantId'), (call) => turn(call, call.req.query('commantId')))

/** Tells what this user has liked, by its id. */
export function thumbsOf(call: Call): (id: string) => boolean {
  const userId = visitor(call)?.userId
  // Without a visitor nothing counts as liked.
  return (id) => userId !== undefined && thumbs(call.var.world).has(thumbOf(userId, id))
}

/** Stories as this user has marked them. */
export function markedStories(call: Call, stories: Story[]): Story[] {
  const isLiked = thumbsOf(call)
  return stories.map((story) => {
    const isLike = isLiked(story.id)
    // The user's own thumb is added to a plain count, so "128" becomes "129"; a count with 万 is no
    // number for Number and stays as it is.
    return {
      ...story,
      likeStr: isLike && !story.likeStr.includes('万') ? String(Number(story.likeStr) + 1) : story.likeStr,
      userBehavior: { isCollect: isKept(call, businessTypeOf(story), story.id), isLike },
    }
  })
}

export const markedGoods = (call: Call, goods: Goods[]): Goods[] =>
  goods.map((item) => (isKept(call, item.bizType, item.spuId) ? { ...item, collected: 1 } : item))
