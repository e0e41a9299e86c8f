// @vitest-environment happy-dom
import { effectScope, ref } from 'vue'
import { expect, it, vi } from 'vitest'
import { queryActivitySurplusStock, queryActivityUsableDates } from '@/core/apis/enjoy/placing'
import { useShowTickets } from './use-show-tickets'

vi.mock('@/core/apis/enjoy/placing')
vi.mock('@/core/apis/enjoy/refund-modes')
vi.mock('@/core/composables/on-new-day')
vi.mock('@/core/composables/use-late-navigation')

it('orders no ticket for a day that has gone since the form was opened, and none for the next', async () => {
  const offer = (...days: string[]) => vi.mocked(queryActivityUsableDates).mockResolvedValue(days.map((canUseDate) => ({ canUseDate })))
  vi.mocked(queryActivitySurplusStock).mockResolvedValue([{ sessionId: '1', noSession: true, productTickets: [{ id: 'a', currentPrice: 6800, isResidualInventory: true }] }])
  offer('2027-01-01', '2027-01-02')
  const scope = effectScope()
  const { date, ticket, missing, readAgain } = scope.run(() => useShowTickets(() => '8007'))!
  await vi.waitFor(() => expect(ticket.value?.id).toBe('a'))

  offer('2027-01-02')
  await readAgain()
  await vi.waitFor(() => expect(ticket.value).toBeUndefined())
  expect([date.value, missing.value]).toEqual(['', '所选日期已过，请重新选择'])
  scope.stop()
})

it.each([
  ['has gone', '2019-12-31', '', '所选日期已过，请重新选择'],
  ['is over', '2020-01-01', '2020-01-01', '当日演出已结束，请选择其他日期'],
])('puts no other day in place of one that is found again and %s', async (_, chosen, date, missing) => {
  vi.mocked(queryActivityUsableDates).mockResolvedValue([{ canUseDate: '2020-01-01' }, { canUseDate: '2020-01-02' }])
  vi.mocked(queryActivitySurplusStock).mockResolvedValue([{ sessionId: '1', beginTime: '20:00:00', endTime: '21:00:00', productTickets: [{ id: 'a' }] }])
  const id = ref<string>()
  const scope = effectScope()
  const show = scope.run(() => useShowTickets(() => id.value))!
  show.picked.date.value = chosen
  id.value = '8007'
  await vi.waitFor(() => expect(show.missing.value).toBe(missing))
  expect(show.date.value).toBe(date)
  scope.stop()
})
