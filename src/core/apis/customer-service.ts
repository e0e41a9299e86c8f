/*
 * Gets the unread count in two requests: the first registers the visitor and yields an id, which
 * later calls read from storage once it is kept, and the second counts with that id. A request
 * that rejects isn't caught here, so it reaches the caller.
 */
import { apiPrefixes } from '@/core/config'
import { setting } from '@/core/config/settings'
import { currentSession } from '@/core/session-token'
import { getStorage, setStorage, StorageKey } from '@/core/storage'
import { dataOrNothing } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

const visitorApi = `${apiPrefixes.varneloH5WebUnreadMessageUrl}/visitor/api/v1`
const orgUid = setting('CUSTOMER_SERVICE_ORG')
const client = setting('CUSTOMER_SERVICE_CLIENT')

export interface Visitor {
  uid: string
  nickname: string
  avatar?: string
}

/** The id under which the platform knows the visitor; asked for once a session. */
async function visitorId({ uid, nickname, avatar }: Visitor): Promise<string> {
  // A stored empty id is falsy, so it is asked for again.
  const known = getStorage<string>(StorageKey.initCustomerServiceUnread)
  if (known) return known
  const session = currentSession()
  const created = await apiRequest<CodeEnvelope<{ uid?: string }>>({
    url: `${visitorApi}/init`,
    method: 'POST',
    data: { orgUid, sid: setting('CUSTOMER_SERVICE_GROUP'), type: '1', uid, nickname, avatar, loadHistory: true, client, visitorUid: uid },
  }).then(dataOrNothing)
  // The session may change while the request runs; an id obtained for the earlier one is then
  // returned but not stored.
  if (created && session === currentSession()) setStorage(StorageKey.initCustomerServiceUnread, created.uid ?? '')
  return created?.uid ?? ''
}

/** How many answers of the customer service the user hasn't read. */
export async function queryCustomerServiceUnread(visitor: Visitor): Promise<number> {
  const answer = await apiRequest<CodeEnvelope<number>>({
    url: `${visitorApi}/message/unread/count`,
    data: { uid: await visitorId(visitor), visitorUid: visitor.uid, orgUid, client },
  })
  return dataOrNothing(answer) || 0
}
