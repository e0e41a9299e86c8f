/*
 * Says what each kind of document asks of a traveller and checks the form against it. A table
 * gives the limits and the required fields per kind, with a fallback for unknown kinds, and
 * `guestFaults` turns the matching rule into a list of conditions and messages. Nothing here keeps
 * state, so the form can run the check again at any change.
 */
import { CertificateType } from '@/core/enums/person'
import { byCode } from '@/core/enums/tables'
import { validateValue } from '@/core/utils/validation'
import { faultsOf, type Faults } from '@/components/forms/record-form/faults'

/** What is written in the form; the kind of document is chosen beside it. */
export interface GuestFields {
  name: string
  surName: string
  lastName: string
  cardId: string
  validateDateEnd: string
  nationCode: string
  phone: string
}

/** What a document says of its holder. Without a length for Latin names it has none. */
interface DocumentRule {
  nameMaxLength: number
  surNameAndlastNameMaxLength?: number
  expires: boolean
  hasNation?: boolean
}

const identityCard: DocumentRule = { nameMaxLength: 20, expires: false }

const documentRules = byCode<DocumentRule>({
  [CertificateType.IDCard]: identityCard,
  [CertificateType.TaiwanPassCard]: { nameMaxLength: 20, surNameAndlastNameMaxLength: 18, expires: true },
  [CertificateType.passport]: { nameMaxLength: 50, surNameAndlastNameMaxLength: 50, expires: true },
  [CertificateType.HKMacauResident]: { nameMaxLength: 20, expires: true },
  [CertificateType.TaiwanResident]: { nameMaxLength: 50, expires: true },
  [CertificateType.ForeignerIDCard]: { nameMaxLength: 50, surNameAndlastNameMaxLength: 50, expires: true, hasNation: true },
  [CertificateType.HKMacauTaiwanTravelPermit]: { nameMaxLength: 20, surNameAndlastNameMaxLength: 18, expires: true },
})

/** Kinds that only the dictionary knows are asked for the least that isn't an identity card. */
export const documentRuleOf = (cardType: string): DocumentRule => documentRules[cardType] ?? { nameMaxLength: 20, expires: true }

/**
 * The code comes as text and the enum is a number, so the two are compared as numbers.
 */
export const isIdentityCard = (cardType: string) => Number(cardType) === CertificateType.IDCard

export function guestFaults(fields: GuestFields, cardType: string): Faults<keyof GuestFields> {
  // A missing length becomes 0, which switches off all four checks of the Latin names below.
  const { nameMaxLength, surNameAndlastNameMaxLength: latinMax = 0, expires, hasNation = false } = documentRuleOf(cardType)
  // Blanks alone count as missing.
  const isMissing = (field: keyof GuestFields) => !fields[field].trim()
  const hasLatin = latinMax > 0
  const tooLong = (max: number) => `最多可输入${max}个字`
  // For one field the missing value stands before the wrong length or form. The name is measured
  // without its outer blanks, the Latin names as typed: where 18 is the limit, 18 letters and a
  // blank make 19 and are refused. Fields that the document doesn't ask for are passed over, so
  // what was typed there earlier can't block a save.
  return faultsOf([
    ['name', isMissing('name'), '请输入中文姓名'],
    ['name', fields.name.trim().length > nameMaxLength, tooLong(nameMaxLength)],
    ['surName', hasLatin && isMissing('surName'), '请输入姓（英文）'],
    ['surName', hasLatin && fields.surName.length > latinMax, tooLong(latinMax)],
    ['lastName', hasLatin && isMissing('lastName'), '请输入名（英文）'],
    ['lastName', hasLatin && fields.lastName.length > latinMax, tooLong(latinMax)],
    ['cardId', isMissing('cardId'), '请输入证件号'],
    ['cardId', isIdentityCard(cardType) && !validateValue(fields.cardId, 'id-card').verify, '格式不正确，请输入正确的身份证号码'],
    ['validateDateEnd', expires && isMissing('validateDateEnd'), '请选择证件有效期'],
    ['nationCode', hasNation && isMissing('nationCode'), '请选择国籍或区域'],
    ['phone', isMissing('phone'), '请输入手机号'],
    ['phone', !validateValue(fields.phone, 'phone-number').verify, '格式不正确，请输入正确的手机号码'],
  ])
}
