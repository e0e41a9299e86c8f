// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { realNameInfoOf } from './identity'

const now = 1000

test.each([
  ['nobody', {}, { realNotVerify: true, realPastDue: false, realShowName: '' }],
  ['a citizen', { serialNo: '1', type: '1', surname: '欧阳', name: '娜', validTo: 1 }, { realPastDue: false, realShowName: '**娜' }],
  ['a passport that has run out', { serialNo: '1', type: 2, name: 'Li', validTo: now }, { realNotVerify: false, realPastDue: true, realShowName: '' }],
  ['a passport that holds', { serialNo: '1', type: 2, name: 'Li', validTo: now + 1 }, { realPastDue: false, realShowName: '*i' }],
])('reads the proof of %s', (_, auth, info) => {
  expect(realNameInfoOf(auth, now)).toMatchObject(info)
})
