import type { ScenicOrderDetail, ScenicTicketCode } from '@/core/apis/scenic/orders'
import { TicketPlatform, TicketResourceSku } from '@/core/enums/scenic-order'
import { readRecord } from '@/core/utils/json'
import { maskMiddle, maskName } from '@/core/utils/mask'

/** One place that a combined ticket opens. */
export interface CombinedCodeItem {
  /** Address of the QR picture. */
  ticketId?: string
  assistNo?: string
}

export interface CombinedCodeGroup {
  title: string
  items: CombinedCodeItem[]
}

/** What the gate staff scan or type in. */
export type EntryCodes =
  | { isBundlingTicket: true; codeImages: CombinedCodeGroup[] }
  | { isBundlingTicket: false; codeImages: ScenicTicketCode[]; hasImageCode: boolean; hasAssistCode: boolean }

const bundlingSystems: [sku: string, platform: number][] = [
  [TicketResourceSku.zwyTp, TicketPlatform.zwy],
  [TicketResourceSku.velmkTp, TicketPlatform.velmk],
]

/** Ticket systems send a bare Base64 text or an address. */
export const pictureOf = (code = '') => (!code || /^(https?:|data:|\/\/)/.test(code) ? code : `data:image/png;base64,${code}`)

/** Groups of one title are one group, whichever tickets they come with. */
function combinedGroups(codes: ScenicTicketCode[]): CombinedCodeGroup[] {
  const groups = new Map<string, CombinedCodeItem[]>()
  for (const { code } of codes) {
    for (const [title, items] of Object.entries(readRecord<Record<string, CombinedCodeItem[]>>(code))) {
      if (Array.isArray(items)) groups.set(title, [...(groups.get(title) ?? []), ...items])
    }
  }
  return [...groups].map(([title, items]) => ({ title, items }))
}

export function entryCodesOf({ resourcesSkuId, ticketPlatform, ticketCode }: ScenicOrderDetail): EntryCodes {
  const codes = ticketCode ?? []
  if (bundlingSystems.some(([sku, platform]) => sku === resourcesSkuId && platform === ticketPlatform)) {
    return { isBundlingTicket: true, codeImages: combinedGroups(codes) }
  }
  return {
    isBundlingTicket: false,
    codeImages: codes.map((entry) => ({
      ...entry,
      code: pictureOf(entry.code),
      name: maskName(entry.name ?? ''),
      cardNo: maskMiddle(entry.cardNo),
    })),
    hasImageCode: codes.some(({ code }) => code),
    hasAssistCode: codes.some(({ assistCode }) => assistCode),
  }
}

/** The pictures that have to be fetched. */
export function codeAddresses(order: ScenicOrderDetail): string[] {
  const codes = entryCodesOf(order)
  const pictures = codes.isBundlingTicket
    ? codes.codeImages.flatMap(({ items }) => items.map(({ ticketId }) => ticketId))
    : codes.codeImages.map(({ code }) => code)
  return pictures.filter((address): address is string => /^(https?:)?\/\//.test(address ?? ''))
}
