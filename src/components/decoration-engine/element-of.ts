/** The element of what a template ref holds: an element or a component. */
export function elementOf(drawn: object | null | undefined): HTMLElement | undefined {
  const element: unknown = drawn && '$el' in drawn ? drawn.$el : drawn
  return element instanceof HTMLElement ? element : undefined
}
