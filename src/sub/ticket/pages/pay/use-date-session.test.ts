// @vitest-environment happy-dom
import { effectScope, shallowRef } from 'vue'
import { expect, it, vi } from 'vitest'
import { showModal } from '@/platform/feedback'
import { queryTicketCanUseDate, queryTicketSurplusStock, type TicketSession } from '@/core/apis/ticket/products'
import { useDateSession } from './use-date-session'

// Both modules are replaced by mocks, so each test decides what the service answers, and no modal
// really opens.
vi.mock('@/core/apis/ticket/products')
vi.mock('@/platform/feedback')

it('shows no session of another day, however late its answer comes', async () => {
  // Holds the resolver of the latest query for each day, so the test decides when and in which
  // order the answers arrive. A second query for the same day replaces the resolver of the first.
  const answers = new Map<string, (sessions: TicketSession[]) => void>()
  vi.mocked(queryTicketCanUseDate).mockResolvedValue({
    errorCode: '00000',
    data: [{ canUseDate: '2026-12-31' }, { canUseDate: '2027-12-31' }],
  })
  vi.mocked(queryTicketSurplusStock).mockImplementation(
    ({ sessionDate }) => new Promise((resolve) => answers.set(sessionDate, (data) => resolve({ errorCode: '00000', data }))),
  )
  const sessionOf = (day: string) => ({ sessionId: day, beginTime: '08:00', endTime: '10:00', sysDateTime: '2026-12-30 12:00:00' })
  // The empty waitFor checks nothing; awaiting it gives the promises behind the answer time to
  // settle before the next expectation.
  const answer = async (day: string) => {
    answers.get(day)?.([sessionOf(day)])
    await vi.waitFor(() => undefined)
  }

  // No component is mounted here, so the scope owns the watcher and the computed values until it
  // is stopped.
  const scope = effectScope()
  const { currentDay, chooseDay, venueList, chooseSession, session } = scope.run(() => useDateSession(() => ({ id: '1', appointType: 1 })))!
  await vi.waitFor(() => expect(currentDay.value).toBe('2026-12-31'))
  await answer('2026-12-31')
  chooseSession(venueList.value[0])
  expect(session.value?.sessionId).toBe('2026-12-31')

  // Choosing a day empties the sessions and the session id at once, before its query is answered.
  chooseDay('2027-12-31')
  expect([venueList.value, session.value]).toEqual([[], undefined])
  // The first day is now asked for a second time, while the query for 2027-12-31 is still open.
  // That answer comes next and must be dropped, though it is newer than all that was shown before.
  chooseDay('2026-12-31')
  await answer('2027-12-31')
  expect(venueList.value).toEqual([])
  await answer('2026-12-31')
  expect(venueList.value.map(({ sessionId }) => sessionId)).toEqual(['2026-12-31'])
  scope.stop()
})

it('puts nothing in the place of a day or a session that is gone when the order goes out', async () => {
  const [errorCode, hours] = ['00000', { beginTime: '08:00', endTime: '10:00' }]
  // Changes what both queries answer from here on; nothing is read until the composable asks
  // again.
  const offer = (days: string[], surplusNum: number) => {
    vi.mocked(queryTicketCanUseDate).mockResolvedValue({ errorCode, data: days.map((canUseDate) => ({ canUseDate })) })
    vi.mocked(queryTicketSurplusStock).mockResolvedValue({ errorCode, data: [{ sessionId: 'a', surplusNum, ...hours }] })
  }
  // Two days, so that one is left which could wrongly be taken when the first goes.
  offer(['2027-01-01', '2027-01-02'], 5)
  const scope = effectScope()
  const { currentDay, venueList, session, chooseSession, readAgain } = scope.run(() => useDateSession(() => ({ id: '1', appointType: 1, channelType: 23 })))!
  await vi.waitFor(() => expect(venueList.value).toHaveLength(1))
  chooseSession(venueList.value[0])
  await readAgain()
  expect([currentDay.value, session.value?.sessionId]).toEqual(['2027-01-01', 'a'])
  // With a surplus of 0 the session is still listed but counts as closed, so `session` no longer
  // finds it. The day stays, since it is still offered.
  offer(['2027-01-01', '2027-01-02'], 0)
  await readAgain()
  expect([currentDay.value, session.value]).toEqual(['2027-01-01', undefined])
  // The chosen day is missing now. As a day had been chosen before, `readDates` chooses '' instead
  // of 2027-01-02, which clears the session as well.
  offer(['2027-01-02'], 5)
  await readAgain()
  expect([currentDay.value, session.value]).toEqual(['', undefined])
  scope.stop()
})

