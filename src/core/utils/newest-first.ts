/** A history with one more entry: the newest first, each once, at most so many. */
export const newestFirst = (list: readonly string[], entry: string, limit: number): string[] =>
  [entry, ...list.filter((other) => other !== entry)].slice(0, limit)
