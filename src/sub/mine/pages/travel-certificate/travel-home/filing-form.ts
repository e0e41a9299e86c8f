/*
 * Carries an agency's filing between three shapes: the form as typed, the application as filed and
 * the body that is sent. The form holds photos as lists of media, the other two as bare addresses,
 * so `travelAgencyFormOf` wraps them and `toTravelAgencyBody` unwraps them. The tables of photos
 * and persons drive both the reading of a filed application and the checks. In all of these
 * `orgType` decides which one of two permits counts.
 */
import type { TravelAgencyApplication, TravelAgencyFiling } from '@/core/apis/travel-agency'
import type { UploadedMedia } from '@/core/apis/uploads'
import { TravelAgencyOrgType, TravelAgencyTermType } from '@/core/enums/travel-agency'
import { omitKeys } from '@/core/utils/records'
import { idNumberChecks, nameChecks, smsCodeChecks, tidyIdNumber } from '../form-rules'
import { faultsOf } from '@/components/forms/record-form/faults'

/** What an agency files of itself, as it is typed. The administrator's number is that of the account. */
export const defaultTravelAgencyForm = () => ({
  orgType: TravelAgencyOrgType.travel as number,
  name: '',
  unifiedCode: '',
  registeredAddress: '',
  /** Province first. */
  areaCode: [] as string[],
  bizTermType: TravelAgencyTermType.time as number,
  /** The first and the last day. */
  bizTerm: [] as string[],
  bizLicense: [] as UploadedMedia[],
  bizOperatingPermit: [] as UploadedMedia[],
  registrationCert: [] as UploadedMedia[],
  contractImages: [] as UploadedMedia[],
  bizOperatorIdFront: [] as UploadedMedia[],
  bizOperatorIdBackside: [] as UploadedMedia[],
  bizOperatorName: '',
  bizOperatorIdno: '',
  adminIdFront: [] as UploadedMedia[],
  adminIdBackside: [] as UploadedMedia[],
  adminName: '',
  adminIdno: '',
  smsVerifyCode: '',
})

export type TravelAgencyFilingForm = ReturnType<typeof defaultTravelAgencyForm>
export type FilingField = keyof TravelAgencyFilingForm

export interface PhotoField {
  /**
   * Keeps just the names whose value is a list of media. A text field in a photo table therefore
   * fails to compile, and `form[field].length` in the rules counts pictures.
   */
  field: { [Field in FilingField]: TravelAgencyFilingForm[Field] extends UploadedMedia[] ? Field : never }[FilingField]
  label: string
  /** What messages call it, where the label says more. */
  name?: string
  most?: number
}

/**
 * Asks for no more than `orgType`, so that a form and a filed application both fit.
 */
const isAgency = ({ orgType }: { orgType: number }) => orgType === TravelAgencyOrgType.travel

/**
 * The second photo depends on the type: a travel agency shows its operating permit, any other type
 * its registration certificate. The order here is also the order in which missing photos are
 * reported.
 */
export const businessPhotos = (form: { orgType: number }): PhotoField[] => [
  { field: 'bizLicense', label: '工商营业执照' },
  isAgency(form)
    ? { field: 'bizOperatingPermit', label: '旅行社业务经营许可证' }
    : { field: 'registrationCert', label: '旅行社分社备案登记证明' },
  { field: 'contractImages', label: 'Varnelo平台合作合同（带法人的签章）', name: 'Varnelo平台合作合同', most: 5 },
]

export interface PersonFields {
  title: string
  photos: PhotoField[]
  /**
   * The name comes first and the number second: the rules take the two by position and give one to
   * the name checks, the other to the ID number checks.
   */
  texts: { field: 'bizOperatorName' | 'bizOperatorIdno' | 'adminName' | 'adminIdno'; label: string; length: number }[]
}

export const operator: PersonFields = {
  title: '经营者',
  photos: [
    { field: 'bizOperatorIdFront', label: '身份证人像面' },
    { field: 'bizOperatorIdBackside', label: '身份证国徽面' },
  ],
  texts: [
    { field: 'bizOperatorName', label: '经营者姓名', length: 20 },
    { field: 'bizOperatorIdno', label: '经营者身份证号', length: 18 },
  ],
}
export const administrator: PersonFields = {
  title: '管理员',
  photos: [
    { field: 'adminIdFront', label: '身份证人像面' },
    { field: 'adminIdBackside', label: '身份证国徽面' },
  ],
  texts: [
    { field: 'adminName', label: '管理员姓名', length: 20 },
    { field: 'adminIdno', label: '管理员身份证号', length: 18 },
  ],
}

/**
 * Takes one address, a list or nothing, and drops empty ones: 'a' gives [{ url: 'a' }], ['a', '']
 * gives the same, and '' or a missing value gives []. An empty list is what the rules count as a
 * missing photo.
 */
const mediaOf = (urls: string | string[] = []): UploadedMedia[] => [urls].flat().flatMap((url) => (url ? { url } : []))

