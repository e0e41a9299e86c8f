/** Stands in where the browser refuses its storage: the app runs, and forgets when it is closed. */
const memory = new Map<string, string>()
const memoryStore: Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'> = {
  getItem: (key) => memory.get(key) ?? null,
  setItem: (key, text) => void memory.set(key, text),
  removeItem: (key) => void memory.delete(key),
  clear: () => memory.clear(),
}

/** The mere look at a refused storage throws. */
function phoneStore() {
  try {
    return window.localStorage
  } catch {
    return memoryStore
  }
}

/** The phone's key-value store of texts: synchronous, small, kept between runs. */
export const store = {
  get: (key: string): string | null => phoneStore().getItem(key),
  /** False when the phone refuses the write; the old text then stays. */
  set(key: string, text: string): boolean {
    try {
      phoneStore().setItem(key, text)
      return true
    } catch {
      return false
    }
  },
  remove: (key: string) => phoneStore().removeItem(key),
  clear: () => phoneStore().clear(),
}

/** Follows what the app changes in another window of the browser. */
export const onChangeElsewhere = (key: string, handler: () => void) =>
  window.addEventListener('storage', (change) => (change.key === key || change.key === null) && handler())
