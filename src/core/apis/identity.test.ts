// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { HttpFailure } from '@/platform/http'
import { bindSocialSecurityCard, queryIdentityAuthInfo, realNameInfoOf, unbindSocialSecurityCard } from './identity'
import { apiRequest } from './request'

// Vitest hoists this above the imports, so `./identity` gets the same stub that the tests steer
// through `vi.mocked`.
vi.mock('./request', () => ({ apiRequest: vi.fn() }))

const now = 1000

// `now` is 1000. The citizen's `validTo` of 1 is long past, yet type 1 doesn't run out, even as a
// string. For type 2 the end itself counts as past: 1000 fails, 1001 holds.
test.each([
  ['nobody', {}, { realNotVerify: true, realPastDue: false, realShowName: '' }],
  ['a citizen', { serialNo: '1', type: '1', surname: '欧阳', name: '娜', validTo: 1 }, { realPastDue: false, realShowName: '**娜' }],
  ['a passport that has run out', { serialNo: '1', type: 2, name: 'Li', validTo: now }, { realNotVerify: false, realPastDue: true, realShowName: '' }],
  ['a passport that holds', { serialNo: '1', type: 2, name: 'Li', validTo: now + 1 }, { realPastDue: false, realShowName: '*i' }],
])('reads the proof of %s', (_, auth, info) => {
  expect(realNameInfoOf(auth, now)).toMatchObject(info)
})

test('a user is not called unverified when the service can\'t say', async () => {
  vi.mocked(apiRequest).mockResolvedValue({ code: 500, msg: '系统繁忙' })
  await expect(queryIdentityAuthInfo()).rejects.toThrow('系统繁忙')
  // Neither answer carries data, so `realNameInfoOf` falls back to its empty default, which has no
  // `serialNo`.
  for (const code of [200, 204]) {
    vi.mocked(apiRequest).mockResolvedValue({ code })
    expect(await queryIdentityAuthInfo()).toMatchObject({ realNotVerify: true })
  }
})

test('a card whose answer was lost is as the account says', async () => {
  const lost = new HttpFailure('request:fail timeout')
  const isBound = { code: 200, data: { varneloMemberVO: { socialSecurityMember: true } } }
  // Only the change itself gets lost; the question that `hasChanged` puts to the account is still
  // answered, with a bound card.
  vi.mocked(apiRequest).mockImplementation(({ url }) => (url.includes('/member/') ? Promise.reject(lost) : Promise.resolve(isBound)))
  expect(await bindSocialSecurityCard()).toBe(true)
  // The account still shows the card as bound, so the unbinding isn't confirmed and the caller
  // gets the very same failure, not `false`.
  await expect(unbindSocialSecurityCard()).rejects.toBe(lost)
})
