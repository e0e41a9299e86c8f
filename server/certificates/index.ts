/*
 * Lets a signed-in user list, file, edit, withdraw and remove certificates, for himself or for an
 * agency. Reading goes through bookAsked and changing through bookToChange, which also checks that
 * he may act for the agency. Both return the stored array, so handlers change it and its
 * certificates in place. Filing takes saveContact first, for the contactId, and then
 * addCertificate. Employees of partner companies get their certificate by name and number instead,
 * without photos or waiting.
 */
import { CertificateAuditStatus } from '../../src/core/enums/certificate-audit'
import { omitKeys } from '../../src/core/utils/records'
import { fail, nothing, ok, pageOf } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, needsInQuery, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { keepUpload } from '../uploads'
import { appeals } from './appeals'
import { certificateFrom, checkIdNumber, keepHolder, type FilingBody } from './filing'
import { nameOfKind } from './kinds.data'
import { auditSoon, bookAsked, bookToChange, certificateAsked, employedBy, employeeOf, isExpired, isPassed, staffCertificate, type Certificate } from './records'

export { questions } from './questions'

/** Documents that entitle to discount tickets. */
export const certificates = service()

// Stands ahead of the routes and the mounted appeals, which read the person from the call. The
// employees service has no such line, so its routes name signedIn themselves.
certificates.use(signedIn)
certificates.route('/appeal', appeals)

interface Filter {
  type: string
  auditStatus: number
  name: string
  dataSource: number
  travelAgencyId: string
}

/** The automatic pass counts as passed. */
const isIn = (status: number | undefined) => (one: Certificate) =>
  status === undefined || (status === CertificateAuditStatus.success ? isPassed(one) : one.auditStatus === status)

/**
 * What remains of the body besides the filters says whose book is meant. A missing filter lets
 * everything through.
 */
async function wanted(call: Call): Promise<Certificate[]> {
  const { type, auditStatus, name = '', ...owner } = await bodyOf<Filter>(call)
  return bookAsked(call, owner)
    .filter(isIn(auditStatus))
    .filter((one) => (!type || String(one.type) === String(type)) && one.name.includes(name))
}

/**
 * Expiry is worked out for each answer, as it depends on the current time and isn't stored.
 */
const rowOf = (certificate: Certificate) => ({ ...omitKeys(certificate, ['contactId', 'mobile']), isExpire: isExpired(certificate) })

/**
 * Items keep their order within a group. Keys such as 1002 come out in ascending order, as
 * JavaScript does with small integer keys; card numbers of 18 digits keep the order of insertion.
 */
function groupBy<Item>(list: Item[], key: (item: Item) => string | number): Record<string, Item[]> {
  const groups: Record<string, Item[]> = {}
  for (const item of list) (groups[key(item)] ??= []).push(item)
  return groups
}

certificates.post('/list', async (call) => ok(call, withAddresses(call, (await wanted(call)).map(rowOf))))
certificates.post('/groupList', async (call) => ok(call, withAddresses(call, groupBy((await wanted(call)).map(rowOf), ({ type }) => type))))

certificates.post('/travelAgency/pageList', needs('travelAgencyId', 'types'), async (call) => {
  type Query = Omit<Filter, 'type'> & { types: number[]; pageNo: number; pageSize: number }
  const { types = [], travelAgencyId, auditStatus, name = '', pageNo, pageSize } = await bodyOf<Query>(call)
  // The owner is fixed to the agency here, whatever dataSource the body has.
  const rows = bookAsked(call, { dataSource: 2, travelAgencyId })
    .filter(isIn(auditStatus))
    .filter((one) => (!types.length || types.includes(one.type)) && one.name.includes(name))
  // total counts the matches on all pages, not just the records returned.
  const { records, total } = pageOf(rows.map(rowOf), pageNo, pageSize)
  return ok(call, withAddresses(call, { list: records, total }))
})

certificates.post('/groupListByUser', async (call) => {
  const { types = [], ...owner } = await bodyOf<{ types: string[]; dataSource: number; travelAgencyId: string }>(call)
  // Types are strings here and numbers in the agency's page list, so they are compared as text.
  const valid = bookAsked(call, owner).filter((one) => isPassed(one) && !isExpired(one) && (!types.length || types.includes(String(one.type))))
  // Picks its fields by hand because booking needs the contactId, which rowOf drops. Without a
  // mobile, extInfo is "{}".
  const rows = valid.map(({ id, type, name, cardNo, contactId, validTo, mobile }) => ({
    id,
    type: String(type),
    name,
    cardNo,
    contactId,
    validTo,
    extInfo: JSON.stringify({ mobile }),
  }))
  return ok(call, groupBy(rows, ({ cardNo }) => cardNo))
})

/**
 * Handing bookToChange on makes the search refuse a certificate whose agency the caller may not
 * act for.
 */
const toChange = (call: Call, id: unknown = call.req.query('certificateId')) => certificateAsked(call, id, bookToChange)

certificates.get('/detail', needs('certificateId'), (call) => {
  // This answer calls the number idCard, while the lists call it cardNo.
  const { cardNo, ...certificate } = rowOf(certificateAsked(call, call.req.query('certificateId')).certificate)
  return ok(call, withAddresses(call, { ...certificate, idCard: cardNo }))
})

