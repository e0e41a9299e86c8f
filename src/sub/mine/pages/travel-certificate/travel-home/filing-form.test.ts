/*
 * Checks the way of an agency's filing from the stored application to the form and back to the
 * body that is sent, then the form's rules and the unified code. All but the last test start from
 * one filed application and change copies of it, so they don't depend on their order.
 */
import { expect, it } from 'vitest'
import type { TravelAgencyApplication } from '@/core/apis/travel-agency'
import { toTravelAgencyBody, travelAgencyFormOf, travelAgencyFormRules, unifiedCodeChecks } from './filing-form'

/**
 * Two values are chosen for the tests: the operator's identity number ends in a small x, and the
 * back of the administrator's card is missing.
 */
const filed: TravelAgencyApplication = {
  id: '1',
  auditStatus: 2,
  orgType: 1,
  name: '黔山旅行社',
  unifiedCode: '91520100MA6H2K7101',
  registeredAddress: '林城东路8号',
  areaCode: '520000,520100,520115',
  bizTermType: 2,
  bizTermStart: '2020-01-01',
  bizTermEnd: '2040-01-01',
  bizLicense: 'https://a/1.jpg',
  bizOperatingPermit: 'https://a/2.jpg',
  contractImages: ['https://a/3.jpg', 'https://a/4.jpg'],
  bizOperatorName: '潘志明',
  bizOperatorIdno: '52010219850721057x',
  bizOperatorIdFront: 'https://a/5.jpg',
  bizOperatorIdBackside: 'https://a/6.jpg',
  adminName: '潘志明',
  adminIdno: '520102198507210573',
  adminMobile: '13800000011',
  adminIdFront: 'https://a/7.jpg',
  adminIdBackside: '',
}

it('sends what was filed as it came, but for what can be read in one way only', () => {
  // The id and the audit status are taken out, as the body is expected without them.
  const { id: _id, auditStatus: _status, ...same } = filed
  expect(toTravelAgencyBody(travelAgencyFormOf(filed), filed.adminMobile, true)).toEqual({ ...same, bizOperatorIdno: '52010219850721057X' })
})

// Each row gives the change to the form, the fields that must be sent and those that must be gone.
// A branch drops the operating permit and sends a registration certificate, even an empty one.
it.each([
  ['a branch', { orgType: 2 }, { registrationCert: '' }, ['bizOperatingPermit']],
  ['a term without end', { bizTermType: 1 }, { bizTermType: 1 }, ['bizTermStart', 'bizTermEnd', 'bizTerm']],
])('sends of %s what belongs to it', (_, change, sent, left) => {
  const body = toTravelAgencyBody({ ...travelAgencyFormOf(filed), ...change }, filed.adminMobile)
  expect(body).toMatchObject(sent)
  // toMatchObject overlooks additional fields, so their absence needs its own check.
  for (const field of left) expect(body).not.toHaveProperty(field)
})

it('asks an approved administrator for nothing again', () => {
  const form = travelAgencyFormOf(filed)
  // The same form gives two faults without the flag: the missing picture and the text message
  // code.
  expect(travelAgencyFormRules(form, true)).toEqual({})
  expect(travelAgencyFormRules(form)).toEqual({ adminIdBackside: '请上传身份证国徽面', smsVerifyCode: '请输入短信验证码' })
  // The flag excuses the administrator's fields only; an empty term is still a fault.
  expect(travelAgencyFormRules({ ...form, bizTerm: [] }, true)).toEqual({ bizTerm: '请选择营业期限' })
})

// The second code has 17 characters and fails by length; the third has 18, but a letter O where
// the first has a zero.
it.each([
  ['91520100MA6H2K7101', undefined],
  ['91520100MA6H2K710', '请输入正确位数的18位统一社会信用代码'],
  ['91520100MA6H2K71O1', '统一社会信用代码格式不正确'],
])('reads the code %s', (code, message) => {
  // Takes the first check that fails, so the order of the checks decides the message; a good code
  // gives undefined.
  expect(unifiedCodeChecks(code).find(([, isWrong]) => isWrong)?.[2]).toBe(message)
})
