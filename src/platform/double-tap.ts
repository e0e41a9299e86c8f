/** Milliseconds: the second half of a double tap comes within 300, the next tap that is meant later. */
export const doubleTap = 350
