/** One line: what, and how much or which. */
export interface Fact {
  label: string
  text?: string | number
  copies?: boolean
  /** The colour of a dot before the text. */
  dot?: string
  isLoud?: boolean
  pictures?: readonly string[]
}

/** Tables of facts may have lines that stand only under a condition. */
export type Facts = readonly (Fact | false | '' | 0 | undefined)[]

/** Of several persons, each with his own lines. */
export type FactsOfPeople = (isMasked: boolean) => readonly Facts[]
