// @vitest-environment happy-dom
import { describe, expect, test } from 'vitest'
import { DecorationJumpType } from '@/core/enums/decoration-jump-type'
import { tabIndexIn } from './tab-option'
import { reachedAnchor } from './use-anchor-scroll-spy'
import { widgetInlineStyle } from './widget-style'
import { headerBlur } from './widgets/swiper'
import { swiperPages } from './widgets/grid'
import { pictureOn } from './widgets/picture-event'
import { afterClaim, couponFace, inRows } from './widgets/coupon-wallet'
import { mayPop, markPopped, popJump, type PopData } from './widgets/pop-view'
import { showcaseRows } from './widgets/product-showcase'
import { findWidgetTags, goodsCard } from './widgets/strategy'

// All cases have four tabs. "12-1" doesn't count for widget 2, since the id must stand at the very
// start, and "a-b-3" works because the whole id is cut off, dashes included. Index 9 lies beyond
// the tabs, and "1-2" isn't a plain number, so both fall back to 0.
test.each([
  ['12-2', 12, 2],
  ['12-1', 2, 0],
  ['a-b-3', 'a-b', 3],
  ['12-9', 12, 0],
  ['12-', 12, 0],
  ['12-1-2', 12, 0],
  [undefined, 12, 0],
])('the option %s begins widget %s on tab %i', (option, widgetId, index) => {
  expect(tabIndexIn(option, widgetId, 4)).toBe(index)
})

// The line is at 88, and one more px is tolerated. With tops -300, 40 and 500, the first two have
// reached it and 40 is the lower, so index 1 wins. With 40 before -300 the same comparison keeps
// index 0, whatever the order of the tabs.
test.each([
  ['the first at the very top, wherever the widgets are', [50, 400], 0, 0],
  ['the last that reached the line', [-300, 40, 500], 600, 1],
  ['also when the tabs stand in another order than the widgets', [40, -300, 500], 600, 0],
  ['the last that was passed, though it has left the screen', [-900, 300], 600, 0],
  ['none before the first is reached', [200, 300], 600, undefined],
  ['not one that is not drawn', [undefined, 20], 600, 1],
])('an anchor strip shows %s', (_, tops, scrollTop, expected) => {
  // An undefined top stands for a widget that isn't drawn; its index still counts, so the tabs
  // after it don't shift.
  const places = tops.map((top) => (top === undefined ? undefined : { top }))
  expect(reachedAnchor(places, 88, scrollTop)).toBe(expected)
})

// A layer above 999 is cut to 999 unless the widget is modal; 0 is kept and a missing one becomes
// 1. Lengths double on the way to rpx, so 7.5 becomes 15, and a font of 15 becomes 30 with a line
// height of 45, one and a half times that.
test.each([
  [{ zIndex: 1200 }, false, { zIndex: '999' }],
  [{ zIndex: 1200 }, true, { zIndex: '1200' }],
  [{ zIndex: 0 }, false, { zIndex: '0' }],
  [{}, false, { zIndex: '1' }],
  [{ marginTop: 7.5, fontSize: 15 }, false, { marginTop: 'calc(15 * var(--rpx))', fontSize: 'calc(30 * var(--rpx))', lineHeight: 'calc(45 * var(--rpx))' }],
])('the common settings %o (modal: %s) give the style %o', (commonProps, isModal, style) => {
  expect(widgetInlineStyle({ id: 1, name: 'Title', commonProps, configure: { renderer: { isModal } } })).toMatchObject(style)
})

// Differs from the missing layer above, which gives '1': here the key must be absent altogether.
test('a blank layer sets none', () => {
  expect(widgetInlineStyle({ id: 1, name: 'Title', commonProps: { zIndex: '' } })).not.toHaveProperty('zIndex')
})

// Arrangement 0 puts one line on a page, 2 puts two lines, and 1 puts everything on a single page.
// Twelve icons thus make 5, 5, 2 or 10, 2 or 12.
test.each([
  [12, 0, [5, 5, 2]],
  [12, 2, [10, 2]],
  [12, 1, [12]],
  [0, 0, []],
])('%i icons, five in a line, arranged as %i, make pages of %o', (count, arrangeModel, sizes) => {
  // The leading null must not take up a place, and with no icons besides it there must be no page
  // at all.
  const list = [null, ...Array.from({ length: count }, (_, id) => ({ id }))]
  expect(swiperPages(list, 5, arrangeModel).map(({ length }) => length)).toEqual(sizes)
})

