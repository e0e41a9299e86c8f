/*
 * Runs the form's checks at different levels: whether the needed fields are filled in, and which
 * complaint comes first once the form is tidied.
 */
import { expect, test } from 'vitest'
import { RealNameMethod } from '@/core/enums/person'
import { faultOf, isFilledIn, tidied } from './certification'

const { nameIdCard, idCardPicture, operatorThreeRequire } = RealNameMethod
/**
 * The spaces around the name and the small x are there for `tidied` to put right.
 */
const person = { name: ' 石成 ', idCard: '52220119930115003x', mobile: '', photoUrl: '' }

test.each([
  [nameIdCard, {}, true],
  [operatorThreeRequire, {}, false],
  [operatorThreeRequire, { mobile: '1' }, true],
  [idCardPicture, { mobile: '1' }, false],
  [idCardPicture, { mobile: '1', photoUrl: '/me.jpg' }, true],
])('level %i with %o is filled in: %s', (level, facts, complete) => {
  expect(isFilledIn({ ...person, ...facts }, level)).toBe(complete)
})

// The short number 138 passes at `nameIdCard`, because `needed` has no entry for that level.
test.each([
  [nameIdCard, {}, ''],
  [nameIdCard, { name: ' 石 ' }, '姓名输入错误，请输入2-20个字以内的中英文字符'],
  [nameIdCard, { idCard: '522201930115003' }, '身份证格式不正确'],
  [nameIdCard, { mobile: '138' }, ''],
  [operatorThreeRequire, { mobile: '138' }, '手机号格式不正确'],
])('at level %i, %o is told "%s"', (level, facts, fault) => {
  expect(faultOf(tidied({ ...person, ...facts }), level)).toBe(fault)
})
