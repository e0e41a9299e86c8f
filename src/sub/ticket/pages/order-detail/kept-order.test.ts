// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { removeStorage, setStorage, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { keepOrder, keptOrder } from './kept-order'

/**
 * The code is bare Base64 rather than an address, so `codeAddresses` finds nothing to fetch and no
 * picture is read in these tests.
 */
const order = {
  orderId: '7',
  purchaserPhone: '13800000001',
  ticketCode: [{ code: 'iVBOR', assistCode: '123', name: '杨秀英', cardNo: '520102198805124227' }],
}

/**
 * `keptOrder` takes the user from storage at the moment it is asked, so writing this record is
 * enough to change who is signed in.
 */
const enter = (userId: string) => setStorage(StorageKey.userInfo, { userId })

beforeEach(() => {
  setActivePinia(createPinia())
  removeStorage()
  enter('1')
})

it('keeps the codes, and people masked, until the tickets are used', async () => {
  await keepOrder(order, '1')
  expect(keptOrder('7')?.order).toMatchObject({
    purchaserPhone: '138****0001',
    ticketCode: [{ code: 'iVBOR', assistCode: '123', name: '**英', cardNo: '5****************7' }],
  })
  // Order 8 isn't the one that is kept, so its empty code list must leave order 7 alone.
  await keepOrder({ orderId: '8', ticketCode: [] }, '1')
  expect(keptOrder('7')).toBeDefined()
  await keepOrder({ ...order, ticketCode: [] }, '1')
  expect(keptOrder('7')).toBeUndefined()
})

it('shows a ticket to nobody but its user, and forgets it at sign-out', async () => {
  await keepOrder(order, '1')
  enter('2')
  expect(keptOrder('7')).toBeUndefined()
  enter('1')
  expect(keptOrder('7')).toBeDefined()
  useUserStore().clearLoginInfo()
  enter('1')
  expect(keptOrder('7')).toBeUndefined()
})

it('writes nothing for an answer that comes after sign-out', async () => {
  // Not awaited: `keepOrder` pauses at its pictures, and sign-out comes before it compares the
  // user again.
  const late = keepOrder(order, '1')
  useUserStore().clearLoginInfo()
  await late
  enter('1')
  expect(keptOrder('7')).toBeUndefined()
})
