/** The rules of every form field in the app, by name. */
interface ValidationRule {
  /** What the field is. */
  text: string
  /**
   * Shared by all calls, so it must not carry the g flag: `test()` would then start where the last
   * match ended.
   */
  reg: RegExp
  errText: string
}

export interface ValidationResult {
  /**
   * Can be false while `errText` is empty, so the message alone doesn't tell whether a value
   * passed.
   */
  verify: boolean
  /** What to show under the field; empty when there is nothing to say. */
  errText: string
}

/**
 * One letter or Chinese character of a name. The backslashes are doubled because the text goes
 * through a string before `RegExp` reads it.
 */
const nameCharacter = '[A-Za-z\\u3400-\\u4DBF\\u4E00-\\u9FFF\\uF900-\\uFAFF]'

/**
 * Most patterns are anchored at both ends; `http-url` checks just the start. Each lookahead of the
 * password refuses a value made of one kind alone: "abcdef" fails, "abc123" passes. The identity
 * number is checked for its form, not its calendar or check digit, so February 30 gets through.
 * `satisfies` keeps the literal keys, from which `RuleName` is built.
 */
export const validationRules = {
  'phone-number': { text: '手机号格式', reg: /^1[3-9]\d{9}$/, errText: '手机号输入错误' },
  'sms-code': { text: '短信验证码', reg: /^\d{6}$/, errText: '证码输入错误，请输入6位纯数字' },
  password: {
    text: '密码',
    reg: /^(?!\d+$)(?![a-z]+$)(?![A-Z]+$)(?![^\dA-Za-z]+$).{6,32}$/,
    errText: '包含大小写字母、数字、特殊字符至少2种，且为6-32位',
  },
  'e-mail': { text: '邮箱格式', reg: /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/, errText: '邮箱格式不正确' },
  'id-card': {
    text: '身份证格式',
    reg: /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/,
    errText: '身份证格式不正确',
  },
  'nick-name': { text: '昵称', reg: /^[\u4E00-\u9FA5A-Za-z\d_]{2,12}$/, errText: '昵称输入错误，请按照页面提示规则输入' },
  name: {
    text: '姓名',
    reg: new RegExp(`^${nameCharacter}{1,20}(·${nameCharacter}{1,20})?$`),
    errText: '不允许输入除“·”之外的特殊字符',
  },
  'http-url': { text: '链接', reg: /^https?:\/\//, errText: '抱歉，访问地址错误，请联系管理员' },
} satisfies Record<string, ValidationRule>

/**
 * One object serves every value that passes, so callers must not change it.
 */
const passed: ValidationResult = { verify: true, errText: '' }
const failed = (errText = ''): ValidationResult => ({ verify: false, errText })

/**
 * Each pattern is sought anywhere in the value, so the number of hits is the number of kinds:
 * "abcd" has one, "abc_" two.
 */
const userNameKinds = [/_/, /[\u4E00-\u9FA5]/, /[A-Za-z]/, /\d/]

/**
 * The first check that fails gives the message, so the order matters: "abc" is told about its
 * length, and "abc!", long enough with four, about its characters.
 */
function checkUserName(value: string): ValidationResult {
  if (!value) return failed()
  if (value.length < 4) return failed('用户名长度至少4位')
  if (value.length > 16) return failed('用户名不能超过16位')
  if (!/^[\u4E00-\u9FA5\dA-Za-z_]+$/.test(value)) {
    return failed('用户名必须是数字、中英文字符、下划线组成，不能包含其他特殊字符')
  }
  if (userNameKinds.filter((kind) => kind.test(value)).length < 2) {
    return failed('用户名必须至少包含数字、中文字符、英文字符、下划线中的两种类型')
  }
  return passed
}

function checkNameLength(value: string): ValidationResult {
  if (!value) return failed('请输入姓名')
  if (value.length < 2 || value.length > 20) return failed('姓名输入错误，请输入2-20个字以内的中英文字符')
  return passed
}

/** Rules that say more than one thing about a value. */
const checks = {
  'zh-cn-name': checkNameLength,
  /** A phone number will do as well. */
  'user-name': (value: string) =>
    /^\d+$/.test(value) ? checkPattern(value, validationRules['phone-number']) : checkUserName(value),
  'only-user-name': checkUserName,
}

/**
 * `checks` names this above its declaration; that works because the call happens only when a value
 * is validated, after the module has loaded.
 */
const checkPattern = (value: string, { reg, errText }: ValidationRule) => (reg.test(value) ? passed : failed(errText))

export type RuleName = keyof typeof validationRules | keyof typeof checks

/** A rule that doesn't exist accepts nothing. */
export function validateValue(value: string, name: RuleName): ValidationResult {
  if (name in checks) return checks[name as keyof typeof checks](value)
  const rule = validationRules[name as keyof typeof validationRules]
  // The type rules out a missing rule, but a name that arrives as unchecked text can still lead
  // here.
  return rule ? checkPattern(value, rule) : failed()
}
