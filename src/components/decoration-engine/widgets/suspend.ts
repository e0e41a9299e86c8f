export const SuspendPosition = { left: 'left', right: 'right' } as const

/** The side that a released button goes to. */
export const snappedX = (x: number, rightEdge: number) => (x >= rightEdge / 2 ? rightEdge : 0)
