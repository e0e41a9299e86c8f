import type { TravelAgencyApplication } from '../../src/core/apis/travel-agency'
import { TravelAgencyAuditStatus, TravelAgencyOrgType, TravelAgencyTermType } from '../../src/core/enums/travel-agency'
import { idNumber } from '../contacts/records'
import { Refusal } from '../lib/answers'
import { dayFromToday, timeOf } from '../lib/dates'
import type { Call } from '../lib/service'
import { stored } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import { personByMobile, type Person } from '../people'

const { revoke, in: inAudit, fail, success } = TravelAgencyAuditStatus

/** Somebody who acts for an agency beside its administrator. */
export interface SubManager {
  id: string
  userId: string
  name: string
  idCard: string
  mobile: string
  enabled: boolean
  /** What was done with him, the newest first. */
  log: { operationTypeName: string; createTime: string; operatorDesc: string }[]
}

export interface Agency extends TravelAgencyApplication {
  /** The platform lets it certify and buy. */
  enabled: boolean
  subManagers: SubManager[]
  /** Users who have proved that they are the ones whom the agency filed. */
  proved: string[]
}

/** What differs between the samples; `admin` is a mobile number. */
interface Sample {
  id: string
  name: string
  admin: string
  auditStatus: number
  auditRemark?: string
  isBranch?: boolean
  isProved?: boolean
}

const samples: Sample[] = [
  { id: '7101', name: '黔山国际旅行社有限公司', admin: '13800000011', auditStatus: success, isProved: true },
  { id: '7102', name: '苗岭之旅旅行社有限公司', admin: '13800000013', auditStatus: fail, auditRemark: '营业执照已过期，请上传最新证照' },
  { id: '7103', name: '乌江假日旅行社有限公司', admin: '13800000013', auditStatus: success, isProved: true },
  { id: '7104', name: '乌江假日旅行社遵义分社', admin: '13800000013', auditStatus: success, isBranch: true },
]

const photo = (name: string) => stored(`/mine/special-certificate/example_${name}.png`)

function agencyOf(world: World, { id, name, admin, auditStatus, auditRemark, isBranch, isProved }: Sample): Agency {
  const { userId, realName } = personByMobile(world, admin)
  return {
    id,
    name,
    auditStatus,
    auditRemark,
    orgType: isBranch ? TravelAgencyOrgType.travelChildren : TravelAgencyOrgType.travel,
    unifiedCode: `91520100MA6H2K${id}`,
    registeredAddress: '贵州省贵阳市观山湖区林城东路8号',
    areaCode: '520000,520100,520115',
    bizLicense: photo('business_license'),
    ...(isBranch ? { registrationCert: photo('business_license') } : { bizOperatingPermit: photo('business_license') }),
    contractImages: [photo('business_license')],
    bizTermType: TravelAgencyTermType.long,
    bizOperatorName: realName,
    bizOperatorIdno: idNumber('520102', '1980-04-12', 33),
    bizOperatorIdFront: photo('idcard'),
    bizOperatorIdBackside: photo('idcard'),
    adminName: realName,
    adminIdno: idNumber('520102', '1985-07-21', 57),
    adminMobile: admin,
    adminIdFront: photo('idcard'),
    adminIdBackside: photo('idcard'),
    submissionTime: '2025-03-18 10:20:31',
    adminUserid: userId,
    enabled: true,
    subManagers: [],
    proved: isProved ? [userId] : [],
  }
}

/** He has been stopped and enabled in turn, so an odd number of times leaves him stopped. */
function subManager(world: World, id: string, mobile: string, changes: number): SubManager {
  const { userId, realName: name } = personByMobile(world, mobile)
  const entry = (operationTypeName: string, day: number) => ({
    operationTypeName,
    createTime: `${dayFromToday(day - 60)} 15:08:00`,
    operatorDesc: '管理员：潘志明',
  })
  const log = [entry('添加', 0), ...Array.from({ length: changes }, (_, at) => entry(at % 2 ? '启用' : '停用', at + 1))].reverse()
  return { id, userId, name, mobile, idCard: idNumber('522601', '1994-10-02', 26), enabled: changes % 2 === 0, log }
}

export const agencyStore = perWorld((world) => {
  const all = samples.map((sample) => agencyOf(world, sample))
  all[0]!.subManagers.push(subManager(world, '7201', '13800000012', 1), subManager(world, '7202', '13800000019', 22))
  return all
})

export const isAdminOf = ({ adminUserid }: Agency, { userId }: Person) => adminUserid === userId
export const subManagerOf = ({ subManagers }: Agency, person: Person) => subManagers.find(({ userId }) => userId === person.userId)

/** What is filed here is checked while the user waits for it. */
const auditTime = 60_000
const audited = new WeakSet<Agency>()
export const auditSoon = (agency: Agency) => audited.add(agency)

function finishAudit(agency: Agency): void {
  const isDue = audited.has(agency) && timeOf(agency.submissionTime ?? '') + auditTime < Date.now()
  if (isDue && agency.auditStatus === inAudit) agency.auditStatus = success
}

/** Those that somebody has filed or acts for. */
export function agenciesOf(world: World, person: Person): Agency[] {
  const all = agencyStore(world)
  all.forEach(finishAudit)
  return all.filter((agency) => isAdminOf(agency, person) || subManagerOf(agency, person))
}

/** Certifies and buys in its name: a sub-manager can be stopped, and so can the agency. */
export const mayAct = (agency: Agency, person: Person) =>
  agency.enabled && agency.auditStatus === success && subManagerOf(agency, person)?.enabled !== false

/** One of the caller's own; no other concerns him. */
export function agencyAsked(call: Call, id: unknown): Agency {
  const agency = agenciesOf(call.var.world, call.var.person).find((one) => one.id === String(id))
  if (!agency) throw new Refusal('旅行社不存在或您没有权限')
  return agency
}

/** The agency that is asked for. Only its administrator may change it, and only in one of these states. */
export function agencyToChange(call: Call, id: unknown, states: readonly number[]): Agency {
  const agency = agencyAsked(call, id)
  if (!isAdminOf(agency, call.var.person)) throw new Refusal('仅管理员可操作')
  if (!states.includes(agency.auditStatus)) throw new Refusal('当前状态不可操作，请刷新后重试')
  return agency
}

export const removableStates = [revoke, fail, TravelAgencyAuditStatus.expireM]
export const revocableStates = [inAudit]
export const unbindableStates = [success]
export const changeableStates = [revoke, fail, success]
