import { effectScope } from 'vue'
import { expect, it, vi } from 'vitest'
import { queryTicketCanUseDate, queryTicketSurplusStock, type TicketSession } from '@/core/apis/scenic/products'
import { useDateSession } from './use-date-session'

vi.mock('@/core/apis/scenic/products')

it('shows no session of another day, however late its answer comes', async () => {
  const answers = new Map<string, (sessions: TicketSession[]) => void>()
  vi.mocked(queryTicketCanUseDate).mockResolvedValue({
    errorCode: '00000',
    data: [{ canUseDate: '2026-12-31' }, { canUseDate: '2027-12-31' }],
  })
  vi.mocked(queryTicketSurplusStock).mockImplementation(
    ({ sessionDate }) => new Promise((resolve) => answers.set(sessionDate, (data) => resolve({ errorCode: '00000', data }))),
  )
  const sessionOf = (day: string) => ({ sessionId: day, beginTime: '08:00', endTime: '10:00', sysDateTime: '2026-12-30 12:00:00' })
  const answer = async (day: string) => {
    answers.get(day)?.([sessionOf(day)])
    await vi.waitFor(() => undefined)
  }

  const scope = effectScope()
  const { currentDay, chooseDay, venueList, chooseSession, session } = scope.run(() => useDateSession(() => ({ id: '1', appointType: 1 })))!
  await vi.waitFor(() => expect(currentDay.value).toBe('2026-12-31'))
  await answer('2026-12-31')
  chooseSession(venueList.value[0])
  expect(session.value?.sessionId).toBe('2026-12-31')

  chooseDay('2027-12-31')
  expect([venueList.value, session.value]).toEqual([[], undefined])
  chooseDay('2026-12-31')
  await answer('2027-12-31')
  expect(venueList.value).toEqual([])
  await answer('2026-12-31')
  expect(venueList.value.map(({ sessionId }) => sessionId)).toEqual(['2026-12-31'])
  scope.stop()
})
