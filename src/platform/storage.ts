/** The phone's key-value store of texts: synchronous, small, kept between runs. */
export const store = {
  get: (key: string): string | null => localStorage.getItem(key),
  /** False when the phone refuses the write; the old text then stays. */
  set(key: string, text: string): boolean {
    try {
      localStorage.setItem(key, text)
      return true
    } catch {
      return false
    }
  },
  remove: (key: string) => localStorage.removeItem(key),
  clear: () => localStorage.clear(),
}
