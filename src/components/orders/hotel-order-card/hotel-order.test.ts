/*
 * Checks how a hotel order's codes become a text, a look and buttons, and how a raw row becomes
 * what the card shows. The same number means different things by order type, so the table names
 * the type first.
 */
import { expect, it, vi } from 'vitest'
import { hotelOrderStatusClass, hotelOrderStatusText } from '@/core/enums/hotel-order'
import { hotelOrderOffers, normalizeHotelOrderRow } from './hotel-order'

const [HOT, TXFC, PMS] = [1, 2, 10]

// State 9 with refund 3 offers `intervene` for HOT but just `refundRecords` for TXFC. The flag for
// refund records is set in each row, yet HOT never offers them.
it.each([
  [HOT, 1, undefined, '待付款', 'active', 'cancel pay'],
  [HOT, 6, undefined, '待评价', 'over', 'delete evaluate'],
  [HOT, 8, undefined, '已完成', 'active', 'delete'],
  [HOT, 9, 3, '卖家拒绝退款', 'failed', 'intervene'],
  [HOT, 9, 6, '已退款', 'over', ''],
  [HOT, 9, undefined, '售后中', 'active', ''],
  [TXFC, 10, undefined, '待付款', 'active', 'cancel pay refundRecords'],
  [TXFC, 21, undefined, '待核销', 'active', 'refundRecords refund'],
  [PMS, 21, undefined, '待使用', 'active', 'refundRecords refund'],
  [PMS, 22, undefined, '预订失败', 'failed', 'refundRecords refund'],
  [TXFC, 23, undefined, '待评价', 'over', 'refundRecords evaluate'],
  [TXFC, 9, 3, '', 'active', 'refundRecords'],
])('an order of type %i in state %i, refund %s: %s', (orderType, orderStatus, refundStatus, text, look, actions) => {
  expect(hotelOrderStatusText(orderType, orderStatus, refundStatus)).toBe(text)
  expect(hotelOrderStatusClass(orderType, orderStatus, refundStatus)).toBe(look)
  expect(hotelOrderOffers({ orderType, orderStatus, refundStatus, showRefundRecords: true }).join(' ')).toBe(actions)
})

// The extension is JSON cut short, which must read as no flag. Nights count by calendar day, so
// leaving at 12:00 still makes 2.
it('shows a stay also where its extension is unreadable', () => {
  const stay = { useStartTime: '2024-05-01', useEndTime: '2024-05-03 12:00:00', actualPaymentPrice: 12_345, extendInfo: '{"show' }
  expect(normalizeHotelOrderRow(stay)).toMatchObject({ nights: 2, showRefundRecords: false })
})

// 1714528800000 is 02:00 UTC, thus 10:00 at UTC+8; Bangkok's own clock would give 09:00.
it.each(['2024-05-01 10:00:00', '1714528800000', 1_714_528_800_000])('tells that an order was placed at %s as the clocks of the province do', (orderTime) => {
  vi.stubEnv('TZ', 'Asia/Bangkok')
  expect(normalizeHotelOrderRow({ orderTime }).orderTime).toBe('2024-05-01 10:00:00')
})
