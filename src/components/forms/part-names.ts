import type { Directive } from 'vue'

/** Names the parts of a control that has none for them, in their order. */
export const vPartNames: Directive<HTMLElement, readonly string[]> = (control, { value }) =>
  control.querySelectorAll('button, input, [role=radio]').forEach((part, at) => part.setAttribute('aria-label', value[at] ?? ''))