/** A filed application as it can be changed. */
export function travelAgencyFormOf(filed: TravelAgencyApplication): TravelAgencyFilingForm {
  // `businessPhotos` is asked with the filed type, so just the permit of that type is read; the
  // other keeps its empty default.
  const photos = [...businessPhotos(filed), ...operator.photos, ...administrator.photos].map(({ field }) => [field, mediaOf(filed[field])])
  // Missing texts become empty strings, since the rules and the body call `trim` on several of
  // them.
  const texts = (['name', 'unifiedCode', 'registeredAddress', 'bizOperatorName', 'bizOperatorIdno', 'adminName', 'adminIdno'] as const).map(
    (field) => [field, filed[field] ?? ''],
  )
  // A term is taken over only if it is limited and both of its days are known. Half a term would
  // otherwise leave an undefined day in a list of two, which the length check lets pass.
  const hasTerm = filed.bizTermType === TravelAgencyTermType.time && filed.bizTermStart && filed.bizTermEnd
  // The defaults come first and are overwritten by what was filed, so the text message code starts
  // empty. An empty area would be split into [''], which counts as one chosen area;
  // `filter(Boolean)` makes it [].
  return {
    ...defaultTravelAgencyForm(),
    ...Object.fromEntries([...texts, ...photos]),
    orgType: filed.orgType,
    areaCode: (filed.areaCode ?? '').split(',').filter(Boolean),
    bizTermType: filed.bizTermType,
    bizTerm: hasTerm ? [filed.bizTermStart, filed.bizTermEnd] : [],
  }
}

/** What is sent; an approved administrator stands for himself without a code. */
export function toTravelAgencyBody(form: TravelAgencyFilingForm, adminMobile: string, isApproved = false): TravelAgencyFiling {
  // Takes the first picture of a list, or '' where there is none. The contract is the one photo
  // field that is sent as a whole list.
  const url = ([media]: UploadedMedia[]) => media?.url ?? ''
  // Takes out what must not go along unasked: both permits, the pair of days and the code. The
  // permit of the type, the days of a limited term and the code of an administrator not yet
  // approved are put back below.
  const { bizTerm, smsVerifyCode, ...rest } = omitKeys(form, ['bizOperatingPermit', 'registrationCert'])
  // `rest` has to come first: it still holds photos as media and the area as a list, which the
  // later keys replace by strings. The unified code goes out as typed, since its pattern already
  // refuses spaces.
  return {
    ...rest,
    name: form.name.trim(),
    registeredAddress: form.registeredAddress.trim(),
    areaCode: form.areaCode.join(','),
    ...(form.bizTermType === TravelAgencyTermType.time ? { bizTermStart: bizTerm[0], bizTermEnd: bizTerm[1] } : {}),
    bizLicense: url(form.bizLicense),
    ...(isAgency(form) ? { bizOperatingPermit: url(form.bizOperatingPermit) } : { registrationCert: url(form.registrationCert) }),
    contractImages: form.contractImages.map((media) => media.url),
    bizOperatorName: form.bizOperatorName.trim(),
    bizOperatorIdno: tidyIdNumber(form.bizOperatorIdno),
    bizOperatorIdFront: url(form.bizOperatorIdFront),
    bizOperatorIdBackside: url(form.bizOperatorIdBackside),
    adminName: form.adminName.trim(),
    adminIdno: tidyIdNumber(form.adminIdno),
    adminMobile,
    adminIdFront: url(form.adminIdFront),
    adminIdBackside: url(form.adminIdBackside),
    ...(isApproved ? {} : { smsVerifyCode }),
  }
}

/**
 * True means that something is wrong. A field may have several checks, from the plain to the fine:
 * an empty unified code fails all three of its own, while one of 18 characters with a small letter
 * among them fails just the last.
 */
type Check = [field: FilingField, isWrong: boolean, message: string]

/** Letters that are easily taken for digits stand in no code. */
export const unifiedCodeChecks = (code: string): Check[] => [
  ['unifiedCode', !code, '请输入统一社会信用代码'],
  ['unifiedCode', !/^[a-zA-Z0-9]{18}$/.test(code), '请输入正确位数的18位统一社会信用代码'],
  ['unifiedCode', !/^[0-9A-HJ-NPQRTUWXY]{2}\d{6}[0-9A-HJ-NPQRTUWXY]{10}$/.test(code), '统一社会信用代码格式不正确'],
]

/** Faults by field, in the order of the form. What has been approved of the administrator isn't asked again. */
export function travelAgencyFormRules(form: TravelAgencyFilingForm, isApproved = false) {
  // One picture is enough. The message takes `name` where there is one, so the contract is asked
  // for without the remark in brackets that its label carries.
  const needed = (photos: PhotoField[]): Check[] =>
    photos.map(({ field, label, name = label }) => [field, !form[field].length, `请上传${name}`])
  const named = ({ photos, texts: [name, number] }: PersonFields): Check[] => [
    ...needed(photos),
    ...nameChecks(name.field, form[name.field], name.label),
    ...idNumberChecks(number.field, form[number.field], number.label),
  ]
  // Names and addresses of spaces alone count as empty. A term needs both days, but only if it is
  // limited. Once approved, the administrator's photos, name, number and code are left out
  // together, as the body then carries no code either.
  return faultsOf<FilingField>([
    ...needed(businessPhotos(form)),
    ['areaCode', !form.areaCode.length, '请选择所属区域'],
    ['name', !form.name.trim(), '请输入工商登记名称'],
    ...unifiedCodeChecks(form.unifiedCode),
    ['bizTerm', form.bizTermType === TravelAgencyTermType.time && form.bizTerm.length < 2, '请选择营业期限'],
    ['registeredAddress', !form.registeredAddress.trim(), '请输入注册地址'],
    ...named(operator),
    ...(isApproved ? [] : [...named(administrator), ...smsCodeChecks<FilingField>('smsVerifyCode', form.smsVerifyCode, '短信验证码')]),
  ])
}
