/*
 * Holds the books of certificates, one array for each user or agency in a world, and decides who
 * may read or change them. A book is filled with samples when it is first asked for and is then
 * handed out as the same array, so changes by callers last. Audits run without a timer: asking for
 * a book passes those filed certificates whose minute is over. Code that skips bookAsked would see
 * old states.
 */
import { CertificateAuditStatus } from '../../src/core/enums/certificate-audit'
import { agenciesOf, agencyAsked, mayAct, type Agency } from '../agencies/agencies'
import { bookOf, idNumber } from '../contacts/records'
import { Refusal } from '../lib/answers'
import { dateTime, dayFromToday, timeOf } from '../lib/dates'
import type { Call } from '../lib/service'
import { storedFile } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'

const { revoke, in: inAudit, success, fail, expire, autoSuccess } = CertificateAuditStatus

export interface Holder {
  contactId: string
  name: string
  cardNo: string
  mobile?: string
}

interface Image {
  url: string
  fileKey: string
}

export interface Certificate extends Holder {
  /**
   * Sample ids join contactId and type, as "501" and 1002 make "5011002"; filed ones get a random
   * number.
   */
  id: string
  type: number
  auditStatus: number
  auditReason?: string
  submitTime: string
  validFrom?: string
  /**
   * Text such as "2099-06-30 23:59:59"; without it the certificate doesn't expire.
   */
  validTo?: string
  serialNo?: string
  /**
   * Set on staff certificates, and what employedBy searches by.
   */
  companyId?: string
  schoolType?: number
  schoolVerificationCode?: string
  teacherCertAcquireTimeType?: number
  images: Image[]
  teacherCertQueryResult?: Image[]
}

export const imageOf = (key: string): Image => ({ url: storedFile(key), fileKey: key })
const sample = (name: string) => imageOf(`/quillor-travel/miniprogram/mine/special-certificate/example_${name}.png`)

const holder = (contactId: string, name: string, birthday: string, order: number): Holder => ({
  contactId,
  name,
  cardNo: idNumber('520102', birthday, order),
})

/**
 * Covers whole days, from the start of the first to the last second of the last.
 */
const term = (from: number, to: number) => ({ validFrom: `${dayFromToday(from)} 00:00:00`, validTo: `${dayFromToday(to)} 23:59:59` })
const student = { type: 1002, images: [sample('students')], schoolType: 5, schoolVerificationCode: 'A8K2M5Q7X1Z9C4V6', ...term(-400, 700) }
const teacher = { type: 1003, images: [sample('teachers')], teacherCertAcquireTimeType: 1 }

type Sample = Holder & { type: number; images: Image[] } & Partial<Certificate>

/** A student in each state, and others whose kind or refusal shows something. */
const everyCase = (): Sample[] => [
  { ...holder('501', '陈晓晨', '2004-03-15', 21), ...student, auditStatus: autoSuccess },
  { ...holder('502', '李思源', '2003-11-08', 35), ...student, auditStatus: inAudit },
  { ...holder('503', '王雨桐', '2005-06-21', 42), ...student, auditStatus: fail, auditReason: '照片模糊，请重新拍摄学生证原件' },
  { ...holder('504', '刘一鸣', '2002-01-30', 13), ...student, auditStatus: expire, auditReason: '学籍信息已注销' },
  { ...holder('505', '赵雪', '2004-09-12', 68), ...student, auditStatus: revoke },
  { ...holder('506', '周子昂', '2001-12-03', 57), ...student, ...term(-1500, -20) },
  { ...holder('507', '罗文', '1991-04-18', 35), type: 1010, images: [sample('guide')] },
  {
    ...holder('508', '石敏', '1989-08-27', 46),
    ...teacher,
    teacherCertAcquireTimeType: 2,
    teacherCertQueryResult: [sample('teachersep222')],
    auditStatus: fail,
    auditReason: '电子查询结果与证书编号不一致；原件照片反光，无法辨认',
  },
  { ...holder('509', '杨德福', '1968-02-14', 79), type: 2001, images: [sample('disabledPersons')], serialNo: '52010219680214079X42' },
]

/** Those of the family, whom the address book knows: the user teaches, her husband serves. */
function familyCases(world: World, person: Person): Sample[] {
  // Rows point to travellers by place, and the third has two of them, as a student and as a
  // teacher. A place that the address book doesn't fill gives no certificate.
  const { travellers } = bookOf(world, person)
  const rows: [at: number, kind: Omit<Sample, keyof Holder>][] = [
    [0, teacher],
    [1, { type: 1004, images: [sample('sofficers')] }],
    [2, { ...student, schoolType: 6, schoolVerificationCode: undefined }],
    [2, teacher],
  ]
  return rows.flatMap(([at, kind]) => {
    const traveller = travellers[at]
    return traveller ? [{ contactId: traveller.id, name: traveller.name, cardNo: traveller.cardId, mobile: traveller.phone, ...kind }] : []
  })
}

/** Employees of partner companies. */
const employees: Holder[] = [holder('601', '张国强', '1983-05-19', 35), holder('602', '杨秀英', '1988-05-12', 22)]

/**
 * Both name and number have to match exactly.
 */
export const employeeOf = (name: unknown, cardNo: unknown) => employees.find((one) => one.name === name && one.cardNo === cardNo)

/**
 * Carries no id or status; those who use it add them.
 */
export const staffCertificate = (employee: Holder): Sample => ({ ...employee, type: 6001, images: [], companyId: '8801' })

