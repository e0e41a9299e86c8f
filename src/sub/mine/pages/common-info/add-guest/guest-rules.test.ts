/*
 * Checks the faults of the traveller form for seven kinds of document, starting from a blank form
 * and from one that suits them all, and changing single fields of the latter.
 */
import { expect, it } from 'vitest'
import { guestFaults, type GuestFields } from './guest-rules'

const blank: GuestFields = { name: '', surName: '', lastName: '', cardId: '', validateDateEnd: '', nationCode: '', phone: '' }
const filled: GuestFields = {
  name: '安娜',
  surName: 'SCHMIDT',
  lastName: 'ANNA',
  cardId: '52263419900130533X',
  validateDateEnd: '2030-01-01',
  nationCode: 'DEU',
  phone: '13900001111',
}

// The second column holds the fields in the order in which their faults come, so moving a rule in
// `guestFaults` can break these cases.
it.each([
  ['1', 'name cardId phone'],
  ['2', 'name surName lastName cardId validateDateEnd phone'],
  ['3', 'name surName lastName cardId validateDateEnd phone'],
  ['4', 'name cardId validateDateEnd phone'],
  ['5', 'name cardId validateDateEnd phone'],
  ['6', 'name surName lastName cardId validateDateEnd nationCode phone'],
  ['7', 'name surName lastName cardId validateDateEnd phone'],
])('asks holders of document %s for %s', (cardType, fields) => {
  expect(Object.keys(guestFaults(blank, cardType)).join(' ')).toBe(fields)
  expect(guestFaults(filled, cardType)).toEqual({})
})

// The lengths lie at the edges: 21 is one above 20 and 19 one above 18, while 50 is just allowed.
// The form of the number is checked for document 1 alone.
it.each<[cardType: string, change: Partial<GuestFields>, faults: object]>([
  ['1', { cardId: '52263419900130533x' }, {}],
  ['1', { cardId: '522634199013305331' }, { cardId: '格式不正确，请输入正确的身份证号码' }],
  ['3', { cardId: 'E12345678' }, {}],
  ['1', { name: '李'.repeat(21) }, { name: '最多可输入20个字' }],
  ['5', { name: '李'.repeat(50) }, {}],
  ['2', { surName: 'A'.repeat(19) }, { surName: '最多可输入18个字' }],
  ['6', { surName: 'A'.repeat(50) }, {}],
  ['1', { phone: '12900001111' }, { phone: '格式不正确，请输入正确的手机号码' }],
])('checks what is written for document %s: %o', (cardType, change, faults) => {
  // The whole result is compared, so a change may cause the expected fault and no other.
  expect(guestFaults({ ...filled, ...change }, cardType)).toEqual(faults)
})
