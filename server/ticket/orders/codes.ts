import { TicketPlatform } from '../../../src/core/enums/scenic-order'
import { qrPicture } from '../../lib/qr-code'
import { stateOf } from '../../user-orders/status'
import type { TicketOrder } from './line'

type Ticket = TicketOrder['items'][number]

/** What the gate reads; the last digits can be typed in. */
const writeOffNumber = ({ orderItemId }: Ticket) => orderItemId.slice(-12)

const pictureAddress = (text: string) => `data:image/png;base64,${qrPicture(text)}`

/** Tickets for several places have a code for each, which their system sends as JSON. */
function combinedCode({ product }: TicketOrder, ticket: Ticket): string {
  const places = product.spot.points.slice(0, 3)
  return JSON.stringify(
    Object.fromEntries(
      places.map((place, at) => {
        const assistNo = `${writeOffNumber(ticket)}${at + 1}`
        return [place, [{ ticketId: pictureAddress(assistNo), assistNo }]]
      }),
    ),
  )
}

export function codesOf(order: TicketOrder) {
  if (stateOf(order) !== 'toBeChecked') return []
  return order.items
    .filter(({ state }) => state === 'toBeChecked')
    .map((ticket) => ({
      code: order.product.channelType === TicketPlatform.zwy ? combinedCode(order, ticket) : qrPicture(writeOffNumber(ticket)),
      assistCode: writeOffNumber(ticket),
      assistWriteOffCode: '',
      name: ticket.visitor?.name ?? '',
      cardNo: ticket.visitor?.cardId ?? '',
      cardType: Number(ticket.visitor?.cardType ?? 1),
      orderItemId: ticket.orderItemId,
    }))
}

/** The tickets that a code opens the gate for: one, or all of an order by its number. */
export const ticketsFor = (order: TicketOrder, code: string): Ticket[] =>
  order.orderId === code ? order.items : order.items.filter((ticket) => code.slice(0, 12) === writeOffNumber(ticket) && code.length < 14)
