/** How operators set a carousel of food. */
export interface CarouselSettings {
  /** Design units. */
  swipSize?: { width?: number; height?: number }
  /** How much is seen of the next card: px, or a text with its unit. */
  itemPadding?: string | number
  /** Seconds. */
  interval?: number
  isStatic?: boolean
}
