/** Which rows of a list hold a player: those that lie on the screen, by their places alone. */
export function rowsOnScreen(scrollTop: number, screenHeight: number, rowHeight: number, count: number): { first: number; end: number } {
  return { first: Math.floor(scrollTop / rowHeight), end: Math.min(Math.ceil((scrollTop + screenHeight) / rowHeight), count) }
}
