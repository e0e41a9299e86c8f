import { shallowRef, watch } from 'vue'
import { readPicture } from '@/platform/device/files'
import { codesBack } from '@/core/codes-aside'
import { getStorage, setStorage, signedInUserId, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { provinceClock } from '@/core/utils/date'
import type { OrderCode, OrderCodes, OrderHead } from './order-page'

/**
 * The codes that were shown last stay on the phone, for gates without a network. They lie with the session's
 * data, which sign-out removes, and hold people masked. `codes-aside.ts` brings them over a session that ended by itself.
 */
interface KeptCodes {
  userId: string
  /** The address of the order's page, and those that it was opened by. */
  of: string
  also?: string[]
  /** Time at which the service sent them. */
  savedAt: number
  head: OrderHead
  codes: OrderCodes
}

const key = StorageKey.shownCodes
/** A family's tickets for a holiday. */
const most = 20

/** A week after the last day that its codes name, nobody stands at a gate with them; some name none. */
function isPast({ codes: { time = '' } }: KeptCodes): boolean {
  const lastDay = time.match(/\d{4}-\d\d-\d\d/g)?.pop()
  return Boolean(lastDay && lastDay < provinceClock().subtract(7, 'day').format('YYYY-MM-DD'))
}

export const allKeptCodes = () => (getStorage<KeptCodes[]>(key) ?? []).filter((kept) => kept.userId === signedInUserId() && !isPast(kept))

const pagesOf = ({ of, also = [] }: KeptCodes) => [of, ...also]

/** Nothing when they weren't shown lately, or to another user. */
export const keptCodes = (of: string) => allKeptCodes().find((kept) => pagesOf(kept).includes(of))

/** What `read` finds of them, for as long as its user is signed in, and again when he has returned. */
export function useKeptCodes<T>(read: () => T) {
  const user = useUserStore()
  const found = shallowRef(read())
  watch([() => user.userInfo?.userId, codesBack], () => void (found.value = read()))
  return found
}

/** A picture that doesn't come is the one that was shown with the same number. */
export function withKeptPictures(codes: OrderCodes | undefined, kept: OrderCodes | undefined): OrderCodes | undefined {
  const shown = new Map(kept?.groups.flatMap((group) => group.codes).map(({ numbers, picture }) => [numbers[0]?.value, picture]))
  if (!codes?.groups.some((group) => group.codes.some(({ numbers, picture }) => !picture && shown.get(numbers[0]?.value)))) return codes
  const groups = codes.groups.map((group) => ({
    ...group,
    codes: group.codes.map((code) => ({ ...code, picture: code.picture || shown.get(code.numbers[0]?.value) })),
  }))
  return { ...codes, groups, isDrawing: undefined, retry: undefined }
}

/** The picture itself where its address stood. */
async function complete(code: OrderCode): Promise<OrderCode> {
  const isAddress = /^(https?:)?\/\//.test(code.picture ?? '')
  return isAddress ? { ...code, picture: await readPicture(code.picture!).catch(() => code.picture) } : code
}

/** An order whose codes are used up is forgotten. `userId` is the user who asked for it. */
export async function keepCodes(of: string, head: OrderHead, codes: OrderCodes | undefined, userId: string | undefined): Promise<void> {
  const savedAt = Date.now()
  const isOpen = codes && !codes.over && codes.groups.some((group) => group.codes.length)
  const groups = isOpen ? await Promise.all(codes.groups.map(async (group) => ({ ...group, codes: await Promise.all(group.codes.map(complete)) }))) : []
  // If the user has signed out meanwhile, nothing is kept.
  if (!userId || userId !== signedInUserId()) return
  const page = codes?.page ?? of
  const isSame = (kept: KeptCodes) => pagesOf(kept).some((one) => one === of || one === page)
  const others = allKeptCodes().filter((kept) => !isSame(kept))
  const also = [...new Set([of, ...allKeptCodes().filter(isSame).flatMap(pagesOf)])]
  const kept = isOpen ? [{ userId, of: page, also, savedAt, head: { ...head, payTime: undefined }, codes: { ...codes, groups, isDrawing: undefined, retry: undefined } }] : []
  if (kept.length || others.length < allKeptCodes().length) setStorage(key, [...kept, ...others].slice(0, most))
}

/** For an order that has ended elsewhere than on its page, which is known by this number. */
export function forgetCodes(number: string): void {
  const isOther = (kept: KeptCodes) => !pagesOf(kept).some((page) => page.endsWith(`=${number}`))
  setStorage(key, allKeptCodes().filter(isOther))
}
