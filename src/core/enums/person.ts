import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Tickets limit by gender with the opposite numbers: `TicketGenderLimit`. */
export const Gender = makeEnum({ none: 0, man: 1, woman: 2 })
export type Gender = EnumValue<typeof Gender>

export const genderLabels = byCode({ [Gender.none]: '未设置', [Gender.man]: '男', [Gender.woman]: '女' })

/** `cardType` of travellers and identity data. */
export const CertificateType = makeEnum({
  IDCard: 1,
  TaiwanPassCard: 2,
  passport: 3,
  HKMacauResident: 4,
  TaiwanResident: 5,
  ForeignerIDCard: 6,
  HKMacauTaiwanTravelPermit: 7,
})
export type CertificateType = EnumValue<typeof CertificateType>

export const certificateTypeLabels = byCode({
  [CertificateType.IDCard]: '身份证',
  [CertificateType.TaiwanPassCard]: '台湾居民来往大陆通行证',
  [CertificateType.passport]: '定居国外的中国公民护照（华侨护照）',
  [CertificateType.HKMacauResident]: '港澳居民居住证',
  [CertificateType.TaiwanResident]: '台湾居民居住证',
  [CertificateType.ForeignerIDCard]: '外国人永久居民身份证',
  [CertificateType.HKMacauTaiwanTravelPermit]: '港澳居民来往内地通行证',
})

/** The one document whose number order forms check. */
export const ContactCardType = makeEnum({ idCard: 1 })
export type ContactCardType = EnumValue<typeof ContactCardType>

/** Of travellers: the user himself. Of addresses: the usual one. */
export const ContactDefaultFlag = makeEnum({ No: 0, Yes: 1 })
export type ContactDefaultFlag = EnumValue<typeof ContactDefaultFlag>

/** How users prove who they are. */
export const RealNameMethod = makeEnum({
  nameIdCard: 0,
  idCardPicture: 1,
  /** Name, identity number and mobile. */
  operatorThreeRequire: 2,
  bankThreeRequire: 3,
  bankFourRequire: 4,
  faceRecognition: 5,
})
export type RealNameMethod = EnumValue<typeof RealNameMethod>

export const RealNameDocumentType = makeEnum({ IdCard: 1, Other: 2 })
export type RealNameDocumentType = EnumValue<typeof RealNameDocumentType>

export const DeleteAccountResult = makeEnum({ failure: 0, success: 1 })
export type DeleteAccountResult = EnumValue<typeof DeleteAccountResult>

/** What a user is to the taxi service. */
export const DriverUserType = makeEnum({ driver: 1, client: 2 })
export type DriverUserType = EnumValue<typeof DriverUserType>
