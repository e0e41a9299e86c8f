export const SuspendPosition = { left: 'left', right: 'right' } as const

const within = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most))

/** Where a dragged button stays in reach: not under the page's bar nor over an edge. */
export const reachable = (to: { x: number; y: number }, { top, right, bottom }: { top: number; right: number; bottom: number }) => ({
  x: within(to.x, 0, right),
  y: within(to.y, top, bottom),
})

/** The side that a released button goes to. */
export const snappedX = (x: number, rightEdge: number) => (x >= rightEdge / 2 ? rightEdge : 0)
