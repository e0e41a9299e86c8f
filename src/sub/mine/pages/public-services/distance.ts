/** "999m", "1.1km"; kilometres are cut, not rounded. Empty when nobody knows how far it is. */
export function formatTrafficDistance(metres?: number): string {
  if (!metres) return ''
  return metres < 1000 ? `${metres}m` : `${Math.floor(metres / 100) / 10}km`
}
