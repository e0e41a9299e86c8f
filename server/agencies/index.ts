/*
 * Answers a signed-in person's questions about the agencies he administers or helps to manage, and
 * lets him withdraw them. Filing and the care of sub-managers are mounted here as services of
 * their own, behind the same sign-in check. The handlers start either from the person's own
 * agencies or from one agency looked up by id. They share the store of the call's world, so a
 * change made by one is what the next one reads.
 */
import { TravelAgencyAuditStatus } from '../../src/core/enums/travel-agency'
import { omitKeys } from '../../src/core/utils/records'
import { fail, ok } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import {
  agenciesOf,
  agencyAsked,
  agencyStore,
  agencyToChange,
  isAdminOf,
  removableStates,
  revocableStates,
  subManagerOf,
  unbindableStates,
  type Agency,
} from './agencies'
import { filing } from './filing'
import { findUser, subManagers } from './sub-managers'

/** Travel agencies with their administrators and sub-managers. */
export const agencies = service()

// Hono runs handlers in the order of their registration, so this has to stand above the routes.
// They read call.var.person without checking it.
agencies.use(signedIn)
// Mounted at the root, so its /add becomes /gateway/api/travelAgency/add, next to the paths below.
agencies.route('/', filing)
// The prefix keeps the /list, /detail and /unbind of the sub-managers apart from those of the
// agencies.
agencies.route('/sub/admin', subManagers)
agencies.get('/find/:mobile', findUser)

/**
 * Holds agencies of both roles. Where the administrator alone counts, a handler narrows it with
 * isAdminOf.
 */
const mine = (call: Call) => agenciesOf(call.var.world, call.var.person)
const isApproved = ({ auditStatus }: Agency) => auditStatus === TravelAgencyAuditStatus.success
const idOf = ({ id }: Agency) => id

// Whatever isn't filed by the person himself counts as sub-managed. With one approved agency of
// his own and one pending agency that he helps to manage, all has 2 entries and filed has 1: both
// flags are true, and auditSuccessIds holds one id. hasSubAdminList needs an approved agency among
// his own.
agencies.get('/getApplyOverview', (call) => {
  const all = mine(call)
  const filed = all.filter((agency) => isAdminOf(agency, call.var.person))
  const approved = all.filter(isApproved)
  return ok(call, {
    hasApplyList: filed.length > 0,
    auditSuccess: approved.length > 0,
    auditSuccessIds: approved.map(idOf),
    travelAgencyIds: all.map(idOf),
    adminFlag: filed.length > 0,
    subAdminFlag: all.length > filed.length,
    hasSubAdminList: filed.some(isApproved),
  })
})

agencies.get('/hasIdentity', (call) => ok(call, mine(call).some(isApproved)))

/**
 * The view depends on who asks. For a person who isn't a sub-manager of the agency, both sub-admin
 * flags are false; a disabled sub-manager gets subAdminFlag true and subAdminEnable false.
 * verifyState is kept per person, from the list that /validateAdminIdentity adds to.
 */
function statusOf(call: Call, agency: Agency) {
  const subManager = subManagerOf(agency, call.var.person)
  return {
    id: agency.id,
    name: agency.name,
    auditStatus: agency.auditStatus,
    enabled: Number(agency.enabled),
    subAdminFlag: Boolean(subManager),
    subAdminEnable: Boolean(subManager?.enabled),
    subAdminCount: agency.subManagers.length,
    verifyState: agency.proved.includes(call.var.person.userId),
  }
}

agencies.get('/queryStatusInfoList', (call) =>
  ok(
    call,
    mine(call).map((agency) => statusOf(call, agency)),
  ),
)
agencies.get('/getStatusInfo', needs('id'), (call) => ok(call, statusOf(call, agencyAsked(call, call.req.query('id')))))

/** What the agency has filed, without what the platform keeps for itself. */
const applicationOf = (call: Call, agency: Agency) => withAddresses(call, omitKeys(agency, ['enabled', 'subManagers', 'proved']))

agencies.post('/list', async (call) => {
  const { auditStatusList } = await bodyOf<{ auditStatusList: number[] }>(call)
  // Without a list of states every agency of the administrator is wanted; an empty list matches
  // none.
  const wanted = mine(call).filter(
    (agency) => isAdminOf(agency, call.var.person) && (!auditStatusList || auditStatusList.includes(agency.auditStatus)),
  )
  return ok(
    call,
    wanted.map((agency) => applicationOf(call, agency)),
  )
})

agencies.get('/detail', needs('id'), (call) => ok(call, applicationOf(call, agencyAsked(call, call.req.query('id')))))

/**
 * Shared by /remove and /unbind, which differ just in the states they pass on. Either way the
 * whole agency leaves the store, its sub-managers and their logs included.
 */
async function forget(call: Call, states: readonly number[]) {
  const { id } = await bodyOf<{ id: string }>(call)
  const agency = agencyToChange(call, id, states)
  const all = agencyStore(call.var.world)
  // indexOf compares by identity, so agency must be the very object that the store holds. For a
  // copy it would give -1, and splice would take out the last agency instead.
  all.splice(all.indexOf(agency), 1)
  return ok(call)
}

agencies.post('/remove', (call) => forget(call, removableStates))
agencies.post('/unbind', (call) => forget(call, unbindableStates))

// Changes the state and nothing else: unlike after /remove, the agency stays in the store.
agencies.post('/revoke', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  agencyToChange(call, id, revocableStates).auditStatus = TravelAgencyAuditStatus.revoke
  return ok(call)
})

agencies.get('/getAdminInfo', needs('id'), (call) => {
  const { name: travelAgencyName, adminName, adminIdno } = agencyAsked(call, call.req.query('id'))
  return ok(call, { travelAgencyName, adminName, adminIdno })
})

// A sub-manager is compared with his own name and number, everybody else with those of the
// administrator. Both values must match exactly. The proof is then noted under the user's id, so
// it doesn't count for other people of the same agency.
agencies.post('/validateAdminIdentity', async (call) => {
  const { id, adminName, adminIdno } = await bodyOf<{ id: string; adminName: string; adminIdno: string }>(call)
  const agency = agencyAsked(call, id)
  const subManager = subManagerOf(agency, call.var.person)
  const [name, number] = subManager ? [subManager.name, subManager.idCard] : [agency.adminName, agency.adminIdno]
  if (adminName !== name || adminIdno !== number) return fail(call, '身份信息与备案信息不一致，请联系平台处理')
  agency.proved.push(call.var.person.userId)
  return ok(call)
})
