/** One row of the route table; the framework knows no page but those of the table. */
export interface RouteRow {
  /** With a leading "/". */
  path: string
  meta: RouteMeta
}

export interface RouteMeta {
  /** The system's back action leaves the app here. */
  isQuit?: boolean
  isEntry?: boolean
  /** Tab pages have an index; they are switched to, not pushed. */
  tabBarIndex?: number
  allowsBounceVertical?: boolean
  /** How near the end, in px, the page reports that its bottom is reached. */
  onReachBottomDistance?: number
  navigationBar?: {
    /** "default" has the framework draw a bar; all other pages draw their own. */
    style?: 'default'
    titleText?: string
    titleColor?: string
  }
}
