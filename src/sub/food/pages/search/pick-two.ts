/** All of a short list, else any two of it: every restaurant's meals get their turn. */
export function pickTwo<T>(list: readonly T[]): T[] {
  if (list.length < 2) return [...list]
  const first = Math.floor(Math.random() * list.length)
  const second = (first + 1 + Math.floor(Math.random() * (list.length - 1))) % list.length
  return [list[first]!, list[second]!]
}
