/** Goods in a row at most; where there are more, the last place leads to all of them. */
const perRow = 10

export interface Showcase<T> {
  rows: T[][]
  /** Whether a tile after the last card leads to the whole list. */
  hasMore: boolean
}

/** What the rows show of the goods that have come. */
export function showcaseRows<T>(goods: readonly T[], isOneLine: boolean): Showcase<T> {
  const count = goods.length
  if (isOneLine) return { rows: count ? [goods.slice(0, count > perRow ? perRow - 1 : count)] : [], hasMore: count >= perRow }
  if (count >= 2 * perRow) return { rows: [goods.slice(0, perRow), goods.slice(perRow, 2 * perRow - 1)], hasMore: true }
  const first = Math.ceil(count / 2)
  return { rows: [goods.slice(0, first), goods.slice(first)].filter((row) => row.length > 0), hasMore: count % 2 === 1 && count > 1 }
}
