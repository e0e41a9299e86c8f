export const TabMode = Object.freeze({ Text: 1, Image: 2 })
export type TabMode = (typeof TabMode)[keyof typeof TabMode]

/** The label itself, or a record whose fields the strip reads (see `TabFields`). */
export type Tab = string | number | object

export interface TabFields {
  /** Fixed width in px. */
  width?: number
  disabled?: boolean
  /** Above 0 a red dot stands at the label. */
  dot?: number
  backgroundImageSelected?: string
  backgroundImageUnSelected?: string
}

export const fieldsOf = (tab: Tab): TabFields & Record<string, unknown> => (typeof tab === 'object' ? { ...tab } : {})

export const labelOf = (tab: Tab, field: string): string => String((field ? fieldsOf(tab)[field] : tab) ?? '')
