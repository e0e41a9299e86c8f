// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { removeStorage, setStorage, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { provinceClock } from '@/core/utils/date'
import { allKeptCodes, forgetCodes, keepCodes, keptCodes, withKeptPictures } from './kept-codes'

const head = { status: '待检票' }
/**
 * The picture holds its own data, so complete() leaves it as it is and reads no file. The value of
 * the first number is what withKeptPictures compares.
 */
const codes = { groups: [{ codes: [{ picture: 'data:image/png;base64,iVBOR', name: '**英', numbers: [{ label: '核销码', value: '123' }] }] }] }

const enter = (userId: string) => setStorage(StorageKey.userInfo, { userId })

beforeEach(() => {
  setActivePinia(createPinia())
  removeStorage()
  // Comes after removeStorage, which would take the user away again.
  enter('1')
})

it('keeps the codes of the orders shown last until they are used', async () => {
  await keepCodes('7', head, codes, '1')
  expect(keptCodes('7')).toMatchObject({ head, codes })
  await keepCodes('8', head, undefined, '1')
  expect(keptCodes('7')).toBeDefined()
  await keepCodes('9', head, codes, '1')
  expect(keptCodes('7')).toBeDefined()
  // An empty `over` is enough to end an order: keepCodes asks only whether it is there. '9' stays,
  // as it shares no number with '7'.
  await keepCodes('7', head, { ...codes, over: {} }, '1')
  expect([keptCodes('7'), keptCodes('9')]).toEqual([undefined, expect.anything()])
})

it('keeps a holiday of tickets, and leaves out what nobody comes with any more', async () => {
  const today = provinceClock()
  const dayBefore = (days: number) => today.subtract(days, 'day').format('YYYY-MM-DD')
  for (let order = 1; order <= 6; order++) await keepCodes(`?id=${order}`, head, codes, '1')
  // The last day in the text counts, not the first, and exactly seven days ago is still kept; the
  // eight days of the next order are one too many.
  await keepCodes('?id=7', head, { ...codes, time: `${dayBefore(30)} 至 ${dayBefore(7)}` }, '1')
  await keepCodes('?id=8', head, { ...codes, time: `${dayBefore(8)} 09:00-12:00` }, '1')
  forgetCodes('2')
  expect(allKeptCodes().map(({ of }) => of)).toEqual(['?id=7', '?id=6', '?id=5', '?id=4', '?id=3', '?id=1'])
})

it('finds the codes of an order by each number that it is opened by', async () => {
  // Stored under '17' with '7' beside it. The next call finds that entry by its page and replaces
  // it, so one entry answers to both numbers.
  await keepCodes('7', head, { ...codes, page: '17' }, '1')
  await keepCodes('17', head, { ...codes, page: '17' }, '1')
  expect([keptCodes('7'), allKeptCodes().length]).toEqual([keptCodes('17'), 1])
  // Two missing entries would have been equal as well.
  expect(keptCodes('7')).toBeDefined()
  await keepCodes('17', head, undefined, '1')
  expect(keptCodes('7')).toBeUndefined()
})

it('shows a ticket to nobody but its user, and forgets it at sign-out', async () => {
  await keepCodes('7', head, codes, '1')
  enter('2')
  expect(keptCodes('7')).toBeUndefined()
  enter('1')
  expect(keptCodes('7')).toBeDefined()
  useUserStore().clearLoginInfo()
  // Signed in again, so that what is missing below was removed and not just hidden from another
  // user.
  enter('1')
  expect(keptCodes('7')).toBeUndefined()
})

it('writes nothing for an answer that comes after sign-out', async () => {
  // Not awaited: keepCodes looks at who is signed in only after its pictures, and by then the next
  // line has signed the user out.
  const late = keepCodes('7', head, codes, '1')
  useUserStore().clearLoginInfo()
  await late
  enter('1')
  expect(keptCodes('7')).toBeUndefined()
})

it('draws a code as it was shown last when its picture stays away', () => {
  const bare = (value: string) => ({ groups: [{ codes: [{ numbers: [{ label: '核销码', value }] }] }], retry: () => undefined })
  expect(withKeptPictures(bare('123'), codes)).toMatchObject({ groups: [{ codes: [{ picture: 'data:image/png;base64,iVBOR' }] }], retry: undefined })
  // No kept number is '124', so the codes come back unchanged and can still be asked for again.
  // Each call of bare makes a new retry, hence any function will do.
  expect(withKeptPictures(bare('124'), codes)).toEqual({ ...bare('124'), retry: expect.any(Function) })
})