certificates.post('/revocation', needsInQuery('certificateId'), (call) => {
  const { certificate } = toChange(call)
  // Looking up the certificate may just have finished its audit, so a user who withdraws too late
  // ends here.
  if (certificate.auditStatus !== CertificateAuditStatus.in) return fail(call, '证件已完成审核，不能撤销')
  certificate.auditStatus = CertificateAuditStatus.revoke
  return ok(call)
})

certificates.post('/remove', needsInQuery('certificateId', 'type'), (call) => {
  const { book, certificate } = toChange(call)
  // indexOf finds it because the certificate was taken from this very array; in a copied book the
  // removal would not last.
  book.splice(book.indexOf(certificate), 1)
  return ok(call)
})

certificates.post('/uploadWatermarkImage', async (call) => {
  const { url } = await keepUpload(call)
  // The key is the path without the storage prefix: "/-/storage/uploads/a.jpg" gives
  // "/uploads/a.jpg".
  return ok(call, { url, key: new URL(url).pathname.replace('/-/storage', '') })
})

certificates.post('/saveContact', encrypted, async (call) => {
  const { name, cardId } = await bodyOf<{ name: string; cardId: string }>(call)
  return call.json({ code: 200, msg: '身份信息已保存', data: keepHolder(call.var.world, name, cardId) })
})

/** Nobody holds two certificates of a kind. */
const twins: Partial<Record<number, [code: number, text: string]>> = {
  [CertificateAuditStatus.in]: [5106, '正在审核中，请勿重复提交'],
  [CertificateAuditStatus.success]: [5107, '已认证通过，如需更换请先移除原证件'],
  [CertificateAuditStatus.autoSuccess]: [5107, '已认证通过，如需更换请先移除原证件'],
}

certificates.post('/addCertificate', encrypted, async (call) => {
  const body = await bodyOf<FilingBody & Filter>(call)
  // Comes before the certificate is built, so a manager who may not act is told that before any
  // fault in his entries.
  const book = bookToChange(call, body)
  const filed = certificateFrom(call.var.world, body, body.fileKeys)
  // Refused, expired and revoked certificates have no entry in twins and don't stand in the way of
  // a new one. A passed one does until it is removed, even when its validTo is over.
  const twin = book.find((one) => one.type === filed.type && one.cardNo === filed.cardNo && twins[one.auditStatus])
  if (twin) {
    const [code, text] = twins[twin.auditStatus]!
    return fail(call, `${filed.name}的${nameOfKind(filed.type)}${text}`, code)
  }
  book.unshift(filed)
  // Has to get the same object that went into the book, as the audit recognises it by identity.
  // One that passed at once is left alone by the audit.
  auditSoon(filed)
  return ok(call, { autoAudit: isPassed(filed) })
})

certificates.post('/updateCertificate', encrypted, async (call) => {
  const body = await bodyOf<FilingBody>(call)
  const { certificate } = toChange(call, body.certificateId)
  const { in: inAudit, expire } = CertificateAuditStatus
  // Waiting and expired certificates can't be edited; passed, refused and revoked ones can.
  if ([inAudit, expire].some((status) => status === certificate.auditStatus)) return fail(call, '当前状态不可编辑，请刷新后重试')
  // The order matters: the old reason is cleared first, as certificateFrom doesn't return one, and
  // the id is put back last, over the new one. Fields that come back undefined overwrite old
  // values too, so a change of kind leaves nothing behind.
  Object.assign(certificate, { auditReason: undefined }, certificateFrom(call.var.world, body, body.imgs), { id: certificate.id })
  auditSoon(certificate)
  return ok(call, { autoAudit: isPassed(certificate) })
})

/** Employees of partner companies. */
export const employees = service()

employees.post('/auth/employeeAuth', signedIn, needs('employeeId', 'employeeName'), async (call) => {
  const { employeeId = '', employeeName } = await bodyOf<{ employeeId: string; employeeName: string }>(call)
  // Throws for an impossible number; a possible one that belongs to no employee gets a plain
  // success without data.
  checkIdNumber(employeeId)
  const employee = employeeOf(employeeName, employeeId)
  // The app keeps him as a holder then.
  if (!employee) return ok(call)
  const book = bookAsked(call)
  const certificate = staffCertificate(employee)
  // Employee 601 gives "6016001", the id that a sample staff certificate has as well. Asking again
  // therefore adds no second one.
  const id = `${employee.contactId}6001`
  if (!book.some((one) => one.id === id)) book.unshift({ id, auditStatus: CertificateAuditStatus.success, submitTime: '', ...certificate })
  return ok(call, employee.contactId)
})

employees.get('/auth/queryByCompany', signedIn, needs('companyId'), (call) => {
  // Searches the caller's own book, so he has to have passed employeeAuth or hold a staff
  // certificate from the start.
  const found = employedBy(call, call.req.query('companyId'))
  return found
    ? ok(call, { id: found.id, employeeName: found.name, employeeId: found.cardNo, authMobile: call.var.person.mobile })
    : nothing(call)
})
