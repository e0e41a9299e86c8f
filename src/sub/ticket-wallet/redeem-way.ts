import type { TicketCategoryRecord } from '@/core/apis/ticket-wallet'
import { ticketRootTypeOf } from '@/core/enums/ticket-wallet'
import { isUploaded } from './stub-texts'

export type RedeemWay = 'automatic' | 'manual' | 'ask'

/** How the stubs of a category are found: by the service, photographed, or as the user chooses. */
export function redeemWayOf({ channel = '' }: Pick<TicketCategoryRecord, 'channel'>): RedeemWay {
  if (channel.includes(',')) return 'ask'
  return isUploaded(channel) ? 'manual' : 'automatic'
}

/** The steps of an exchange, by the kind of ticket. */
export const stepsOf = (type?: number) => [{ name: `选择${ticketRootTypeOf(type)?.name ?? '类型'}` }, { name: '兑换权益' }]
