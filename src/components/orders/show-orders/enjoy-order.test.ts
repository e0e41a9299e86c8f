/*
 * Checks which orders offer a review and which visits can be cancelled, using rows with only the
 * fields that the rules read. The rows carry their own `systemDate`, so the results don't depend
 * on the day of the run.
 */
import { expect, it } from 'vitest'
import { canCancelVisit, canReviewEnjoyOrder, type EnjoyCardRow } from './enjoy-order'

const [show, visit, refund] = [1, 2, 3]
const systemDate = '2024-05-08 12:00:00'
/**
 * Six days lie between the two times, inside the seven that are allowed; 30 April makes it eight.
 */
const seen = { status: 30, systemDate, completeTime: '2024-05-02 12:00:00' }
const visited = { isAppoEnded: true, systemDate, consumerDateTime: '2024-05-08 00:00:00' }

const reviews: [name: string, kind: number, order: EnjoyCardRow, can: boolean][] = [
  ['a show of this week', show, seen, true],
  ['a show of the week before', show, { ...seen, completeTime: '2024-04-30 12:00:00' }, false],
  ['a show without a time', show, { ...seen, completeTime: undefined }, false],
  ['a refund', refund, seen, false],
  ['a visit of today', visit, visited, true],
  ['a visit that has its review', visit, { ...visited, isEvaluate: 1 }, false],
]
it.each(reviews)('whether %s can be reviewed', (_, kind, order, can) => expect(canReviewEnjoyOrder(kind, order)).toBe(can))

it('takes back a visit that is to come, also before its day', () => {
  // The first needs no `initStatus`; the other two differ in nothing else.
  const cancelable = [{ isAppoToBeUse: true }, { isReserve: true, initStatus: -1 }, { isReserve: true, initStatus: 1 }]
  expect(cancelable.map((order) => canCancelVisit(visit, order))).toEqual([true, true, false])
})
