/*
 * Turns the detail of a scenic order into the codes shown at the gate. Combined tickets carry JSON
 * that lists places by title, and these are merged across all tickets; any other order gets one
 * untitled group with an entry for each ticket. Which numbers and names appear is settled for the
 * order as a whole, so one ticket with a picture changes the entries of the others too.
 */
import type { OrderCode, OrderCodes } from '@/components/orders/order-page/order-page'
import type { ScenicOrderDetail, ScenicTicketCode } from '@/core/apis/ticket/orders'
import { certificateTypeLabels } from '@/core/enums/person'
import { TicketPlatform, TicketResourceSku } from '@/core/enums/scenic-order'
import { scenicOrderUrl } from '@/core/orders/scenic-orders'
import { readRecord } from '@/core/utils/json'
import { maskMiddle, maskName } from '@/core/utils/mask'
import { phrase } from '@/core/utils/phrase'
import { needsTourists } from './visitors'

/** One place that a combined ticket opens. */
interface CombinedCodeItem {
  /** Address of the QR picture. */
  ticketId?: string
  assistNo?: string
}

/**
 * Sku and platform have to match within one row; the sku of one with the platform of the other is
 * no bundle.
 */
const bundlingSystems: [sku: string, platform: number][] = [
  [TicketResourceSku.zwyTp, TicketPlatform.zwy],
  [TicketResourceSku.velmkTp, TicketPlatform.velmk],
]

/** Ticket systems send a bare Base64 text or an address. */
export const pictureOf = (code = '') => (!code || /^(https?:|data:|\/\/)/.test(code) ? code : `data:image/png;base64,${code}`)

/** Groups of one title are one group, whichever tickets they come with. */
function combinedGroups(codes: ScenicTicketCode[]): OrderCodes['groups'] {
  // A Map keeps titles in the order in which they first turn up.
  const groups = new Map<string, OrderCode[]>()
  for (const { code } of codes) {
    for (const [title, items] of Object.entries(readRecord<Record<string, CombinedCodeItem[]>>(code))) {
      // The JSON comes from outside, so a title may hold something other than a list; it is passed
      // over, as `map` would fail on it.
      if (!Array.isArray(items)) continue
      const places = items.map(({ ticketId: picture, assistNo: value }) => ({ picture, numbers: [{ label: '核销码', value }] }))
      groups.set(title, [...(groups.get(title) ?? []), ...places])
    }
  }
  return [...groups].map(([title, codes]) => ({ title, codes }))
}

/**
 * A start without an end gives "09:00-"; without a start the period is left out, even if there is
 * an end.
 */
const visitTime = ({ fixedTime, orderProductAttribute: { periodStartTime, periodEndTime } = {} }: ScenicOrderDetail) =>
  [fixedTime, periodStartTime && `${periodStartTime}-${periodEndTime ?? ''}`].filter(Boolean).join(' ')

/** What the gate staff scan or type in. */
export function entryCodesOf(order: ScenicOrderDetail): OrderCodes | undefined {
  const { resourcesSkuId, ticketPlatform, ticketCode = [], productName: title } = order
  // Without tickets there is nothing to show, and `keepTicket` then stores nothing.
  if (!ticketCode.length) return undefined
  const isBundle = bundlingSystems.some(([sku, platform]) => sku === resourcesSkuId && platform === ticketPlatform)
  const hasPictures = isBundle || ticketCode.some(({ code }) => code)
  // Settles the numbers: with a picture or an assist code anywhere, `assistCode` is shown; with
  // neither, `assistWriteOffCode` takes its place. Only pictures on the zzy platform bring both.
  const hasAssistCodes = hasPictures || ticketCode.some(({ assistCode }) => assistCode)
  // With visitors an entry shows the masked name and certificate number, otherwise the number of
  // the sub-order.
  const hasVisitors = needsTourists(order.orderProductAttribute ?? {})

  const codeOf = ({ code, name, cardType, cardNo, orderItemId, assistCode, assistWriteOffCode }: ScenicTicketCode): OrderCode => ({
    picture: pictureOf(code),
    name: hasVisitors || !hasPictures ? maskName(name ?? '') : undefined,
    lines: [hasVisitors ? `${certificateTypeLabels[cardType ?? 0] ?? '证件号'}：${maskMiddle(cardNo)}` : phrase`子订单号：${orderItemId}`],
    numbers: [
      ...(hasAssistCodes ? [{ label: '核销码', value: assistCode }] : []),
      ...(!hasAssistCodes || (hasPictures && ticketPlatform === TicketPlatform.zzy) ? [{ label: '辅助核销码', value: assistWriteOffCode }] : []),
    ],
  })
  return {
    page: scenicOrderUrl(order.orderId),
    title,
    time: visitTime(order),
    hint: hasPictures ? '请在入园时间内向景区工作人员出示二维码' : undefined,
    groups: isBundle ? combinedGroups(ticketCode) : [{ codes: ticketCode.map(codeOf) }],
  }
}
