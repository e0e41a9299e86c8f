/*
 * Serves the lists, details, comments and title search of the guides. Guides are fixed data; what
 * changes is kept per world, the comments in their own module and the searched words here. Lists
 * and details both go through cardsOf, which adds the caller's marks, and answers with stored
 * pictures pass through withAddresses on their way out. Writing or removing a comment and
 * forgetting searched words need a signed-in user, while reading is open to everyone.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { ContentType } from '../../src/core/enums/content'
import { markedStories, storyMarks, thumbsOf } from '../decoration/marks'
import { contentTypeOf } from '../decoration/stories'
import { others } from '../favourites/others.data'
import { areaTree, countiesOf } from '../lib/areas'
import { ok, pageOf } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { addComment, commentsOn, removeComment } from './comments'
import { guides, type StoryGuide } from './guides.data'

/** Travel guides, what users say below them, and the search through their titles. */
export const strategy = service()

strategy.route('/', storyMarks)

/**
 * The keys come back as tagIdList and are compared with the topics of the guides, so the two must
 * agree.
 */
const topics = { winter: '冬天去哪', family: '带娃', food: '吃什么', 'old-towns': '古镇村寨', drive: '自驾' }

strategy.get('/strategy/tagAll', (call) => ok(call, Object.entries(topics).map(([id, tagName]) => ({ id, tagName }))))

/**
 * Turns 1.2万 into 12000, as parseFloat stops at the sign; plain digits such as 211 are just
 * converted.
 */
const countOf = (likes: string) => (likes.endsWith('万') ? parseFloat(likes) * 10_000 : Number(likes))

/** Guides as lists show them to the caller. */
function cardsOf(call: Call, chosen: StoryGuide[]) {
  // The like and collect flags must be read from what markedStories returns, not from chosen,
  // whose guides are shared by all callers.
  return markedStories(call, chosen).map((story) => ({
    id: story.id,
    type: contentTypeOf(story),
    strategyTitle: story.name,
    coverUrl: story.imageUrl,
    address: story.address,
    headimgurl: story.userInfo.avatar,
    nickname: story.userInfo.nickName,
    thumbsUpVolume: countOf(story.likeStr),
    selfLike: story.userBehavior.isLike,
    selfCollect: story.userBehavior.isCollect,
  }))
}

const prefectures = areaTree[0]?.child ?? []
const isPrefecture = (code?: string) => prefectures.some((one) => one.code === code)

strategy.get('/strategy/index', needs('cityCode', 'tagIdList'), (call) => {
  const { cityCode, tagIdList, pageCurrent, pageSize } = call.req.query()
  // A cityCode that is no prefecture, such as the province's own, lifts the city filter, and an
  // empty tag lifts the topic filter. Recommendations are listed along with the guides.
  const found = guides.filter(({ regionCode, topics }) => (!isPrefecture(cityCode) || regionCode === cityCode) && (!tagIdList || topics.includes(tagIdList)))
  const { records, total } = pageOf(found, pageCurrent, pageSize)
  return ok(call, withAddresses(call, { records: cardsOf(call, records), total }))
})

strategy.get('/strategy/detail', needs('id'), (call) => {
  // Recommendations have no content, so their ids are treated as unknown and get an answer without
  // data.
  const guide = guides.find(({ id, type }) => id === call.req.query('id') && type === 'strategy')
  if (!guide) return ok(call)
  const [card] = cardsOf(call, [guide])
  const [, place = ''] = guide.address.split('·')
  // Month and collectVolume are computed from the id to stay the same on each call: 9103 gives
  // month 8 and 59 collectors, or 60 once the caller collects it. A guide without a position is
  // sent as 0, 0.
  return ok(
    call,
    withAddresses(call, {
      ...card,
      content: guide.content,
      provinceName: areaTree[0]?.name,
      cityName: prefectures.find(({ code }) => code === guide.regionCode)?.name,
      countyName: countiesOf(guide.regionCode).find(({ name }) => name.startsWith(place))?.name,
      latitude: guide.position?.[0] ?? 0,
      longitude: guide.position?.[1] ?? 0,
      createTime: `2026-${String((Number(guide.id) % 12) + 1).padStart(2, '0')}-08 09:30:00`,
      userId: guide.authorId,
      collectVolume: ((Number(guide.id) * 53) % 400) + (card?.selfCollect ? 1 : 0),
      commentVolume: commentsOn(call.var.world, guide.id).length,
    }),
  )
})