it('offers the first day once: at midnight it goes, and no other takes its place', async () => {
  const offer = (...days: string[]) =>
    vi.mocked(queryTicketCanUseDate).mockResolvedValue({ errorCode: '00000', data: days.map((canUseDate) => ({ canUseDate })) })
  offer('2027-01-01', '2027-01-02')
  const scope = effectScope()
  // With appointType 0 the ticket has no sessions, so only the dates need an answer.
  const { currentDay, loadDates } = scope.run(() => useDateSession(() => ({ id: '1', appointType: 0 })))!
  await vi.waitFor(() => expect(currentDay.value).toBe('2027-01-01'))
  offer('2027-01-02')
  await loadDates()
  expect(currentDay.value).toBe('')
  scope.stop()
})

/**
 * Fits the ticket below, whose appointType is 1 like `useTimeType`, and the hours of session b.
 * Each refused case changes one of these values.
 */
const visit = { useTimeType: 1, periodStartTime: '10:00', periodEndTime: '12:00' }
it.each([
  ['the day and session of the employee', visit, ['2027-01-02', 'b'], undefined],
  ['nothing when he goes at another hour', { ...visit, periodStartTime: '09:00' }, [undefined, undefined], '无法匹配。暂无法下单'],
  ['nothing when his ticket is for a day', { ...visit, useTimeType: 0 }, [undefined, undefined], '票型不匹配'],
  ['nothing without his order', undefined, [undefined, undefined], undefined],
])('offers relatives of staff %s', async (_, orderProductAttribute, offered, says) => {
  // The cases share one mock, so the modals of the case before would otherwise be counted here.
  vi.mocked(showModal).mockReset()
  const data = ['2027-01-01', '2027-01-02'].map((canUseDate) => ({ canUseDate }))
  vi.mocked(queryTicketCanUseDate).mockResolvedValue({ errorCode: '00000', data })
  // The match is the second session, as it is the second day: simply taking the first of each
  // would give 2027-01-01 and a.
  const hours = [['a', '08:00', '10:00'], ['b', '10:00', '12:00']]
  const sessions = hours.map(([sessionId, beginTime, endTime]) => ({ sessionId, beginTime, endTime }))
  vi.mocked(queryTicketSurplusStock).mockResolvedValue({ errorCode: '00000', data: sessions })

  const order = { useStartTime: '2027-01-02 00:00:00', orderProductAttribute }
  const scope = effectScope()
  const { dates, session } = scope.run(() => useDateSession(() => ({ id: '1', appointType: 1 }), () => order))!
  const told = () => vi.mocked(showModal).mock.calls.map(([{ content }]) => content)
  // Nobody calls `chooseSession`: the employee's order picks it once the sessions are read. A
  // refusal empties the dates again, so both values end as undefined.
  await vi.waitFor(() => {
    expect([dates.value[0]?.canUseDate, session.value?.sessionId]).toEqual(offered)
    expect(told()).toEqual(says ? [expect.stringContaining(says)] : [])
  })
  scope.stop()
})

it.each([
  ['2027-01-02', ['2027-01-02', 'b']],
  ['2027-01-09', ['', undefined]],
])('takes up the choice of before a reload, %s, as far as it can still be had', async (day, expected) => {
  const errorCode = '00000'
  vi.mocked(queryTicketCanUseDate).mockResolvedValue({ errorCode, data: ['2027-01-01', '2027-01-02'].map((canUseDate) => ({ canUseDate })) })
  vi.mocked(queryTicketSurplusStock).mockResolvedValue({
    errorCode,
    data: ['a', 'b'].map((sessionId) => ({ sessionId, surplusNum: 5, beginTime: '08:00', endTime: '10:00' })),
  })
  // Without a detail there is no id, so the immediate watcher loads nothing yet.
  const detail = shallowRef<{ id: string; appointType: number }>()
  const scope = effectScope()
  const { visit, currentDay, session, dates } = scope.run(() => useDateSession(() => detail.value))!
  // Setting `visit` writes day and session directly, without the clearing that `chooseDay` does.
  // When the dates arrive, 2027-01-02 is among them and keeps b, while 2027-01-09 isn't and both
  // are emptied.
  visit.value = [day, 'b']
  detail.value = { id: '1', appointType: 1 }
  await vi.waitFor(() => expect(dates.value).toHaveLength(2))
  await vi.waitFor(() => expect([currentDay.value, session.value?.sessionId]).toEqual(expected))
  scope.stop()
})
