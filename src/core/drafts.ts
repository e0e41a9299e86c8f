import { seal, sealing, toBytes, toText, unseal, type Sealed } from '@/core/sealing'
import { sessionToken } from '@/core/session-token'
import { getStorage, removeStorage, setStorage, StorageDomain, StorageKey } from '@/core/storage'

/**
 * Half-filled forms for the next run of the app. They hold names and numbers of persons, so the phone
 * keeps them sealed, and the key ends with the session. Where it can't seal, it keeps nothing.
 */
function storedKey(): string {
  const known = getStorage<string>(StorageKey.draftKey)
  if (known) return known
  const key = toText(crypto.getRandomValues(new Uint8Array(32)))
  setStorage(StorageKey.draftKey, key)
  return key
}

const sealingKey = () => crypto.subtle.importKey('raw', toBytes(storedKey()), sealing, false, ['encrypt', 'decrypt'])

/** One after the other: what was typed last is kept last. */
let turn: Promise<unknown> = Promise.resolve()
const inTurn = <T>(work: () => Promise<T> | T): Promise<T | undefined> => {
  const done = turn.then(work).catch(() => undefined)
  turn = done
  return done
}

export const keepDraft = (name: string, form: object) =>
  inTurn(async () => {
    if (!sessionToken()) return
    setStorage(name, await seal(form, await sealingKey()), StorageDomain.draft)
  })

/** Nothing when there is none, or when it belongs to a session that has ended. */
export const readDraft = <T extends object>(name: string) =>
  inTurn(async () => {
    const sealed = getStorage<Sealed>(name, StorageDomain.draft)
    return sealed && unseal<Partial<T>>(sealed, await sealingKey())
  })

export const forgetDraft = (name: string) => inTurn(() => removeStorage({ key: name, domain: StorageDomain.draft }))
