/** The area of a page, spread into the options of `startBurialPointTrack`. */
export const homeTrackingTag = { busSegment: 0, module: 0 } as const
export const ticketTrackingTag = { busSegment: 1, module: 1 } as const
/**
 * The same pair as for tickets, so these two fields alone can't tell the two areas apart in a
 * record.
 */
export const destinationTrackingTag = { busSegment: 1, module: 1 } as const
export const hotelTrackingTag = { busSegment: 2, module: 1 } as const
export const homestayTrackingTag = { busSegment: 2, module: 2 } as const
export const routeTrackingTag = { busSegment: 3, module: 1 } as const
/**
 * Equal to `routeTrackingTag`, but a key of its own below lets the paths of both areas be found.
 */
export const smartRouteTrackingTag = { busSegment: 3, module: 1 } as const
export const foodTrackingTag = { busSegment: 5, module: 1 } as const
export const enjoyTrackingTag = { busSegment: 7, module: 1 } as const
export const strategyTrackingTag = { busSegment: 8, module: 1 } as const
export const treklaTrackingTag = { busSegment: 13, module: 1 } as const

/**
 * The keys are the third piece of a path split at its slashes: '/pages/hotel/index' gives 'hotel'.
 * Without the leading slash the piece would be 'index', which isn't here and so counts as home.
 * `homestayTrackingTag` has no key; a page that wants it has to pass it in its own options.
 */
const areas: Readonly<Record<string, { busSegment: number; module: number } | undefined>> = {
  destination: destinationTrackingTag,
  enjoy: enjoyTrackingTag,
  food: foodTrackingTag,
  hotel: hotelTrackingTag,
  road: routeTrackingTag,
  'smart-route': smartRouteTrackingTag,
  strategy: strategyTrackingTag,
  ticket: ticketTrackingTag,
  trekla: treklaTrackingTag,
}

/** The area that a page's path names; the others count as the home's. */
export const trackingTagOf = (path: string) => areas[path.split('/')[2] ?? ''] ?? homeTrackingTag