test.each([
  ['the newest date that has come', ['2026-12-01', '2026-12-10', '2026-12-20', ''], 1],
  ['the one without a date before the first', ['', '2026-12-20'], 0],
  ['its own without either', ['2026-12-20'], undefined],
])('a dated picture is %s', (_, dates, shown) => {
  // The url is the index of its entry, so the result tells which one was picked.
  const iconUrlList = dates.map((date, index) => ({ date, url: String(index) }))
  const item = { iconUrl: 'own', handoffByDate: 1, iconUrlList }
  expect(pictureOn(new Date('2026-12-15'), item)).toBe(shown === undefined ? 'own' : String(shown))
})

// The widget id is a number here and text in the labels, and the two must still match. Of two
// entries for the same tab the later wins, and a label without a name is dropped.
test.each([
  ['the tab', 7, 'a', [{ id: '2', name: 'late' }]],
  ['the widget itself', 7, undefined, [{ id: '1', name: 'all' }]],
  ['another widget', 8, undefined, []],
])('the labels are those of %s', (_, widgetId, tabId, labels) => {
  const text = JSON.stringify([
    { comId: '7', tags: [{ id: '1', name: 'all' }, { id: '3' }] },
    { comId: '7', subComId: 'a', tags: [{ id: '9', name: 'early' }] },
    { comId: '7', subComId: 'a', tags: [{ id: '2', name: 'late' }] },
  ])
  expect(findWidgetTags(widgetId, tabId, text)).toEqual(labels)
})

// Far enough down the answer is undefined, not 0, so callers have to tell "no blur value" from "no
// blur".
test.each([
  [5, 0],
  [100, 15],
  [999, 165],
  [1200, undefined],
])('a page scrolled by %i px blurs its header by %s px', (scrollTop, blur) => expect(headerBlur(scrollTop)).toBe(blur))

describe('a pop-up', () => {
  // The time is passed in, so the outcome doesn't hang on the clock. Both moments lie inside the
  // window of the pop-up below, which leaves the frequency alone to decide between them.
  const now = new Date('2026-12-25T10:00:00')
  const tomorrow = new Date('2026-12-26T10:00:00')
  const pop: PopData = {
    id: 7,
    popupFrequency: 1,
    popupTargetType: 1,
    availableStartTime: '2026-12-01 00:00:00',
    availableEndTime: '2026-12-31 00:00:00',
  }
  const user = { userId: '1', birthday: '', createTime: '2026-12-20 08:00:00', memberInfoVO: { currentGrade: 2 } }
  // Each call makes a separate store, so marks carry over only where a test hands on the same one.
  const memory = (seen: Record<string, unknown> = {}) => ({
    read: (key: string) => seen[key],
    write: (key: string, value: unknown) => void (seen[key] = value),
  })

  // Each case changes the base pop-up, which may show. An empty end closes the window instead of
  // leaving it open. A user created at the very moment of the limit still counts as new; a guest
  // never does, and grade 0 isn't a membership.
  test.each([
    ['for all', {}, user, true],
    ['without a window', { availableEndTime: '' }, user, false],
    ['before its window', { availableStartTime: '2026-12-25 11:00:00' }, user, false],
    ['for users newer than a day', { popupTargetType: 2, newUserRegisterTime: '2026-12-20 08:00:00' }, user, true],
    ['for newer users', { popupTargetType: 2, newUserRegisterTime: '2026-12-21 08:00:00' }, user, false],
    ['for new users, to a guest', { popupTargetType: 2, newUserRegisterTime: '2026-12-20 08:00:00' }, undefined, false],
    ['for members', { popupTargetType: 3 }, user, true],
    ['for members, to a user without a grade', { popupTargetType: 3 }, { ...user, memberInfoVO: { currentGrade: 0 } }, false],
  ])('%s', (_, change, who, shows) => {
    expect(mayPop({ ...pop, ...change }, who, memory(), now)).toBe(shows)
  })

  // The pop-up is marked as seen once, then asked about at the same moment and again a day later.
  // Frequency 1 refuses both, 2 allows both, and 3 allows only the next day.
  test.each([
    ['once', 1, false, false],
    ['on each entry', 2, true, true],
    ['once a day', 3, false, true],
  ])('comes back %s', (_, popupFrequency, today, nextDay) => {
    const marks = memory()
    const timed = { ...pop, popupFrequency }
    markPopped(timed, marks, now)
    expect([mayPop(timed, user, marks, now), mayPop(timed, user, marks, tomorrow)]).toEqual([today, nextDay])
  })

  // A mark left by pop-up 7 also holds back pop-up 8 for a guest, even though 8 may show on each
  // entry. The same marks don't stop a logged-in user.
  test('is the only one that a guest sees', () => {
    const marks = memory()
    markPopped(pop, marks, now)
    const other = { ...pop, id: 8, popupFrequency: 2 }
    expect([mayPop(other, undefined, marks, now), mayPop(other, user, marks, now)]).toEqual([false, true])
  })

  // The target may be JSON or plain text. A link is taken out of its JSON wrapper, or used as it
  // stands when it doesn't parse. An essay's "12" would parse as a number but has to stay text.
  test.each([
    [DecorationJumpType.FORWARD_Link, '{"jumpTarget":"https://a.b/c","isLogin":1}', 'https://a.b/c'],
    [DecorationJumpType.FORWARD_Link, 'https://a.b/c', 'https://a.b/c'],
    [DecorationJumpType.FORWARD_PAGE, '{"id":"3"}', { id: '3' }],
    [DecorationJumpType.FORWARD_ESSAY, '12', '12'],
  ])('leads for %s and %s to %o', (jumpType, jumpTarget, content) => {
    expect(popJump({ jumpType, jumpTarget }).content).toEqual(content)
  })
})

