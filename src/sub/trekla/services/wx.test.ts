// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { AuthScope } from '@/core/enums/trekla'
import { ensureAuthorized } from './wx'

afterEach(() => vi.unstubAllGlobals())

// A position not yet decided passes as well: ensureAuthorized turns down 'denied' and lets other
// answers through, as iOS itself asks when the phone is located.
test.each([
  ['denied', false],
  ['not determined', true],
  ['authorized', true],
])('on iOS a position that is %s can be asked for: %s', async (location, isAllowed) => {
  vi.stubGlobal('varneloPhone', { info: { platform: 'ios' }, authorizations: async () => ({ location }) })
  expect(await ensureAuthorized(AuthScope.UserLocation)).toBe(isAllowed)
})
