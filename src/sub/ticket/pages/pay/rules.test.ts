// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { agencyGate } from './agency-gates'
import { chipIds, toggledChoice, type GuestOption } from '@/components/forms/guests/guests'
import { closedDays } from '@/components/orders/order-form/dates'
import { obstacleTo, type TicketChoice } from './order-checks'
import { progressOf } from './order-progress'
import { chipsOf } from './play-dates'
import { takesCoupons } from './takes-coupons'
import { handleSpecialDocument } from './tourist-texts'

/**
 * The card number follows the id unless `more` replaces it, so guests with different ids count as
 * different people.
 */
const guest = (id: string, more: Partial<GuestOption> = {}): GuestOption => ({ id, name: `游客${id}`, phone: '', cardId: id, cardType: '1', ...more })
/**
 * A string is iterated by character, which gives eight guests with the ids '1' to '8'.
 */
const people = Array.from('12345678', (id) => guest(id))

/**
 * Starts from an order that nothing stands in the way of: one ticket, one bookable day that is
 * chosen, and one visitor who also reserves. `detail` is an argument of its own because it is
 * merged with the default flags, whereas a `detail` within `more` would replace them whole.
 */
const choice = (more: Partial<TicketChoice>, detail = {}): TicketChoice => ({
  detail: { visitorRequiredFlag: 0, appointType: 0, ...detail },
  quantity: 1,
  dates: [{ canUseDate: '2026-05-01' }],
  day: '2026-05-01',
  reserver: guest('1'),
  tourists: [guest('1')],
  ...more,
})
const permit = (validateDateEnd: string) => guest('2', { cardType: '7', validateDateEnd })

// A row changes what it tests and names a fragment of the expected message, or undefined for no
// obstacle. Three tickets with two visitors leave 3 − 2 = 1 to choose. The visit is on 2026-05-01,
// so a permit that ends that day still passes, and one that ends on 2026-04-30 doesn't.
it.each<[what: string, TicketChoice, says: string | undefined]>([
  ['nothing is missing', choice({}), undefined],
  ['there is no day', choice({ dates: [] }), '没有可游玩的日期'],
  ['the day has gone', choice({ day: '' }), '请选择游玩日期'],
  ['the session is missing', choice({}, { appointType: 1 }), '请选择场次'],
  ['nobody gets the tickets', choice({ reserver: undefined }), '请选择预订人'],
  ['nobody visits', choice({ tourists: [] }), '请选择游客'],
  ['visitors need no names', choice({ tourists: [] }, { visitorRequiredFlag: 1 }), undefined],
  ['a visitor is missing', choice({ quantity: 3, tourists: people.slice(0, 2) }), '还需选择 1 位游客'],
  ['a combined ticket has two', choice({ quantity: 2, tourists: people.slice(0, 2) }, { channelType: 45, resourcesSkuId: '1' }), '联票'],
  ['a permit isn’t taken', choice({ tourists: [permit('2030-01-01')] }), '请使用【身份证】'],
  ['a permit ends with the visit', choice({ tourists: [permit('2026-05-01')] }, { hmtAndOtherFlag: 1 }), undefined],
  ['a permit ends before', choice({ tourists: [permit('2026-04-30')] }, { hmtAndOtherFlag: 1 }), '游客【游客2】的证件有效期为【2026-04-30】'],
  ['a certificate ends before', choice({ tourists: [permit('2026-04-30')] }, { specialDocumentFlag: 1 }), '在游玩日当日已过期'],
])('checks an order where %s', (_, order, says) => {
  // The fragment may stand in whichever field of the obstacle, so the whole of it is searched as
  // JSON.
  const obstacle = obstacleTo(order)
  if (says) expect(JSON.stringify(obstacle)).toContain(says)
  else expect(obstacle).toBeUndefined()
})

it('keeps chips under the finger, and shows everybody who was chosen elsewhere', () => {
  // The chosen '6' comes first, and the three places left of four are filled from the start of the
  // list.
  const shown = chipIds(people, ['6'], 4)
  expect(shown).toEqual(['6', '1', '2', '3'])
  // '2' has a chip already, so the very same array must come back: `toBe` compares identity, which
  // an equal copy would fail.
  expect(chipIds(people, ['6', '2'], 4, shown)).toBe(shown)
  // Five are chosen for four places. All five are shown, and nobody else fills up the row.
  expect(chipIds(people, ['4', '5', '6', '7', '8'], 4, shown)).toEqual(['4', '5', '6', '7', '8'])
})

it('lets one person in once, whatever his documents, and nobody over the limit', () => {
  // The first two share the card 'A': one person with two documents.
  const holders = [guest('teacher', { cardId: 'A' }), guest('student', { cardId: 'A' }), guest('other')]
  // With a limit of 1 the student document takes the place of the teacher's, since the person
  // stays the same. The other guest would be a second person, so the choice stays as it was.
  expect(toggledChoice(['teacher'], 'student', holders, 1)).toEqual(['student'])
  expect(toggledChoice(['teacher'], 'other', holders, 1)).toEqual(['teacher'])
})

it('lets days between the bookable ones be closed, and shows a chosen one from further back', () => {
  // The step from April 30 to May 1 leaves no gap, though the month changes; between May 1 and May
  // 4 two days are closed.
  expect(closedDays(['2026-04-30', '2026-05-01', '2026-05-04'])).toEqual(['2026-05-02', '2026-05-03'])
  expect(closedDays([])).toEqual([])
  // In the first call 5 isn't among the first three, so it is added as a fourth. In the second, 3
  // isn't among the first two, so one entry is kept and 3 follows it. In the third, 2 is there
  // already, and the first two stay as they are.
  expect([chipsOf([1, 2, 3, 4, 5], 5, 3), chipsOf([1, 2, 3], 3, 2, 1), chipsOf([1, 2, 3], 2, 2, 1)]).toEqual([[1, 2, 3, 5], [1, 3], [1, 2]])
})

