/** What a developer set for this tab; nothing where the browser refuses its storage. */
export function chosen(name: string): string | undefined {
  try {
    return sessionStorage.getItem(name) ?? undefined
  } catch {
    return undefined
  }
}
