import { sessionToken } from '@/core/session-token'
import { getStorage, removeStorage, setStorage, StorageDomain, StorageKey } from '@/core/storage'

/**
 * Half-filled forms for the next run of the app. They hold names and numbers of persons, so the phone
 * keeps them sealed, and the key ends with the session. Where it can't seal, it keeps nothing.
 */
const algorithm = 'AES-GCM'

const toText = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))
const toBytes = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0))

function storedKey(): string {
  const known = getStorage<string>(StorageKey.draftKey)
  if (known) return known
  const key = toText(crypto.getRandomValues(new Uint8Array(32)))
  setStorage(StorageKey.draftKey, key)
  return key
}

const sealingKey = () => crypto.subtle.importKey('raw', toBytes(storedKey()), algorithm, false, ['encrypt', 'decrypt'])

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
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const sealed = await crypto.subtle.encrypt({ name: algorithm, iv }, await sealingKey(), new TextEncoder().encode(JSON.stringify(form)))
    setStorage(name, [toText(iv), toText(new Uint8Array(sealed))], StorageDomain.draft)
  })

/** Nothing when there is none, or when it belongs to a session that has ended. */
export const readDraft = <T extends object>(name: string) =>
  inTurn(async () => {
    const [iv, sealed] = getStorage<string[]>(name, StorageDomain.draft) ?? []
    if (!iv || !sealed) return undefined
    const text = await crypto.subtle.decrypt({ name: algorithm, iv: toBytes(iv) }, await sealingKey(), toBytes(sealed))
    return JSON.parse(new TextDecoder().decode(text)) as Partial<T>
  })

export const forgetDraft = (name: string) => inTurn(() => removeStorage({ key: name, domain: StorageDomain.draft }))
