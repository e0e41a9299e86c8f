/*
 * Lets an agency's administrator list, add, switch on and off and unbind the people who may act
 * for it, and keeps a log of what was done to each. Sub-managers live inside their agency's
 * record, so the handlers find them by searching the agencies that the caller administers. That
 * search is also the permission check: someone else's sub-manager is simply not found. A new one
 * starts enabled, and has to be disabled before he can be unbound. The POST to /detail is the one
 * call here made for the sub-manager himself.
 */
import { ResponseCode } from '../../src/core/enums/response-code'
import { fail, ok, pageOf, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { findPerson, personById } from '../people'
import { checkCode, wasSent } from '../sms'
import { agenciesOf, agencyAsked, agencyStore, isAdminOf, subManagerOf, type Agency, type SubManager } from './agencies'

/** The other people who may act for an agency; its administrator decides. */
export const subManagers = service()

/**
 * Checked with >= before adding, so the fifth is accepted and the sixth refused. The message
 * quotes the same number.
 */
const most = 5

/**
 * Joins two records that both have an id and a name: plain id is the sub-manager's and plain name
 * the agency's. The flag becomes 1 or 0, which is what the filter in /list compares with.
 */
const rowOf = ({ id: travelAgencyId, name, orgType }: Agency, one: SubManager) => ({
  id: one.id,
  travelAgencyId,
  name,
  orgType,
  subAdminName: one.name,
  subAdminMobile: one.mobile,
  subAdminIdCard: one.idCard,
  subAdminEnable: Number(one.enabled),
})

const administered = (call: Call) => agenciesOf(call.var.world, call.var.person).filter((agency) => isAdminOf(agency, call.var.person))

/**
 * Throws when nothing is found, so callers can use the result without a check. The id may come as
 * text from a query or as a number from a body; String makes 12 and '12' the same.
 */
function asked(call: Call, id: unknown): { agency: Agency; one: SubManager } {
  for (const agency of administered(call)) {
    const one = agency.subManagers.find((manager) => manager.id === String(id))
    if (one) return { agency, one }
  }
  throw new Refusal('子管理员不存在或已解绑')
}

/**
 * New entries go to the front, so the first page of the log shows the latest. The operator is the
 * caller, under his nickname if he has no real name.
 */
const note = (call: Call, one: SubManager, operationTypeName: string) =>
  one.log.unshift({ operationTypeName, createTime: dateTime(), operatorDesc: `管理员：${call.var.person.realName || call.var.person.nickName}` })

subManagers.post('/list', async (call) => {
  const { subAdminEnable, subAdminName = '' } = await bodyOf<{ subAdminEnable: number; subAdminName: string }>(call)
  const rows = administered(call).flatMap((agency) => agency.subManagers.map((one) => rowOf(agency, one)))
  // Both conditions must hold, and both are optional: an empty name is part of every name, and a
  // missing subAdminEnable lets both states through. Number makes '0' match 0.
  const isWanted = (row: (typeof rows)[number]) =>
    row.subAdminName.includes(subAdminName) && (subAdminEnable === undefined || row.subAdminEnable === Number(subAdminEnable))
  return ok(call, rows.filter(isWanted))
})

subManagers.get('/detail', needs('id'), (call) => {
  const { agency, one } = asked(call, call.req.query('id'))
  return ok(call, rowOf(agency, one))
})

subManagers.post('/operation/log/page', needs('subAdminId'), async (call) => {
  const { subAdminId, pageNo, pageSize } = await bodyOf<{ subAdminId: string; pageNo: number; pageSize: number }>(call)
  // pageOf's names are mapped to those of this call. On page 1 of 3 hasNextPage is true, on page 3
  // of 3 false.
  const { records: list, total, current, pages } = pageOf(asked(call, subAdminId).one.log, pageNo, pageSize)
  return ok(call, { list, total, hasNextPage: current < pages })
})

/** What a sub-manager sees of his agency. */
subManagers.post('/detail', async (call) => {
  // Goes by the agency's id, where the GET goes by the sub-manager's. Being found as a sub-manager
  // is the condition here, so the administrator himself is refused unless he is listed too.
  const agency = agencyAsked(call, (await bodyOf<{ travelAgencyId: string }>(call)).travelAgencyId)
  const one = subManagerOf(agency, call.var.person)
  if (!one) return fail(call, '您不是该旅行社的子管理员')
  const { unifiedCode, adminName, adminMobile } = agency
  return ok(call, { ...rowOf(agency, one), unifiedCode, adminName, adminMobile })
})

subManagers.post('/unbind', needs('id', 'travelAgencyId'), async (call) => {
  const { agency, one } = asked(call, (await bodyOf<{ id: string }>(call)).id)
  // Unbinding drops the log together with the record.
  if (one.enabled) return fail(call, '请先停用该子管理员')
  agency.subManagers.splice(agency.subManagers.indexOf(one), 1)
  return ok(call, true)
})

subManagers.post('/updateEnabled', needs('id', 'travelAgencyId', 'subAdminEnable'), async (call) => {
  const { id, subAdminEnable } = await bodyOf<{ id: string; subAdminEnable: number }>(call)
  const { one } = asked(call, id)
  // Just the number 1 switches on; other values, the text '1' included, switch off. The new state
  // has to be set before the note, which picks its wording from it.
  one.enabled = subAdminEnable === 1
  note(call, one, one.enabled ? '启用' : '停用')
  return ok(call, true)
})

subManagers.post('/sendSMS', async (call) => {
  const { mobile = '' } = await bodyOf<{ mobile: string }>(call)
  return ok(call, wasSent(call.var.world, mobile))
})

type Added = Record<'travelAgencyId' | 'subAdminMobile' | 'subAdminUserId' | 'subAdminName' | 'subAdminIdCard' | 'smsVerifyCode', string>

// The checks go from the body to the agency and then to the person. The SMS code is looked at once
// the number is known to belong to the given user, and nothing is stored until all of them have
// passed.
subManagers.post('/add', async (call) => {
  const { travelAgencyId, subAdminMobile, subAdminUserId, subAdminName, subAdminIdCard, smsVerifyCode } = await bodyOf<Added>(call)
  const { world } = call.var
  if (!subAdminUserId || !subAdminMobile || !subAdminName || !subAdminIdCard) return fail(call, '子管理员信息不完整')
  const agency = administered(call).find(({ id }) => id === travelAgencyId)
  if (!agency) return fail(call, '旅行社不存在或您没有权限')
  if (agency.subManagers.length >= most) return fail(call, `每家旅行社最多可添加${most}名子管理员`)
  const person = personById(world, subAdminUserId)
  if (person.mobile !== subAdminMobile) return fail(call, '手机号与用户不一致')
  checkCode(smsVerifyCode)
  // Searches all agencies of the world, not just the caller's: an administrator anywhere can't
  // become a sub-manager. The response code of its own lets a client tell this case apart.
  if (agencyStore(world).some((one) => isAdminOf(one, person))) return fail(call, '该用户已是旅行社管理员，不可添加', ResponseCode.isTravelAgencyAdmin)
  // Administrators are ruled out by now, so any agency left is one he already helps to manage.
  // This also stops adding the same person twice.
  if (agenciesOf(world, person).length > 0) return fail(call, '该用户已是其他旅行社的子管理员')
  // The id is the current time in milliseconds as text, the form that asked compares with.
  const one = { id: String(Date.now()), userId: person.userId, name: subAdminName, idCard: subAdminIdCard, mobile: subAdminMobile, enabled: true, log: [] }
  agency.subManagers.push(one)
  note(call, one, '添加')
  return ok(call, true)
})

/** The user of a number, for an administrator who wants to add him. */
export function findUser(call: Call) {
  // Gives out no more than the user's id, which /add wants as subAdminUserId and checks against
  // the number again.
  const person = findPerson(call.var.world, call.req.param('mobile') ?? '')
  return person ? ok(call, { appUserId: person.userId }) : fail(call, '用户不存在', ResponseCode.vartoNotUser)
}
