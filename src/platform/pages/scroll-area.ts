/** What an element scrolls in. */
export function scrollAreaOf(element: HTMLElement | null): HTMLElement | null {
  const parent = element?.parentElement ?? null
  return !parent || /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollAreaOf(parent)
}