strategy.get('/strategyCommant/getCommentList', needs('strategyId'), (call) => {
  const { strategyId = '', pageCurrent, pageSize } = call.req.query()
  // Comments that still wait for approval are left out before paging, so total doesn't count them.
  const { records, total } = pageOf(commentsOn(call.var.world, strategyId), pageCurrent, pageSize)
  const isLiked = thumbsOf(call)
  // Takes approvedAt out of the answer and turns likes into thumbsUpVolume: 128 becomes 129 when
  // the caller likes the comment.
  const shown = records.map(({ likes, approvedAt: _approvedAt, ...comment }) => {
    const selfLike = isLiked(comment.id)
    return { ...comment, selfLike, thumbsUpVolume: likes + (selfLike ? 1 : 0) }
  })
  return ok(call, withAddresses(call, { records: shown, total }))
})

strategy.post('/strategy/createComment', signedIn, needs('commentContent', 'businessId', 'ctrategyId'), async (call) => {
  const { businessId = '', commentContent = '' } = await bodyOf<{ businessId: string; commentContent: string }>(call)
  // The id may arrive as a number, but comments are kept under strings, hence String. Only
  // businessId chooses the guide, though ctrategyId is asked for too.
  addComment(call.var.world, call.var.person, String(businessId), commentContent)
  return ok(call)
})

strategy.delete('/strategyCommant/:guide/:comment', signedIn, (call) => {
  removeComment(call.var.world, call.var.person, call.req.param('guide'), call.req.param('comment'))
  return ok(call)
})

/**
 * Words by user id, the latest first.
 */
const searched = perWorld(() => new Map<string, string[]>())

/**
 * Gathered once at load, guides before videos; the search keeps this order. Videos have no cover
 * here.
 */
const titles = [
  ...guides.map((guide) => ({ businessId: guide.id, type: contentTypeOf(guide), title: guide.name, coverUrl: guide.imageUrl })),
  ...others
    .filter(({ businessType }) => businessType === BusinessType.ExcitingVideo)
    .map(({ id, name }) => ({ businessId: id, type: ContentType.videos, title: name, coverUrl: '' })),
]

strategy.get('/strategy/searchIndex', needs('strategyTitle'), (call) => {
  const { strategyTitle = '', pageCurrent, pageSize } = call.req.query()
  const userId = visitor(call)?.userId
  if (userId && strategyTitle) {
    // Words searched again move to the front instead of standing twice, so asking for a second
    // page adds nothing. Only the latest 20 are kept, and callers without a user leave no trace.
    const older = (searched(call.var.world).get(userId) ?? []).filter((words) => words !== strategyTitle)
    searched(call.var.world).set(userId, [strategyTitle, ...older].slice(0, 20))
  }
  const found = titles.filter(({ title }) => title.toLowerCase().includes(strategyTitle.toLowerCase()))
  return ok(call, withAddresses(call, pageOf(found, pageCurrent, pageSize)))
})

// Without a user the lookup uses an empty id, under which the search stores nothing, so the list
// is empty.
strategy.get('/contentSearch/getStrategySearch', (call) =>
  ok(call, (searched(call.var.world).get(visitor(call)?.userId ?? '') ?? []).map((content) => ({ content }))),
)

strategy.get('/contentSearch/delStrategySearch', signedIn, needs('content'), (call) => {
  const { content } = call.req.query()
  const words = searched(call.var.world).get(call.var.person.userId) ?? []
  // With content only that word goes; with none the whole list is emptied.
  searched(call.var.world).set(call.var.person.userId, content ? words.filter((word) => word !== content) : [])
  return ok(call)
})
