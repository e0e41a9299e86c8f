/*
 * Serves notices, news and message lists, and counts what a user hasn't read. The counts are fixed
 * samples that drop to 0 for a user who has marked their segment as read; `marks` holds those
 * segments and is the one state kept here. `/userMessageMarkRead` writes the keys that
 * `/queryUnreadMsgCount` looks up. Paged lists go through `listed`, which also fills in the
 * storage addresses.
 */
import { InteractionType } from '../../src/core/enums/content'
import { fail, ok, pageOf } from '../lib/answers'
import { formOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { newsArticles } from './news'
import { notices } from './notices'
import { interactions, orderMessages, systemMessages } from './samples'

/** What the platform tells its users. */
export const messages = service()

/** What each user has read, as "order" or "interact like". */
const marks = perWorld(() => new Map<string, Set<string>>())

messages.get('/home', (call) => ok(call, { list: notices.slice(0, 3).map(({ id, title }) => ({ id, title })) }))

messages.get('/queryMessageDetail', needs('msgId'), (call) => {
  const notice = notices.find(({ id }) => id === call.req.query('msgId'))
  return notice ? ok(call, notice) : fail(call, '消息不存在')
})

const unread = [
  { segment: 'system', count: 120 },
  { segment: 'order', count: 2 },
  { segment: 'interact', module: InteractionType.like, count: 3 },
  { segment: 'interact', module: InteractionType.comment, count: 1 },
]

messages.get('/queryUnreadMsgCount', (call) => {
  const person = visitor(call)
  const read = marks(call.var.world).get(person?.userId ?? '')
  // The key must be built as in `/userMessageMarkRead`. A missing module joins as nothing, and
  // `trim` removes the space it leaves, so the first item gives "system".
  const countsNow = unread.map((item) => (read?.has([item.segment, item.module].join(' ').trim()) ? { ...item, count: 0 } : item))
  // A visitor who isn't signed in gets an `ok` without counts, not an error.
  return ok(call, person && countsNow)
})

messages.post('/userMessageMarkRead', signedIn, needs('msgTag'), async (call) => {
  const { msgTag = '', subMsgTag = '' } = await formOf<'msgTag' | 'subMsgTag'>(call)
  const { userId } = call.var.person
  const all = marks(call.var.world)
  all.set(userId, (all.get(userId) ?? new Set()).add(`${msgTag} ${subMsgTag}`.trim()))
  return ok(call)
})

function listed(call: Call, rows: object[]) {
  // The page is cut first, so addresses are filled in for its rows alone.
  const { records: list, total } = pageOf(rows, call.req.query('pageNo'), call.req.query('pageSize'))
  return ok(call, withAddresses(call, { list, total: String(total) }))
}

messages.get('/queryDefaultMessageList', signedIn, needs('msgTag'), (call) => listed(call, systemMessages))

messages.get('/queryMessageList', signedIn, needs('msgTag'), (call) => {
  if (call.req.query('msgTag') === 'order') return listed(call, orderMessages(call.var.world, call.var.person))
  // Accepts the query's text just when it is one of the known kinds; anything else leads to an
  // empty list.
  const kind = Object.values(InteractionType).find((type) => type === call.req.query('msgSubTag'))
  return listed(call, kind ? interactions(kind) : [])
})

messages.get('/listArticle', (call) => listed(call, newsArticles))
