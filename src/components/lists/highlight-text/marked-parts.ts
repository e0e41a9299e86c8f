/** The text cut at the keyword: plain and marked parts take turns, the first one is plain. */
export function markedParts(text: string, keyword: string, byCharacter = false, ignoreCase = false): string[] {
  if (!keyword) return [text]
  const escaped = (part: string) => part.replace(/[\\^$.*+?()[\]{}|/-]/g, '\\$&')
  const marks = byCharacter ? [...keyword] : [keyword]
  return text.split(new RegExp(`(${marks.map(escaped).join('|')})`, ignoreCase ? 'i' : ''))
}
