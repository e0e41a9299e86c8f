// @vitest-environment happy-dom
import { effectScope } from 'vue'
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
