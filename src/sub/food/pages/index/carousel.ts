/** How operators set a carousel of food. */
export interface CarouselSettings {
  /** Design units. */
  swipSize?: { width?: number; height?: number }
  /** Shows two cards at a time, and so much of the next one: px, or a text with its unit. */
  itemPadding?: string | number
  /** Seconds. */
  interval?: number
  isStatic?: boolean
}