/** Enough guests of an agency for a second page of students. */
const guestCases = (): Sample[] => [
  ...Array.from('赵钱孙李周吴郑王冯陈褚卫', (surname, at) => ({
    ...holder(`70${at + 10}`, `${surname}${'晓思子雨'[at % 4]}${'晨源昂桐雪'[at % 5]}`, `200${at % 6}-05-1${at % 9}`, 20 + at),
    ...student,
    mobile: `139085120${at + 10}`,
    ...(at === 3 ? { auditStatus: inAudit } : {}),
    ...(at === 5 ? { auditStatus: fail, auditReason: '照片模糊，请重新拍摄学生证原件' } : {}),
  })),
  { ...holder('7030', '罗文', '1991-04-18', 35), type: 1010, images: [sample('guide')] },
  { ...holder('7031', '石敏', '1989-08-27', 46), type: 1004, images: [sample('sofficers')] },
]

const agencyWithGuests = '7101'

function firstCertificates(world: World, person: Person, agency?: Agency): Certificate[] {
  // Users without a serialNo in their identity data start with an empty book, and so do agencies
  // other than the one with guests.
  const ownCases = () => {
    if (person.mobile === '13800000014') return [staffCertificate(employees[0]!)]
    return person.identityAuthVO.serialNo ? [...familyCases(world, person), ...everyCase()] : []
  }
  const samples = agency ? (agency.id === agencyWithGuests ? guestCases() : []) : ownCases()
  // The defaults stand before the spread, so a sample with its own auditStatus keeps it and the
  // others count as passed.
  return samples.map((one) => ({ id: `${one.contactId}${one.type}`, auditStatus: success, submitTime: `${dayFromToday(-30)} 09:41:20`, ...one }))
}

/**
 * Keyed by user id, or by "agency " and the agency's id, which keeps a person's book apart from
 * that of the agency he acts for.
 */
const books = perWorld(() => new Map<string, Certificate[]>())

/** The caller himself, or an agency that he acts for. */
export interface Owner {
  dataSource?: unknown
  travelAgencyId?: unknown
}

/**
 * Number() accepts 2 as well as "2". Any other source means the caller himself, even if a
 * travelAgencyId is given.
 */
const agencyOf = (call: Call, { dataSource, travelAgencyId }: Owner) => (Number(dataSource) === 2 ? agencyAsked(call, travelAgencyId) : undefined)

/** The certificates that a call is about: the caller's, or those of an agency that he acts for. */
export function bookAsked(call: Call, asked: Owner = {}) {
  const { world, person } = call.var
  const agency = agencyOf(call, asked)
  const owner = agency ? `agency ${agency.id}` : person.userId
  // Samples are made only when no book is stored. A book emptied by removals is still an array, so
  // it stays empty.
  const known = books(world).get(owner) ?? firstCertificates(world, person, agency)
  books(world).set(owner, known)
  known.forEach(finishAudit)
  return known
}

/** The same for calls that change something in it. */
export function bookToChange(call: Call, asked: Owner = {}) {
  const agency = agencyOf(call, asked)
  // Whoever may see an agency but not act for it can read its book and is stopped here.
  if (agency && !mayAct(agency, call.var.person)) throw new Refusal('当前不可认证，请联系管理员处理！')
  return bookAsked(call, asked)
}

/** What is filed here is checked while the user waits for it. */
const auditTime = 60_000
/**
 * Remembers objects, not ids, and doesn't keep removed certificates in memory.
 */
const audited = new WeakSet<Certificate>()
export const auditSoon = (certificate: Certificate) => audited.add(certificate)

function finishAudit(certificate: Certificate): void {
  // Samples that wait are not in audited, so they go on waiting, however old they are.
  if (certificate.auditStatus !== inAudit || !audited.has(certificate)) return
  // Filed at 12:00:00, a certificate passes when its book is asked for after 12:01:00. An edit
  // sets a new submitTime and starts the minute again.
  if (timeOf(certificate.submitTime) + auditTime < Date.now()) certificate.auditStatus = success
}

export const isPassed = ({ auditStatus }: Certificate) => auditStatus === success || auditStatus === autoSuccess
/**
 * Compares text, which gives the order of time as long as both sides are written alike, from year
 * to second with leading zeros.
 */
export const isExpired = ({ validTo }: Certificate) => Boolean(validTo) && validTo! < dateTime()

/** Somebody who comes on that day can show it. */
export const isValidOn = (day: string, { validFrom = '', validTo = '9' }: Certificate) => validFrom.slice(0, 10) <= day && day <= validTo.slice(0, 10)

/** The caller as an employee of that company. */
export const employedBy = (call: Call, companyId: unknown) =>
  bookAsked(call).find((one) => one.companyId !== undefined && one.companyId === String(companyId) && isPassed(one))

/** One certificate of the caller or of an agency of his; `bookOf` is `bookToChange` for calls that change it. */
export function certificateAsked(call: Call, id: unknown, bookOf = bookAsked): { book: Certificate[]; certificate: Certificate } {
  // The request has just an id, so the caller's own book is searched first and then those of his
  // agencies.
  const agencies = agenciesOf(call.var.world, call.var.person).map((agency) => ({ dataSource: 2, travelAgencyId: agency.id }))
  for (const owner of [{}, ...agencies]) {
    const certificate = bookAsked(call, owner).find((one) => one.id === String(id))
    // The right to change is checked only after the certificate is found, and for its owner alone.
    // The book returned is the same array that was searched, so the certificate is in it.
    if (certificate) return { book: bookOf(call, owner), certificate }
  }
  // An id that belongs to somebody else ends here just like one that doesn't exist.
  throw new Refusal('证件不存在或已移除')
}
