/*
 * Plays an exchange whose answer gets lost, with the wallet's own record as the only witness. Each
 * step sets what the stub has joined by then and looks at which activities exchangeStubs reports
 * as failed.
 */
import { expect, test, vi } from 'vitest'
import { HttpFailure } from '@/platform/http'
import { exchangeStubs } from './exchange'
import { everything } from './selection'

/**
 * vi.mock is lifted above the imports, so what its factory reads has to be hoisted too.
 */
const wallet = vi.hoisted(() => ({ joined: [] as string[] }))
vi.mock('@/core/apis/ticket-wallet', () => ({
  exchangeBenefit: () => Promise.reject(new HttpFailure('lost')),
  queryParticipatedActivities: async () => ({ activities: wallet.joined.map((activityId) => ({ activityId })) }),
}))

const exchanges = [{ orderNumber: '1', exchangeableActivities: [{ id: 'stay' }, { id: 'drive' }] }]
const exchange = () => exchangeStubs({ exchanges }, everything(exchanges), '1')
const failedOf = async () => (await exchange()).flatMap(({ nonExchangeableActivities = [] }) => nonExchangeableActivities.map(({ id }) => id))

test('after a lost answer the stubs tell what they have joined; what they had joined before says nothing', async () => {
  // 'earlier' wasn't on offer, so both chosen activities are missing and the first error comes
  // through.
  wallet.joined = ['earlier']
  await expect(exchange()).rejects.toThrow()
  wallet.joined = ['earlier', 'stay']
  expect(await failedOf()).toEqual(['drive'])
  wallet.joined = ['earlier', 'stay', 'drive']
  expect(await failedOf()).toEqual([])
})
