/*
 * Pins down the checks made before a ticket is bought: the dialog for each of two refusal codes,
 * the reminders by spot and flags, and the moment at which the sale starts.
 */
import { expect, it } from 'vitest'
import type { ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { isBeforeSale, refusalDialog, reminderOf } from './buy-checks'

const buyFirst = () => {}

it('explains what must be settled first, whatever the names hold', () => {
  // The name ends up in HTML, so its angle brackets must arrive escaped.
  expect(refusalDialog('50027', { name: '<img src=x>' }, buyFirst)).toMatchObject({
    html: '暂不可购买此商品。<br><br>购买此商品，需先下单购买商品【&lt;img src=x&gt;】。',
    confirmText: '去购票',
    confirm: buyFirst,
  })
  expect(refusalDialog('50025', { status: 19 }, buyFirst)?.html).toMatch(/^您已有【待使用】的本商品订单。/)
  // An unknown code gives no dialog, which lets the caller show the message of the service.
  expect(refusalDialog('50001', {}, buyFirst)).toBeUndefined()
})

const yuntai = '1838399432625889281'
const getuhe = '1916693956861370370'

// The first spot looks at `specialDocumentFlag` alone. The second also accepts a '1' anywhere in
// `visitorSettingType`, so '10' reminds and '00' doesn't.
it.each<[ScenicProductDetail, RegExp | undefined]>([
  [{ belongScenicId: yuntai, specialDocumentFlag: 1 }, /提前24小时/],
  [{ belongScenicId: yuntai, specialDocumentFlag: 0, visitorSettingType: '01' }, undefined],
  [{ belongScenicId: getuhe, visitorSettingType: '10' }, /携带本人身份证件原件/],
  [{ belongScenicId: getuhe, specialDocumentFlag: 1, visitorSettingType: '00' }, /携带本人身份证件原件/],
  [{ belongScenicId: getuhe, visitorSettingType: '00' }, undefined],
  [{ belongScenicId: '1001', specialDocumentFlag: 1 }, undefined],
])('reminds buyers of %o', (product, text) => {
  const reminder = reminderOf(product)
  if (text) expect(reminder).toMatch(text)
  else expect(reminder).toBeUndefined()
})

it('sells from the minute that was announced', () => {
  const product = { saltBeginTime: '2026-05-01 09:00:00' }
  expect(isBeforeSale(product, new Date('2026-05-01T08:59:59'))).toBe(true)
  // The comparison is strict: at exactly 09:00:00 the start no longer lies ahead.
  expect(isBeforeSale(product, new Date('2026-05-01T09:00:00'))).toBe(false)
  expect(isBeforeSale({})).toBe(false)
})
