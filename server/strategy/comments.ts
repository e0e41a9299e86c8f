/*
 * Keeps the comments below each guide, separately for each world. A guide's list is filled with
 * samples when first asked for and then lives in a map, where adding and removing change it.
 * Reading filters that list by approval time, so a new comment shows up later without any timer.
 * Refused actions throw a Refusal.
 */
import { dateTime } from '../lib/dates'
import { Refusal } from '../lib/answers'
import { stored } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { guides } from './guides.data'

export interface Comment {
  id: string
  userId: string
  nickname: string
  headimgurl: string
  commentContent: string
  createTime: string
  officialComment: boolean
  officialLike: boolean
  /**
   * Without the caller's own like, which is added when the list is sent.
   */
  likes: number
  /** The platform looks at comments before others see them. */
  approvedAt: number
}

const texts = ['按这个走的，正好半天。', '请问带老人能走完吗？', '周末人多吗', '雪天路滑，真的要带冰爪！', '收藏了，过年去。', '停车场九点就满了，早点出门。', '照片拍得真好']
const names = ['阿木', '贵阳小徐', '一路向西', '糯米', '老何', '晴天']
const day = 86_400_000
/**
 * In milliseconds, so ten seconds.
 */
const reviewTakes = 10_000

/** The first guide has three pages of them, the second none. */
const countOf = (guideId: string) => ({ 9001: 25, 9002: 0 })[guideId] ?? Number(guideId) % 7

function samplesOf(guideId: string): Comment[] {
  const guide = guides.find(({ id }) => id === guideId)
  if (!guide) return []
  return Array.from({ length: countOf(guideId) }, (_, at) => {
    // Only the first three places have a fixed writer. From the fourth on this is undefined, and
    // spreading it below adds nothing.
    const writer = {
      0: { userId: 'official', nickname: 'Varnelo', commentContent: '今天山上晴，风三级，索道正常。' },
      1: { userId: guide.authorId, nickname: guide.userInfo.nickName, commentContent: '有问题可以在这里问我～' },
      2: { userId: '2013800000001', nickname: '山里的秀英', commentContent: '谢谢楼主，带妈妈去了，她很开心。' },
    }[at]
    // The writer must be spread last to replace the visitor's fields. Each sample is a day older
    // than the one before, so the list runs from newest to oldest.
    return {
      id: `${guideId}${String(at).padStart(3, '0')}`,
      userId: `visitor-${at}`,
      nickname: names[at % names.length] ?? '',
      commentContent: texts[at % texts.length] ?? '',
      headimgurl: stored(`/avatar/comment-${at}.jpg`),
      createTime: dateTime(Date.now() - (at + 1) * day),
      officialComment: at === 0,
      officialLike: at === 2,
      likes: [9999, 128, 36][at] ?? at % 5,
      approvedAt: 0,
      ...writer,
    }
  })
}

const comments = perWorld(() => new Map<string, Comment[]>())

/**
 * The list is stored even when it was just made, since callers change the array they get and the
 * change must last.
 */
function all(world: World, guideId: string): Comment[] {
  const known = comments(world).get(guideId) ?? samplesOf(guideId)
  comments(world).set(guideId, known)
  return known
}

/**
 * Samples have approvedAt 0 and show at once; Infinity never passes. Writers don't see their own
 * comment early either.
 */
export const commentsOn = (world: World, guideId: string): Comment[] => all(world, guideId).filter(({ approvedAt }) => approvedAt <= Date.now())

export function addComment(world: World, { userId, nickName, avatar }: Person, guideId: string, commentContent: string): void {
  if (!commentContent.trim()) throw new Refusal('评论内容不能为空')
  // Goes in front, to keep the newest first. The text is stored untrimmed.
  all(world, guideId).unshift({
    id: String(Date.now()),
    userId,
    nickname: nickName,
    headimgurl: stored(avatar.replace('/quillor-travel/miniprogram', '') as `/${string}`),
    commentContent,
    createTime: dateTime(),
    officialComment: false,
    officialLike: false,
    likes: 0,
    approvedAt: commentContent.includes('广告') ? Infinity : Date.now() + reviewTakes,
  })
}

/** Writers may take back their comments, and authors whatever stands below their guides. */
export function removeComment(world: World, { userId }: Person, guideId: string, commentId: string): void {
  // Looks through the unfiltered list, so a comment that still waits for approval can be removed
  // too.
  const own = all(world, guideId)
  const comment = own.find(({ id }) => id === commentId)
  if (!comment) throw new Refusal('评论不存在或已删除')
  const isAuthor = guides.some((guide) => guide.id === guideId && guide.authorId === userId)
  if (comment.userId !== userId && !isAuthor) throw new Refusal('只能删除自己的评论')
  comments(world).set(guideId, own.filter((one) => one !== comment))
}
