/** One entry of a `filter-bar`: a choice among options, or a panel of the page in the slot of its name. */
export interface FilterEntry {
  name: string
  /** Shown while nothing is chosen, and always over a panel. */
  title: string
  /** Marks a panel that narrows the list. */
  selected?: boolean
  options?: readonly FilterOption[]
  value?: FilterOption['value']
}

export interface FilterOption {
  label: string
  value: string | number | undefined
}

/** Both ends in yuan; an empty range is none. */
export type PriceRange = [] | [low?: number, high?: number]

export interface PricePreset {
  label: string
  range: [low: number, high: number]
}

/** "500以下", "500~1000" … as the buttons of a price panel, from the limits between them. */
export const pricePresets = (limits: readonly number[], max: number, joint = '~'): PricePreset[] => [
  { label: `${limits[0]}以下`, range: [0, limits[0]] },
  ...limits.slice(1).map((limit, index): PricePreset => ({ label: `${limits[index]}${joint}${limit}`, range: [limits[index], limit] })),
  { label: `${limits[limits.length - 1]}以上`, range: [limits[limits.length - 1], max] },
]

/** A place of a `county-panel`; no code stands for everywhere. */
export interface Region {
  code: string
  name: string
}
