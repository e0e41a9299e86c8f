/** The section that a page has scrolled to, from the sections' top offsets in order; the first when none is reached. */
export function findScrolledSectionIndex(offsets: readonly number[], scrollTop: number, extra = 0): number {
  // One unit of tolerance: positions arrive rounded.
  const next = offsets.findIndex((offset) => offset > scrollTop + extra + 1)
  return Math.max(0, (next < 0 ? offsets.length : next) - 1)
}