const ready = { flag: 1, cashStageResultVO: { cashStageUrl: 'https://pay' } }
// `toMatchObject` ignores further fields, such as a `failure` that is undefined, so the rows name
// just what counts. The last three show how a failed order is read: the next step sets the
// button's text and whether it goes back, '好的' stands in without one, and a `redirectType` turns
// it into an appeal.
it.each([
  [{ flag: 0 }, { flag: 0 }],
  [ready, { flag: 1, cashStageUrl: 'https://pay' }],
  [{ ...ready, noPayment: true }, { flag: 1, noPayment: true }],
  [{ flag: -1, nextStepMethod: 'RETURN' }, { flag: -1, failure: { now: 'refused', confirmText: '返回', goesBack: true } }],
  [{ flag: -1 }, { flag: -1, failure: { now: 'refused', confirmText: '好的', goesBack: false } }],
  [{ flag: -1, redirectType: 'APPEALING_LIST' }, { flag: -1, failure: { now: 'appeal', isListed: true } }],
])('reads %o', (data, progress) => expect(progressOf({ errorCode: '00000', data })).toMatchObject(progress))

it('lets an activity explain a refusal, and takes no other one for an answer', () => {
  // A code that doesn't count as success. `progressOf` looks at the next step before it checks the
  // code, so an activity is still read from such an answer, while data that looks ready for
  // payment throws.
  const refusal = (data: object) => ({ errorCode: '50022', data })
  const failure = { now: 'activity', message: '先参加活动' }
  // The data has no flag of its own; the −1 is set by `progressOf` for an activity.
  expect(progressOf(refusal({ nextStepMethod: 'REDIRECT', message: '先参加活动' }))).toMatchObject({ flag: -1, failure })
  expect(() => progressOf(refusal(ready))).toThrow()
})

it('shows names as text where it explains a refusal', () => {
  const activityPermissionUseDTO = { result: [{ ownerName: '<img src=x>', failReasons: [{ code: '6001' }] }] }
  // This next step makes `progressOf` build `html`; with 'REDIRECT' it would stay undefined. The
  // name must come out escaped, as the dialog is given this text as HTML.
  const read = progressOf({ errorCode: '00000', data: { nextStepMethod: 'REDIRECT_FRONTEND', activityPermissionUseDTO } })
  expect(read.failure).toMatchObject({ html: expect.stringContaining('&lt;img src=x&gt;') })
})

const open = { scenicId: '', isShowCoupon: true }
// The base ticket takes coupons, and a row changes one side of it. A commission flag of 1 excludes
// it together with settlement type 2, not with 1. In the last two rows the code withholds coupons:
// that counts for a ticket of its own spot '1001', but not when the code belongs to '1002'.
it.each([
  [{}, open, true],
  [{ belongScenicId: undefined }, open, false],
  [{ commissionRatioFlag: 1, settlementType: 2 }, open, false],
  [{ commissionRatioFlag: 1, settlementType: 1 }, open, true],
  [{ currentPrice: 0 }, open, false],
  [{ productType: 3 }, open, false],
  [{}, { scenicId: '1001', isShowCoupon: false }, false],
  [{}, { scenicId: '1002', isShowCoupon: false }, true],
])('offers coupons for %o after the code %o: %s', (more, entry, offered) => {
  // `more` is spread last, so an explicit undefined in a row removes the default spot.
  expect(takesCoupons({ belongScenicId: '1001', currentPrice: 100, productType: 1, ...more }, entry)).toBe(offered)
})

it('names documents in their order', () => {
  // An object lists integer-like keys by rising number, however they are written, so the order of
  // this literal has no influence. Four codes give three names, because a code without a name is
  // left out.
  expect(handleSpecialDocument({ 3006: 1, 1002: 1, 6001: 1, 9999: 1 })).toBe('【合作企业职工】或【学生证】或【医师证】')
})

const agency = (more: object = {}) => ({ id: '1', auditStatus: 3, enabled: 1, ...more })
// The base agency may buy, which shows as no title. Where status 10 meets a disabled agency, the
// message of the status wins over '【停用】'. A sub-administrator is stopped when his own flag is
// false, although the agency itself is in order.
it.each([
  [agency(), undefined],
  [agency({ auditStatus: 2 }), '未审核通过'],
  [agency({ auditStatus: 10, enabled: 0 }), '【作废】'],
  [agency({ enabled: 0 }), '【停用】'],
  [agency({ subAdminFlag: true, subAdminEnable: false }), '子管理员已被停用'],
  [agency({ subAdminFlag: true, subAdminEnable: true }), undefined],
])('lets the agency %o buy unless %s', (one, says) => {
  // `says &&` passes undefined through, so one comparison serves the rows with a message and those
  // without.
  expect(agencyGate(one, () => undefined)?.title).toEqual(says && expect.stringContaining(says))
})

it('shows the audit to an administrator alone', () => {
  const waiting = agency({ auditStatus: 1 })
  expect(agencyGate(waiting, () => undefined)).toMatchObject({ confirmText: '查看审核列表' })
  // The agency and its audit status are the same as above; being a sub-administrator is what takes
  // the way to the audit list away and leaves a single button to close.
  expect(agencyGate({ ...waiting, subAdminFlag: true, subAdminEnable: true }, () => undefined)).toMatchObject({ hideCancel: true, confirmText: '关闭' })
})
