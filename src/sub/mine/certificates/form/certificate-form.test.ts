// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { blankForm, fieldsOf, validateCertificateForm, validityRangeToBounds, type CertificateForm } from './certificate-form'

/**
 * The key is what `fieldsOf` sends of a photo; the url plays no part in these tests.
 */
const photo = { url: '/a.jpg', key: 'a' }

// Each row is laid over a blank form, whose `schoolType` is Five: the first student counts as a
// college student without saying so. Only the first fault in the order of the checks is told, so a
// row must fill in all that is checked before the one it is after.
it.each<[name: string, type: string, typed: Partial<CertificateForm>, fault: string | undefined]>([
  ['a college student', '1002', { images: [photo], validity: '2024.09-2028.06' }, '在校大学生请填写学信网在线验证码'],
  ['another student', '1002', { images: [photo], schoolType: 6 }, '请选择有效期'],
  ['a whole student', '1002', { images: [photo], schoolType: 6, validity: '2024.09-2028.06' }, undefined],
  ['a teacher', '1003', { images: [photo] }, '请选择证件获取时间'],
  ['a teacher of old', '1003', { images: [photo], acquireTime: 1 }, undefined],
  ['a new teacher', '1003', { results: [photo], acquireTime: 2 }, '请上传教师资格证原件'],
  ['a new teacher without his result', '1003', { images: [photo], acquireTime: 2 }, '请上传教师资格证书电子查询结果或辅助材料'],
  ['a disabled person', '2001', { images: [photo], serialNo: ' ' }, '请输入残疾人证号'],
  ['a guide', '1010', {}, '请上传证件照片'],
])('tells %s what is missing', (_, type, typed, fault) => {
  expect(validateCertificateForm(type, { ...blankForm(), ...typed })).toBe(fault)
})

it('sends of each kind what it has, and nothing of another', () => {
  // Filled for several kinds at once, so that each call below shows which fields its kind picks.
  // `schoolType` stays 5 from the blank form.
  const form: CertificateForm = {
    ...blankForm(),
    results: [photo],
    schoolVerificationCode: 'A8K2',
    acquireTime: 2,
    validity: '2024.09-2028.02',
    serialNo: ' 52 ',
  }
  // 2028 is a leap year, so a validity up to 2028.02 ends on the 29th.
  const term = { validFrom: '2024-09-01 00:00:00', validTo: '2028-02-29 23:59:59' }
  // `serialNo` is emptied because `fieldsOf` adds one that isn't blank whatever the kind.
  expect(fieldsOf('1002', { ...form, serialNo: '' })).toEqual({ schoolType: 5, schoolVerificationCode: 'A8K2', ...term })
  expect(fieldsOf('1003', { ...form, serialNo: '' })).toEqual({ teacherCertAcquireTimeType: 2, teacherCertQueryResultKeys: ['a'] })
  // The number goes out trimmed, ' 52 ' as '52'.
  expect(fieldsOf('2001', form)).toEqual({ serialNo: '52' })
})

it('is valid to the last second of its last month', () => {
  // A range within one month still spans all of it, from its first second to its last.
  expect(validityRangeToBounds('2025.09-2025.09')).toEqual(['2025-09-01 00:00:00', '2025-09-30 23:59:59'])
})
