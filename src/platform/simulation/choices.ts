/** What a developer set for this tab; nothing where the browser refuses its storage. */
export function chosen(name: string): string | undefined {
  try {
    return sessionStorage.getItem(name) ?? undefined
  } catch {
    return undefined
  }
}

export function choose(name: string, value: string): void {
  try {
    sessionStorage.setItem(name, value)
  } catch {
    // The choice lasts as long as nobody asks.
  }
}
