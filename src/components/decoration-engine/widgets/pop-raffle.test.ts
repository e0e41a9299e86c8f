/*
 * Runs `shownPrize` over finished, pending and failed draws and compares what the pop-up would
 * say.
 */
import { expect, test } from 'vitest'
import { DrawStatus, PrizeChannel } from '@/core/enums/lottery'
import { shownPrize } from './pop-raffle'

const { InProgress, Success, Fail } = DrawStatus
const { MarketingCenter, Bazmoqu } = PrizeChannel
/**
 * The two amounts differ on purpose of the check: the expected coupon carries 500, which shows
 * that the inner terms override the outer 1.
 */
const couponDetailDto = { id: '5002', discountAmount: 1, discountConfigList: [{ discountAmount: 500 }] }
const coupon = { ...couponDetailDto, discountAmount: 500 }

// The goods row carries coupon details as well, yet expects no coupon, since goods are shown by
// name.
test.each([
  ['a coupon that has come', { drawStatus: Success, channel: MarketingCenter, couponDetailDto }, { title: '恭喜您抽中', coupon, state: 'ready' }],
  ['a coupon on its way', { drawStatus: InProgress, channel: MarketingCenter, couponDetailDto }, { title: '恭喜您抽中', coupon, state: 'coming' }],
  ['goods of the shop', { drawStatus: Success, channel: Bazmoqu, name: '刺梨汁', couponDetailDto }, { title: '恭喜您抽中', text: '刺梨汁', coupon: undefined, state: 'ready' }],
  ['goods that never came', { drawStatus: Fail, channel: Bazmoqu, name: '刺梨汁', failMsg: '发放失败' }, { title: '温馨提示', text: '发放失败', state: undefined }],
  ['the code of somebody else', { drawStatus: Fail, failMsg: '该抽奖码已被他人使用' }, { title: '温馨提示', text: '该抽奖码已被他人使用', state: undefined }],
])('shows %s', (_, result, shown) => {
  // `toMatchObject` compares only the keys a row lists, so each row names just what matters to its
  // case.
  expect(shownPrize(result)).toMatchObject(shown)
})
