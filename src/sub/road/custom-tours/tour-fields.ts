/** A line of a form about a tour. */
export interface TourField<Name extends string = string> {
  name: Name
  title: string
  placeholder?: string
  /** Dates are chosen in a calendar; two of them are the ends of one journey. */
  kind?: 'digit' | 'tel' | 'date'
  maxLength?: number
}
