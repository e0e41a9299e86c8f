/** A tab that leads to a page of the same area. */
export interface PageTabItem {
  id: string
  title: string
  icon: string
  iconSelected: string
  /** The path of its page. */
  url: string
  /** Records the tap. */
  record?: () => void
  /** Of signed-in users alone. */
  needAuth?: boolean
  /** Opens over the page, not in its place. */
  newPage?: boolean
  /** Raised, in the middle. */
  isCenter?: boolean
}
