import { ServerError } from '@/core/apis/answers'
import { exchangeBenefit, queryParticipatedActivities, type ExchangeListResult, type ExchangeTicket } from '@/core/apis/ticket-wallet'
import { chosenOf, submissionOf, type Selection } from './selection'

/**
 * Exchanges what is chosen; answers the stubs with the activities that failed. Where the answer is lost
 * the stubs themselves tell which they have joined: what could be chosen wasn't joined before.
 */
export async function exchangeStubs(offer: ExchangeListResult, selection: Selection, ticketRootId: string): Promise<ExchangeTicket[]> {
  try {
    return await exchangeBenefit(submissionOf(offer, selection))
  } catch (error) {
    if (error instanceof ServerError) throw error
    const stubs = (offer.exchanges ?? []).filter((stub) => chosenOf(stub, selection).length > 0)
    const joined = await Promise.all(stubs.map(({ orderNumber }) => joinedBy(orderNumber, ticketRootId))).catch(() => [])
    const missed = stubs.map((stub, at) => chosenOf(stub, selection).filter(({ id }) => !joined[at]?.has(id)))
    // Nothing has arrived: all of it can be sent again.
    if (missed.flat().length === stubs.flatMap((stub) => chosenOf(stub, selection)).length) throw error
    return stubs.map((stub, at) => ({
      ...stub,
      nonExchangeableActivities: missed[at]?.map((activity) => ({ ...activity, errorMsg: '网络中断，请重新兑换' })),
    }))
  }
}

/** The wallet doesn't know a stub that has joined nothing. */
async function joinedBy(orderNumber: string, ticketRootId: string): Promise<Set<string>> {
  const stub = await queryParticipatedActivities({ orderNumber, ticketRootId }, false).catch((error: unknown) => {
    if (error instanceof ServerError) return undefined
    throw error
  })
  return new Set(stub?.activities?.map(({ activityId }) => activityId))
}