describe('a coupon wallet', () => {
  // Types 1 and 2 carry amounts in hundredths, so 1250 reads 12.5, while type 3 is shown as it is.
  // A meetPrice is in hundredths for type 3 too: 10,000 reads 100. Without one, type 2 asks for
  // one hundredth more than its amount, 10.01 for 10.
  test.each([
    [{ couponType: 2, couponAmount: 1000 }, '10', '满10.01可用'],
    [{ couponType: 1, couponAmount: 1250, meetPrice: 0 }, '12.5', '满0可用'],
    [{ couponType: 3, couponAmount: 8.5 }, '8.5', '无门槛'],
    [{ couponType: 3, couponAmount: 8.5, meetPrice: 10_000 }, '8.5', '满100可用'],
  ] as const)('says what %j is worth', (coupon, value, threshold) => {
    expect(couponFace({ couponId: '1', ...coupon })).toMatchObject({ value, threshold })
  })

  // Both coupons have the same couponId, so only thirdSceneId tells them apart. The answer comes
  // in reverse order, yet the shown order stays. A claimed coupon that comes back without
  // userCouponInfoVO is marked as failed, and one missing from the answer is left as it was.
  test('renews the claimed coupon alone, wherever the answer has it', () => {
    const [first, second] = [{ couponId: '1', thirdSceneId: 'a' }, { couponId: '1', thirdSceneId: 'b' }]
    const held = { ...second, userCouponInfoVO: { id: '9' } }
    expect(afterClaim([first, second], [held, first], second)).toEqual([first, held])
    expect(afterClaim([first, second], [held, first], first)).toEqual([{ ...first, receiveFail: true }, second])
    expect(afterClaim([first], [], first)).toEqual([first])
  })

  test('puts the longer row first', () => expect(inRows([1, 2, 3, 4, 5], false)).toEqual([[1, 2, 3], [4, 5]]))
})

// hasMore doesn't simply mean that goods were left out: ten in one row and seven in two rows are
// all shown, and it is still true. With 22 goods, one row keeps 9 and two rows keep 10 and 9.
test.each([
  [9, true, [9], false],
  [10, true, [10], true],
  [22, true, [9], true],
  [0, false, [], false],
  [1, false, [1], false],
  [7, false, [4, 3], true],
  [8, false, [4, 4], false],
  [22, false, [10, 9], true],
])('a showcase of %i goods, in one row %s', (count, isOneLine, lengths, hasMore) => {
  // The entries are all undefined, as only their number matters.
  const shown = showcaseRows(Array.from({ length: count }), isOneLine)
  expect([shown.rows.map((row) => row.length), shown.hasMore]).toEqual([lengths, hasMore])
})

// Prices are in hundredths. A price of 0 counts as missing and gives way to minPrice; any other
// price wins, even when it is higher, as 1500 over 1000.
test.each([
  [{ price: 0, minPrice: 1000 }, '10.00'],
  [{ price: 1500, minPrice: 1000 }, '15.00'],
  [{ minPrice: 1000 }, '10.00'],
])('goods with %o cost %s in a waterfall', (prices, text) => {
  expect(goodsCard(prices).minPriceText).toBe(text)
})
