/*
 * Builds the checks for names, identity numbers and text message codes, and puts them together for
 * the sub-manager form. Each check is a field, whether it is wrong and what to say; nothing is
 * thrown or shown here. An empty value can fail several checks of its field, so the one for a
 * missing value stands first.
 */
import type { SubManagerAddBody } from '@/core/apis/sub-managers'
import { validateValue } from '@/core/utils/validation'

/** What is wrong with the fields that both forms of this area have; the label names the field in the message. */
type Check<Field extends string> = [field: Field, isWrong: boolean, message: string]

/**
 * Spaces around the name don't count, but a name of spaces only is missing.
 */
export function nameChecks<Field extends string>(field: Field, value: string, label: string): Check<Field>[] {
  const { verify, errText } = validateValue(value.trim(), 'zh-cn-name')
  return [
    [field, !value.trim(), `请输入${label}`],
    [field, !verify, errText],
  ]
}

/**
 * The number is trimmed for checking only; tidyIdNumber makes the form that is sent.
 */
export const idNumberChecks = <Field extends string>(field: Field, value: string, label: string): Check<Field>[] => [
  [field, !value.trim(), `请输入${label}`],
  [field, !validateValue(value.trim(), 'id-card').verify, '身份证格式不正确'],
]

/**
 * Not trimmed: exactly six digits pass, so "123456 " is wrong.
 */
export const smsCodeChecks = <Field extends string>(field: Field, value: string, label: string): Check<Field>[] => [
  [field, !value, `请输入${label}`],
  [field, !/^\d{6}$/.test(value), '请输入6位有效的验证码'],
]

/** As services keep it. */
export const tidyIdNumber = (value: string) => value.trim().toUpperCase()

/**
 * Lists the checks in the order of the fields. The user id isn't among them; the form's submit
 * looks at it separately.
 */
export const subManagerFormRules = (form: SubManagerAddBody): Check<keyof SubManagerAddBody>[] => [
  ['travelAgencyId', !form.travelAgencyId, '请选择所属旅行社'],
  ['subAdminMobile', !form.subAdminMobile, '请输入子管理员电话'],
  ['subAdminMobile', !validateValue(form.subAdminMobile, 'phone-number').verify, '请正确输入手机号'],
  ...nameChecks('subAdminName', form.subAdminName, '子管理员姓名'),
  ...idNumberChecks('subAdminIdCard', form.subAdminIdCard, '子管理员身份证号'),
  ...smsCodeChecks('smsVerifyCode', form.smsVerifyCode, '子管理员电话短信验证码'),
]
