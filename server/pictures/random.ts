/**
 * Yields a repeatable stream of numbers from 0 up to but not including 1, seeded by a text. Direct
 * calls, `between`, `pick` and `chance` all advance one shared state, so adding or moving a draw
 * changes what every later draw returns.
 */
export interface Random {
  (): number
  between(low: number, high: number): number
  pick<T>(list: readonly T[]): T
  chance(share: number): boolean
}

/** The same text gives the same row of numbers, on every machine. */
export function seededRandom(text: string): Random {
  let state = 2166136261
  for (let i = 0; i < text.length; i++) state = Math.imul(state ^ text.charCodeAt(i), 16777619)

  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    // `>>> 0` makes the value unsigned, so the quotient stays below 1 and `pick` can't index past
    // the end.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
  return Object.assign(next, {
    between: (low: number, high: number) => low + next() * (high - low),
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)],
    chance: (share: number) => next() < share,
  })
}
