/*
 * Holds the wording of the refund terms and the choice of rules to fixed texts, with products that
 * carry just the fields a case needs.
 */
import { expect, it } from 'vitest'
import type { RouteProductDetail } from '@/core/apis/road/products'
import { refundRule, serviceRules } from './service-rules'

/**
 * `businessTypeId` decides which terms apply; the last one is neither ticket nor coupon.
 */
const [ticket, coupon, goods] = [{ businessTypeId: '1' }, { businessTypeId: '3' }, { businessTypeId: '5' }]

// In the first row a refusal silences the other settings. An `autoCheckDays` of 0 is still said,
// `returnDays` means nothing for goods, and without `returnSet` there is no text.
it.each<[string, Partial<RouteProductDetail>]>([
  ['不可退款', { ...ticket, returnSet: 0, returnDays: 3, autoCheckDays: 1, expireSetting: 0 }],
  ['可退款 · 无需审核 · 距离游玩日1天18:00前可退，游玩日当日不可退', { ...ticket, returnSet: 1, returnDays: 1, returnTime: '18:00' }],
  ['可退款 · 需审核后退款 · 游玩日当日可退', { ...ticket, returnSet: 2 }],
  ['可退款 · 无需审核 · 距离游玩日3天可退 · 过期0日自动检票', { ...ticket, returnSet: 1, returnDays: 3, autoCheckDays: 0, expireSetting: 1 }],
  ['可退款 · 需审核后退款 · 7天内可退款', { ...coupon, returnSet: 2, returnDays: 7 }],
  ['可退款 · 无需审核', { ...goods, returnSet: 1, returnDays: 7 }],
  ['', goods],
])('says when money comes back: %s', (text, product) => {
  expect(refundRule({ id: '1', ...product })).toBe(text)
})

// A limit with `limitType` 0 and a least quantity of 1 say nothing. In the last row an explanation
// of refunds alone makes no list.
it.each<[Partial<RouteProductDetail>, string[]]>([
  [{ ...goods, purchaseQuantiyAtMost: 2, limitType: 0, purchaseQuantiyAtLeast: 1, freeShipping: 0 }, []],
  [{ ...goods, purchaseQuantiyAtMost: 2, limitType: 1 }, ['每人限购2单']],
  [{ ...goods, purchaseQuantiyAtMost: 2, limitType: 2, purchaseQuantiyAtLeast: 3 }, ['每单限购2份', '3份起购']],
  [{ ...ticket, limitIdDays: 30, limitIdNum: 2, idMaxNumber: 1 }, ['每人每30天限购2份\n每人每个游玩日限购1份']],
  [
    { ...ticket, purchaserSetting: { limitCardDays: 7, limitCardNum: 1 }, visitorSetting: { limitTripMaxNum: 1 } },
    ['预订人下单日每7天限购1份', '游客每个游玩日限购1份'],
  ],
  [{ refundRulesText: '因天气停团的，全额退款。' }, []],
])('lists what holds: %j', (product, texts) => {
  expect(serviceRules({ id: '1', ...product }).map(({ text }) => text)).toEqual(texts)
})
