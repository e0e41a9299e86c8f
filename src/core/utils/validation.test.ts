/*
 * Puts values through `validateValue` by rule name and compares both the verdict and the message.
 * Rows sit near the limits: 33 characters are one too many for a password, and month 13 spoils an
 * identity number. The same phone number passes as `user-name` but fails as `only-user-name`,
 * which has no way round the two kinds.
 */
import { expect, test } from 'vitest'
import { validateValue, type RuleName } from './validation'

const kinds = '用户名必须至少包含数字、中文字符、英文字符、下划线中的两种类型'
const password = '包含大小写字母、数字、特殊字符至少2种，且为6-32位'

/** The message that a value gets; none when it passes. */
const cases: [RuleName, string, string?][] = [
  ['phone-number', '13800138000'],
  ['phone-number', '12800138000', '手机号输入错误'],
  ['phone-number', '1380013800', '手机号输入错误'],
  ['password', 'abcdef', password],
  ['password', 'abc123'],
  ['password', 'abcDEF'],
  ['password', '      ', password],
  ['password', 'a1'.repeat(16) + 'b', password],
  ['id-card', '52010219900307123X'],
  ['id-card', '52010219900307123x'],
  ['id-card', '520102199013071234', '身份证格式不正确'],
  ['name', '阿依古丽·买买提'],
  ['name', '王 芳', '不允许输入除“·”之外的特殊字符'],
  ['name', '阿·依·古', '不允许输入除“·”之外的特殊字符'],
  ['zh-cn-name', '', '请输入姓名'],
  ['zh-cn-name', '王', '姓名输入错误，请输入2-20个字以内的中英文字符'],
  ['zh-cn-name', 'abcdefghijabcdefghij'],
  ['user-name', '13800138000'],
  ['user-name', '1234', '手机号输入错误'],
  ['only-user-name', '13800138000', kinds],
  ['user-name', 'abc_'],
  ['user-name', 'abcd', kinds],
  ['user-name', 'abc!', '用户名必须是数字、中英文字符、下划线组成，不能包含其他特殊字符'],
  ['user-name', 'abc', '用户名长度至少4位'],
]

test.each(cases)('%s of "%s"', (rule, value, errText = '') => {
  // The verdict is derived from the message, so a value that fails without one can't be a row here
  // and has its own test below.
  expect(validateValue(value, rule)).toEqual({ verify: !errText, errText })
})

test('nothing entered in a user name is not acceptable, and no mistake yet', () => {
  expect(validateValue('', 'user-name')).toEqual({ verify: false, errText: '' })
})
