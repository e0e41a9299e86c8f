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
  /** What is usually opened from here: its code comes while this page is read. */
  leadsTo?: PagePath[]
  navigationBar?: {
    /** "default" has the framework draw a bar; all other pages draw their own. */
    style?: 'default'
    titleText?: string
    titleColor?: string
  }
}

/** The app's route table enters its paths here, so that the compiler knows every page there is. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface KnownPages {}

export type PagePath = KnownPages extends { path: infer Path extends string } ? Path : string
/** The names of the pages between two parts that their paths have in common, as in `PageName<'/sub/road/pages/', '/index'>`. */
export type PageName<Start extends string, End extends string = ''> = PagePath extends infer Path
  ? Path extends `${Start}${infer Name}${End}`
    ? Name
    : never
  : never
/** What `pageUrl` makes of a path. */
export type PageAddress = PagePath | `${PagePath}?${string}`
