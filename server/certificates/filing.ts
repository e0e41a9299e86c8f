/*
 * Turns what the user fills in into a certificate, in two steps. keepHolder checks a name and
 * identity number and returns a contactId; certificateFrom later exchanges that id for the holder
 * and checks the rest. Problems are thrown as a Refusal whose text is meant for the user. The
 * certificate is returned but not stored, so the caller has to put it into a book and start its
 * audit.
 */
import { randomInt } from 'node:crypto'
import { CertificateAuditStatus } from '../../src/core/enums/certificate-audit'
import { validationRules } from '../../src/core/utils/validation'
import { idNumber } from '../contacts/records'
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import { nameOfKind } from './kinds.data'
import { imageOf, type Certificate, type Holder } from './records'

/**
 * Ten digits without a leading zero, since randomInt leaves out its upper bound.
 */
export const newId = () => String(randomInt(1e9, 1e10))

/**
 * Kept in memory by contactId; a holder who isn't found here has to be entered again.
 */
const holders = perWorld(() => new Map<string, Holder>())

/** The number says itself whether it can exist. */
export function checkIdNumber(number: string): void {
  const isWritten = validationRules['id-card'].reg.test(number)
  // The number is split into area, birthday and order, then built anew by idNumber and compared.
  // For 522634, 2005-09-09 and 046 this leaves the last character to be proved. Text that doesn't
  // match yields empty parts, but isWritten has already failed then.
  const [, area = '', year, month, day, order] = /^(\d{6})(\d{4})(\d{2})(\d{2})(\d{3})/.exec(number) ?? []
  if (!isWritten || idNumber(area, `${year}-${month}-${day}`, Number(order)) !== number) throw new Refusal('姓名与身份证号不一致，请核对后重试')
}

export function keepHolder(world: World, name: unknown, cardId: unknown): string {
  const holder = { contactId: newId(), name: String(name ?? ''), cardNo: String(cardId ?? '') }
  if (holder.name.length < 2) throw new Refusal('请填写真实姓名')
  checkIdNumber(holder.cardNo)
  holders(world).set(holder.contactId, holder)
  return holder.contactId
}

export interface FilingBody {
  certificateId: string
  contactId: string
  type: number
  fileKeys: string[]
  imgs: string[]
  schoolType: number
  schoolVerificationCode: string
  validFrom: string
  validTo: string
  teacherCertAcquireTimeType: number
  teacherCertQueryResultKeys: string[]
  serialNo: string
}

/**
 * Photos and query results count together: seven photos and three results make ten and are
 * refused.
 */
const largestCount = 9

/** What a kind of certificate can't do without. */
const needs: Partial<Record<number, (body: Partial<FilingBody>) => string | false | undefined>> = {
  // Gives the text of the first thing missing, or false when nothing is.
  1002: (body) =>
    (![5, 6].includes(Number(body.schoolType)) && '请选择学生类别') ||
    (Number(body.schoolType) === 5 && !body.schoolVerificationCode?.trim() && '请填写学信网在线验证码') ||
    ((!body.validFrom || !body.validTo) && '请选择有效期'),
  1003: (body) =>
    (![1, 2].includes(Number(body.teacherCertAcquireTimeType)) && '请选择证件获取时间') ||
    (Number(body.teacherCertAcquireTimeType) === 2 && !body.teacherCertQueryResultKeys?.length && '请上传电子查询结果'),
  2001: (body) => !body.serialNo?.trim() && '请填写残疾人证号',
}

/** A code of this length is looked up at once. */
const codeLength = 16

/** The certificate to keep; it waits for its check. */
export function certificateFrom(world: World, body: Partial<FilingBody>, images: string[] = []): Certificate {
  // Name and card number come from the kept holder, not from this body, so they have passed the
  // check.
  const holder = holders(world).get(String(body.contactId))
  if (!holder) throw new Refusal('持证人信息已失效，请返回上一步重新填写')
  const type = Number(body.type)
  // A type that isn't a number becomes NaN and has no name. 1001 is the plain identity card, and
  // 6001 is given by the employee check instead of being filed.
  if (!nameOfKind(type) || type === 1001 || type === 6001) throw new Refusal('证件类型错误')
  const results = body.teacherCertQueryResultKeys ?? []
  if (!images.length) throw new Refusal('请上传证件照片')
  if (images.length + results.length > largestCount) throw new Refusal(`最多上传${largestCount}张图片`)
  const missing = needs[type]?.(body)
  if (missing) throw new Refusal(missing)
  const { schoolType, schoolVerificationCode, validFrom, validTo, teacherCertAcquireTimeType, serialNo } = body
  // Spaces around the code don't count. The length alone decides; for other kinds the code has no
  // effect on the status.
  const isKnown = type === 1002 && schoolVerificationCode?.trim().length === codeLength
  return {
    ...holder,
    id: newId(),
    type,
    auditStatus: isKnown ? CertificateAuditStatus.autoSuccess : CertificateAuditStatus.in,
    submitTime: dateTime(),
    images: images.map(imageOf),
    teacherCertQueryResult: results.map(imageOf),
    schoolType,
    schoolVerificationCode,
    validFrom,
    validTo,
    teacherCertAcquireTimeType,
    serialNo,
  }
}
