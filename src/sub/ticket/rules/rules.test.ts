/*
 * Pins the exact wording that the rule modules make of product and ticket records, from return
 * times and service labels to purchase limits, refund fees and notes. Many cases are tables of a
 * record and its expected text, so a changed comma or space in a phrase fails here. Records hold
 * just the fields that a case needs, with shared pieces spread into them. The purchase limits get
 * a fixed day, so their results don't move with the calendar.
 */
import { describe, expect, it } from 'vitest'
import type { PersonSetting, ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { ScenicBusinessTypeId } from '@/core/enums/scenic'
import { RefundFeeType, RefundRuleTimeType, ReturnTimeFlag } from '@/core/enums/scenic-refund'
import { buildPurchaseLimitRows } from './purchase-limits'
import { refundFeeSentence, refundTables } from './refund-steps'
import { returnTimeText } from './return-time'
import { buildProductServiceLabels } from './service-labels'
import { purchaseNotes, refundNotes } from './ticket-notes'

const { day, start, end } = ReturnTimeFlag

// returnDays 0 takes the same branch as a missing returnDays: the ticket goes back on the day of
// the visit itself, with the time if there is one. A record without a flag gives no text.
it.each([
  [{ returnTimeFlag: start }, '所选游玩日期及场次开始前可退'],
  [{ returnTimeFlag: end }, '所选游玩日期及场次结束前可退'],
  [{ returnTimeFlag: day, returnDays: 2, returnTime: '18:00' }, '距离游玩日2天18:00前可退，游玩日当日不可退'],
  [{ returnTimeFlag: day, returnDays: 2 }, '距离游玩日2天可退，游玩日当日不可退'],
  [{ returnTimeFlag: day, returnDays: 0, returnTime: '18:00' }, '游玩日当日18:00前可退'],
  [{ returnTimeFlag: day }, '游玩日当日可退'],
  [{}, ''],
])('tells until when a ticket goes back: %o', (rules, text) => {
  expect(returnTimeText(rules)).toBe(text)
})

const ticket = { businessTypeId: ScenicBusinessTypeId.ticket }
const coupon = { businessTypeId: ScenicBusinessTypeId.coupon }
/**
 * Spread into settings with and without real names: the service labels word these numbers even at
 * needRealName 0, while the purchase limit rows and the visitor note leave them out.
 */
const limits = { limitCardDays: 30, limitCardNum: 2, limitTripMaxNum: 1 }

describe('service labels', () => {
  // returnSet 2 is worded as refundable, like 1. A refund fee puts 有条件退 in place of the return
  // time, and at showReturnDays 0 neither shows. The same maximum of 5 is a limit per order for
  // the ticket, but per person for the coupon with limitType 1.
  it.each<[string, ScenicProductDetail, string | undefined]>([
    ['退款规则', { ...ticket, returnSet: 0, expireSetting: 1, autoCheckDays: 3 }, '不可退款（具体退款规则以景区为准） · 过期3日自动检票'],
    ['退款规则', { ...ticket, returnSet: 1, showReturnDays: 1, refundApplyFeeFlag: 1, returnTimeFlag: day }, '可退款（具体退款规则以景区为准） · 有条件退'],
    ['退款规则', { ...ticket, returnSet: 2, showReturnDays: 1, returnTimeFlag: start }, '可退款（具体退款规则以景区为准） · 所选游玩日期及场次开始前可退'],
    ['退款规则', { ...ticket, returnSet: 1, showReturnDays: 0, refundApplyFeeFlag: 1 }, '可退款（具体退款规则以景区为准）'],
    ['退款规则', { ...coupon, returnSet: 1, returnDays: 7, showReturnDays: 1 }, '可退款（具体退款规则以景区为准） · 7天内可退款'],
    ['订单数量限购', { ...ticket, purchaseQuantiyAtMost: 5 }, '每单限购5份'],
    ['订单数量限购', { ...coupon, purchaseQuantiyAtMost: 5, limitType: 1 }, undefined],
    ['ID限购', { ...coupon, purchaseQuantiyAtMost: 5, limitType: 1 }, '每人限购5单'],
    ['ID限购', { ...ticket, limitIdDays: 30, limitIdNum: 8, idMaxNumber: 4 }, '每人每30天限购8份\n每人每个游玩日限购4份'],
    ['预订人限购', { ...ticket, purchaserSetting: { needRealName: 0, ...limits } }, '预订人下单日每30天限购2份\n预订人每个游玩日限购1份'],
    ['游客限购', { ...ticket, visitorSetting: { limitTripMaxNum: 1 } }, '游客每个游玩日限购1份'],
    ['起购规则', { purchaseQuantiyAtLeast: 1 }, undefined],
    ['起购规则', { purchaseQuantiyAtLeast: 2 }, '2份起购'],
  ])('%s of %o', (name, product, text) => {
    // find gives undefined when no label has the title, so an expected undefined means that the
    // label was left out.
    expect(buildProductServiceLabels(product).find(({ title }) => title === name)?.text).toBe(text)
  })
})

/**
 * Without a zone the string is read as local time, as dayjs reads the sale times. The case with a
 * sale from 09:00 on this day shows that hours don't count.
 */
const today = new Date('2026-05-01T08:00:00')
/**
 * A person's row says nothing unless real names are needed, so the visitor cases start from that.
 */
const named = (setting: PersonSetting) => ({ visitorSetting: { needRealName: 1, ...setting } })

describe('purchase limits', () => {
  it.each<[ScenicProductDetail, string[]]>([
    [{}, []],
    [{ saltBeginTime: '2026-05-02 09:00:00', payBeginTime: '08:00', payEndTime: '17:00' }, ['售票时间', '2026-05-02 09:00:00开始销售，17:00停止销售']],
    [{ saltBeginTime: '2026-05-01 09:00:00', payBeginTime: '08:00' }, ['售票时间', '08:00起售']],
    [{ saltBeginTime: '2026-04-30 09:00:00', payEndTime: '17:00' }, ['售票时间', '17:00停止销售']],
    [{ purchaseQuantiyAtLeast: 1 }, ['订单起购', '每单起购数量1份']],
    [{ areaSwitch: 1, areaCodes: [] }, ['来源地限购', '受到购买限制，具体情况请联系当地景区']],
    [{ purchaserSetting: { needRealName: 0, ...limits } }, []],
    [named({ limitAreaCodes: [] }), ['游客限购', '实名制购票']],
    [
      named({ limitSex: 1, ageCalculationType: 1, limitAgeRanges: [{ min: 6, max: 12 }, { min: 60, max: 70 }], limitAreaCodes: [{ areaName: '安顺市' }], ...limits }),
      ['游客限购', '实名制购票，仅限女士进行购买，6~12岁、60~70岁可购买，安顺市受到地区购买限制，具体情况请联系当地景区，游客身份证每30天限购2份，游客每个游玩日限购1份'],
    ],
  ])('%o', (product, row) => {
    // Title and text follow each other in one flat list, so an unexpected second row fails the
    // case as well.
    expect(buildPurchaseLimitRows(product, today).flatMap(({ th, td }) => [th, td])).toEqual(row)
  })
})

describe('refund fees', () => {
  const early = { ruleTimeType: RefundRuleTimeType.dayBefore, refundTime: '前一天', feeRule: '20%' }
  const sameDay = { ruleTimeType: RefundRuleTimeType.buyTime, refundTime: '购票后1小时内', feeRule: '50%' }
  // The same-day row stands first, which shows that the tables are split by ruleTimeType and not
  // by position.
  const steps = { refundFeeType: RefundFeeType.stepsDate, refundFeeRuleDTOS: [sameDay, early] }
  const oneFee = { refundFeeType: RefundFeeType.unifiedCharging, uniformFeeRate: 10 }

  it('says one fee in a sentence', () => {
    expect(refundFeeSentence(oneFee)).toBe('退票统一收取订单实付金额的10%手续费')
    expect(refundFeeSentence({ ...oneFee, feeRule: '收取5元' })).toBe('收取5元')
    expect(refundFeeSentence(steps)).toBe('')
  })

  it('has a table of its own for tickets of the same day where they have rules', () => {
    // With the same-day rules off, their row is dropped and not mixed into the one untitled table.
    expect(refundTables(steps)).toEqual([{ rows: [early] }])
    expect(refundTables({ ...steps, enableSameDayRules: 1 })).toEqual([
      { title: '非游玩日当日购票', rows: [early] },
      { title: '游玩日当日购票', rows: [sameDay] },
    ])
  })
})

it('notes whom a ticket is for, line by line', () => {
  const ages = [{ min: 6, max: 12 }, { min: 60, max: 70 }]
  // The flags are strings here: '1' and '2' have to pass through Number before they match an enum.
  const setting = { needRealName: '1', limitSex: '2', limitAgeRanges: ages, canAreaCodes: [{ areaName: '贵州省' }], ...limits }
  // Icons and folding go unchecked, but there must be exactly these two notes in this order. The
  // entry text is the default, as the record has no enterWay.
  expect(purchaseNotes({ visitorSetting: setting })).toMatchObject([
    { label: '入园方式', text: '扫描识别二维码入园' },
    {
      label: '游客限制',
      text: '实名制购票;\n仅限男士进行购买;\n仅6岁-12岁 、 60岁-70岁可购买；\n仅贵州省可购买；\n游客身份证每 30 天内限购 2 份;\n游客每个游玩日限购 1 份;',
    },
  ])
  // Without real names the visitor note has no text and is filtered out; the default entry note
  // remains.
  expect(purchaseNotes({ visitorSetting: { ...setting, needRealName: '0' } })).toHaveLength(1)
})

// With a fee, its steps show even at returnSet 0, and the return time doesn't. Without a fee,
// returnSet 0 hides the return time too. expireSetting 0 adds the refund note, 1 the check note.
it.each([
  [{ returnSet: 0, refundApplyFeeFlag: 1, showReturnDays: 1, returnTimeFlag: start }, ['退款模式', '有条件退']],
  [{ returnSet: 1, refundApplyFeeFlag: 0, showReturnDays: 1, returnTimeFlag: start, expireSetting: 0, autoCheckDays: 1 }, ['退款模式', '可退时间', '自动退票']],
  [{ returnSet: 0, refundApplyFeeFlag: 0, showReturnDays: 1, returnTimeFlag: start, expireSetting: 1 }, ['退款模式', '自动检票']],
])('notes how a ticket goes back: %o', (notes, labels) => {
  expect(refundNotes(notes).map(({ label }) => label)).toEqual(labels)
})
