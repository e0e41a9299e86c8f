/*
 * Takes in an agency's qualification papers, either as a first filing through /add or as a changed
 * one through /update. Both take the SMS code out of the body, let checkFiling refuse gaps, put
 * the result into the world's agency store with the fields of sentNow, and hand the stored object
 * to auditSoon. They differ in who may file and when a code is asked for. The lookup by
 * unifiedCode tells a client beforehand whether an agency with that code is already in the store.
 */
import type { TravelAgencyApplication } from '../../src/core/apis/travel-agency'
import { TravelAgencyAuditStatus, TravelAgencyOrgType, TravelAgencyTermType } from '../../src/core/enums/travel-agency'
import { fail, ok, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { checkCode, wasSent } from '../sms'
import { agencyStore, agencyToChange, auditSoon, changeableStates, isAdminOf } from './agencies'

/** Filing an agency's qualification, and filing it anew. */
export const filing = service()

/**
 * The body carries the SMS code next to the application. Both handlers split it off first, so it
 * isn't stored with the agency.
 */
type Filed = TravelAgencyApplication & { smsVerifyCode?: string }

/**
 * Fields that every agency must fill in, whatever its type. An empty string counts as missing.
 * Papers and dates that depend on other answers are checked in checkFiling instead.
 */
const needed = [
  'name',
  'unifiedCode',
  'registeredAddress',
  'areaCode',
  'bizLicense',
  'bizOperatorName',
  'bizOperatorIdno',
  'bizOperatorIdFront',
  'bizOperatorIdBackside',
  'adminName',
  'adminIdno',
  'adminIdFront',
  'adminIdBackside',
] as const

/**
 * Throws instead of returning a result, and so narrows the partial body to Filed for the lines
 * after the call. It checks presence, not format.
 */
function checkFiling(filed: Partial<Filed>): asserts filed is Filed {
  // The type of agency decides which paper counts: a travel agency with just a registrationCert is
  // refused, and so is any other type with just a bizOperatingPermit.
  const licence = filed.orgType === TravelAgencyOrgType.travel ? filed.bizOperatingPermit : filed.registrationCert
  // A long term needs no dates; any other term needs both, so a start without an end is
  // incomplete.
  const hasTerm = filed.bizTermType === TravelAgencyTermType.long || (filed.bizTermStart && filed.bizTermEnd)
  if (needed.some((field) => !filed[field]) || !licence || !filed.contractImages?.length || !hasTerm) throw new Refusal('填报信息不完整')
}

/**
 * Spread or assigned after the filed fields, so these values win over any that the body brings.
 * The explicit undefined matters: it wipes the remark of an earlier audit when /update assigns it.
 */
const sentNow = () => ({ auditStatus: TravelAgencyAuditStatus.in, auditRemark: undefined, submissionTime: dateTime() })

filing.get('/queryByUnifiedCode', needs('unifiedCode'), (call) => {
  const filed = agencyStore(call.var.world).find(({ unifiedCode }) => unifiedCode === call.req.query('unifiedCode'))
  // An unknown code is no error: the answer then echoes the code and has no auditStatus.
  return ok(call, filed ? { auditStatus: filed.auditStatus, adminUserid: filed.adminUserid } : { unifiedCode: call.req.query('unifiedCode') })
})

filing.post('/sendSMS', needs('mobile'), async (call) => {
  const { mobile = '' } = await bodyOf<{ mobile: string }>(call)
  return ok(call, wasSent(call.var.world, mobile))
})

filing.post('/add', async (call) => {
  const { smsVerifyCode, ...filed } = await bodyOf<Filed>(call)
  const { world, person } = call.var
  checkFiling(filed)
  if (filed.adminMobile !== person.mobile) return fail(call, '管理员电话须为当前登录手机号')
  checkCode(smsVerifyCode)
  const all = agencyStore(world)
  const earlier = all.find(({ unifiedCode }) => unifiedCode === filed.unifiedCode)
  // The same administrator may file a code again; for anybody else it is taken.
  if (earlier && !isAdminOf(earlier, person)) return fail(call, '该旅行社认证已提交审核，请勿重复认证')
  const agency = { ...filed, ...sentNow(), id: String(7300 + all.length), adminUserid: person.userId, enabled: true, subManagers: [], proved: [] }
  // An earlier filing is replaced at its own position, while a new one goes in at the front:
  // splice(2, 1, agency) against splice(0, 0, agency).
  all.splice(earlier ? all.indexOf(earlier) : 0, earlier ? 1 : 0, agency)
  auditSoon(agency)
  return ok(call, agency.id)
})

filing.post('/update', async (call) => {
  const { smsVerifyCode, ...filed } = await bodyOf<Filed>(call)
  const agency = agencyToChange(call, filed.id, changeableStates)
  checkFiling(filed)
  // An approved agency keeps its administrator and needs no code; in the other states the
  // administrator may change, but a code is checked. The comparison has to come before
  // Object.assign, which overwrites the stored values it reads.
  if (agency.auditStatus === TravelAgencyAuditStatus.success) {
    if (filed.adminName !== agency.adminName || filed.adminIdno !== agency.adminIdno || filed.adminMobile !== agency.adminMobile) {
      return fail(call, '管理员信息暂不可变更')
    }
  } else checkCode(smsVerifyCode)
  Object.assign(agency, filed, sentNow())
  auditSoon(agency)
  return ok(call, agency.id)
})
