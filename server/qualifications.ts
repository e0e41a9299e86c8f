/*
 * Signed-in users learn which discount documents their travellers hold, and whether they act for a
 * travel agency. The documents are derived on each call from the address book, and the agency
 * calls give fixed answers.
 */
import { ok } from './lib/answers'
import { service } from './lib/service'
import { signedIn } from './lib/session'
import { bookOf } from './contacts/records'

/** Documents that entitle to discount tickets; verified users have those of their family. */
export const certificates = service()

certificates.use(signedIn)

/** Types by the traveller's place in the address book. */
const documents: [at: number, types: string[]][] = [
  [0, ['1003']],
  [1, ['1004']],
  [2, ['1002', '1003']],
]

certificates.post('/groupListByUser', async (call) => {
  // No types, or an empty list, means all of them.
  const { types = [] }: { types?: string[] } = await call.req.json()
  const { travellers } = bookOf(call.var.world, call.var.person)
  const groups = documents.flatMap(([at, held]) => {
    const traveller = travellers[at]
    const fitting = held.filter((type) => types.length === 0 || types.includes(type))
    // A place that the address book doesn't fill, or one with no fitting type, adds no group at
    // all, not an empty one.
    if (!traveller || fitting.length === 0) return []
    const { id: contactId, name, cardId: cardNo, phone: mobile } = traveller
    const extInfo = JSON.stringify({ mobile })
    // The outer brackets are taken off by `flatMap`, which leaves a pair of card number and
    // documents. The document's id joins the contact's id and the type, so one traveller can hold
    // several.
    return [[cardNo, fitting.map((type) => ({ id: `${contactId}${type}`, type, name, cardNo, contactId, extInfo }))]]
  })
  // The groups become an object keyed by card number; of two travellers with the same number, the
  // later would replace the earlier.
  return ok(call, Object.fromEntries(groups))
})

/** Nobody here acts for a travel agency. */
export const travelAgencies = service()

travelAgencies.use(signedIn)
travelAgencies.get('/hasIdentity', (call) => ok(call, false))
travelAgencies.get('/queryStatusInfoList', (call) => ok(call, []))
travelAgencies.get('/getApplyOverview', (call) =>
  ok(call, { hasApplyList: false, travelAgencyIds: [], auditSuccess: false, auditSuccessIds: [], subAdminFlag: false }),
)
