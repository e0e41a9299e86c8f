import { readPicture } from '@/platform/device/files'
import type { UserInfo } from '@/core/apis/account-settings'
import type { ScenicOrderDetail } from '@/core/apis/scenic/orders'
import { getStorage, removeStorage, setStorage, StorageKey } from '@/core/storage'
import { maskMiddle, maskName, maskOrderPhone } from '@/core/utils/mask'
import { codeAddresses } from './entry-codes'

/**
 * The ticket that was shown last stays on the phone, for gates without a network. It lies with the
 * session's data, which sign-out removes, and holds people masked, as the page shows them at first.
 */
interface KeptOrder {
  userId: string
  /** Time at which the service sent it. */
  savedAt: number
  order: ScenicOrderDetail
}

const key = StorageKey.shownTicket

export const signedInUserId = () => getStorage<UserInfo>(StorageKey.userInfo)?.userId

/** Nothing when another order or another user's was shown last. */
export function keptOrder(orderId: string): KeptOrder | undefined {
  const kept = getStorage<KeptOrder>(key)
  return kept?.order.orderId === orderId && kept.userId === signedInUserId() ? kept : undefined
}

const masked = (order: ScenicOrderDetail): ScenicOrderDetail => {
  const maskPerson = <P extends { name?: string; cardNo?: string }>(person: P): P => ({
    ...person,
    name: maskName(person.name ?? ''),
    cardNo: maskMiddle(person.cardNo),
  })
  return {
    ...order,
    purchaserName: maskName(order.purchaserName ?? ''),
    purchaserPhone: maskOrderPhone(order.purchaserPhone),
    orderItemList: order.orderItemList?.map(maskPerson),
    ticketCode: order.ticketCode?.map(maskPerson),
  }
}

/** Puts the pictures themselves where their addresses stood. */
async function withPictures(order: ScenicOrderDetail): Promise<ScenicOrderDetail> {
  const pictures = await Promise.all(
    codeAddresses(order).map(async (address) => [address, await readPicture(address).catch(() => address)] as const),
  )
  const embed = (code = '') => pictures.reduce((text, [address, picture]) => text.split(address).join(picture), code)
  return { ...order, ticketCode: order.ticketCode?.map((entry) => ({ ...entry, code: embed(entry.code) })) }
}

/** An order whose codes are used up is forgotten. `userId` is who asked for it. */
export async function keepOrder(order: ScenicOrderDetail, userId: string | undefined): Promise<void> {
  if (!order.ticketCode?.length) {
    if (keptOrder(order.orderId)) removeStorage({ key })
    return
  }
  const savedAt = Date.now()
  const complete = masked(await withPictures(order))
  // Who signed out meanwhile leaves nothing behind.
  if (userId && userId === signedInUserId()) setStorage(key, { userId, savedAt, order: complete } satisfies KeptOrder)
}
