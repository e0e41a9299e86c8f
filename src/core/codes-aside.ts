import { shallowRef, triggerRef } from 'vue'
import { store } from '@/platform/storage'
import { getStorage, setStorage, signedInUserId, StorageKey } from '@/core/storage'

/**
 * Codes for the gate outlive a session that the services have ended: they wait for their user's return. His id
 * opens them, and it comes back to the phone only with his sign-in. Where the phone can't seal, they go.
 */
const { codesAside: entry, shownCodes } = StorageKey

interface Kept {
  /** The address of the order's page. */
  of: string
}

/** The start can do without it. */
const sealing = () => import('@/core/sealing')

/** One after the other: a user who returns at once finds what is still being sealed. */
let turn: Promise<unknown> = Promise.resolve()
const inTurn = (work: () => Promise<void> | void) => void (turn = turn.then(work).catch(() => undefined))

/** Before the session's data go. */
export function setCodesAside(): void {
  const userId = signedInUserId()
  const codes = getStorage<Kept[]>(shownCodes)
  if (userId && codes?.length) {
    inTurn(async () => {
      const { keyOf, seal } = await sealing()
      store.set(entry, JSON.stringify(await seal(codes, await keyOf(userId))))
    })
  }
}

/** Follows the return of codes. */
export const codesBack = shallowRef()

/** Somebody has signed in: the codes are his again, or nobody's. */
export const takeCodesBack = (userId: string) =>
  inTurn(async () => {
    const sealed = store.get(entry)
    if (!sealed) return
    const { keyOf, unseal } = await sealing()
    const codes = await unseal<Kept[]>(JSON.parse(sealed), await keyOf(userId)).catch(() => [])
    // If the user has left meanwhile, the codes stay aside: he may still return.
    if (signedInUserId() !== userId) return
    const newer = getStorage<Kept[]>(shownCodes) ?? []
    const all = [...newer, ...codes.filter(({ of }) => !newer.some((kept) => kept.of === of))]
    if (codes.length && !setStorage(shownCodes, all)) return
    store.remove(entry)
    triggerRef(codesBack)
  })

/** The user has signed out himself. */
export const forgetCodesAside = () => inTurn(() => store.remove(entry))
