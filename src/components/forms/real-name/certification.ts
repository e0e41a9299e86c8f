import { RealNameMethod } from '@/core/enums/person'
import { validateValue } from '@/core/utils/validation'

/** What a user fills in to prove who he is. */
export interface CertificationForm {
  name: string
  idCard: string
  mobile: string
  /** Address of his uploaded photo. */
  photoUrl: string
}

const { idCardPicture, operatorThreeRequire } = RealNameMethod
const needed: Record<number, readonly (keyof CertificationForm)[]> = {
  [operatorThreeRequire]: ['mobile'],
  [idCardPicture]: ['mobile', 'photoUrl'],
}

export const isFilledIn = (form: CertificationForm, level: number): boolean =>
  (['name', 'idCard', ...(needed[level] ?? [])] as const).every((field) => form[field])

/** As the identity service wants them. */
export const tidied = (form: CertificationForm): CertificationForm => ({
  ...form,
  name: form.name.trim(),
  idCard: form.idCard.trim().replace(/x/g, 'X'),
})

/** What is wrong with a tidied form; empty when it can be sent. */
export function faultOf({ name, idCard, mobile }: CertificationForm, level: number): string {
  const faults = [validateValue(name, 'zh-cn-name').errText, validateValue(idCard, 'id-card').errText]
  const isMobileWrong = needed[level] && !validateValue(mobile, 'phone-number').verify
  return [...faults, isMobileWrong ? '手机号格式不正确' : ''].find(Boolean) ?? ''
}
