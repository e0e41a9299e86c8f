/*
 * Keeps the book of points per world and answers the calls for a user's balance and history. Other
 * modules add entries through `givePoints`, and balances are not stored anywhere: `sumsOf` adds up
 * the user's entries each time. Entries stand newest first, which is the order of the history
 * list.
 */
import { ok, pageOf } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { perWorld, type World } from '../lib/world'
import { member } from '../user-orders/samples'

/** What walking brings, as a book of all that came and went. */
export const pointCalls = service()

interface Entry {
  userId: string
  description: string
  time: number
  /** What a user can spend less, and has held back. */
  change: number
  /**
   * What an entry adds to the points held back; negative when they are released. Freezing 300 is a
   * change of -300 with 300 frozen.
   */
  frozen: number
}

const income = 1
const freezing = 3

const day = 86_400_000

const samples = (): Entry[] =>
  Array.from({ length: 38 }, (_, at) => {
    // One entry every 1.7 days, the newest about half a day old. Together the samples leave 2,780
    // points available and 150 frozen.
    const entry = { userId: member, time: Date.now() - (at + 0.3) * day * 1.7, frozen: 0 }
    if (at % 9 === 4) return { ...entry, description: '兑换徒步头巾', change: -200 }
    if (at === 6) return { ...entry, description: '赛事报名冻结', change: -300, frozen: 300 }
    if (at === 12) return { ...entry, description: '赛事取消解冻', change: 150, frozen: -150 }
    return { ...entry, description: at % 3 ? '每日签到' : '完成徒步活动', change: at % 3 ? 10 : 320 }
  })

const book = perWorld(samples)

/**
 * Goes in front to keep the newest first. The balance isn't checked here, so a negative change can
 * take it below zero.
 */
export function givePoints(world: World, userId: string, change: number, description: string): void {
  book(world).unshift({ userId, description, change, frozen: 0, time: Date.now() })
}

export function sumsOf(world: World, userId: string) {
  const own = book(world).filter((entry) => entry.userId === userId)
  const sum = (amount: (entry: Entry) => number) => own.reduce((total, entry) => total + amount(entry), 0)
  return { availablePoints: sum(({ change }) => change), frozenPoints: sum(({ frozen }) => frozen) }
}

pointCalls.use('/userPoints/*', signedIn)

pointCalls.post('/userPoints/getCurrentUserPointsInfo', (call) => ok(call, sumsOf(call.var.world, call.var.person.userId)))

pointCalls.post('/userPoints/getCurrentUserPointsDetailList', async (call) => {
  const query = await bodyOf<{ page: number; limit: number; type: number; operation: number }>(call)
  // Type and operation are derived in the mapping, so the filter on them has to follow it; 0 or a
  // missing value asks for both kinds. An ordinary change loses its sign, as the operation tells
  // the direction: -200 becomes 200 with operation 2. Frozen entries keep theirs, so -300 stays
  // -300.
  const rows = book(call.var.world)
    .filter(({ userId }) => userId === call.var.person.userId)
    .map(({ description, time, change, frozen }) => ({
      description,
      logCreateTime: dateTime(time),
      changePoints: String(frozen ? change : Math.abs(change)),
      type: frozen ? freezing : income,
      operation: change > 0 ? 1 : 2,
    }))
    .filter(({ type, operation }) => (!query.type || type === query.type) && (!query.operation || operation === query.operation))
  return ok(call, pageOf(rows, query.page, query.limit))
})
