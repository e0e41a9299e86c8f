import dayjs from 'dayjs'

type Fields = Record<string, unknown>

/** The operators' record of one event, by whose `$` fields the collector knows it. */
export interface EventDictionaryEntry {
  $event_id?: string
  $event_code?: string
  $busSegment?: number | string
  $module?: number | string
  $title?: string
  $page?: { domain?: string; path?: string; title?: string }
  $element?: Fields
  $extend_param?: Fields
  /** True sends the event at once; the others go in batches. */
  $sendMode?: boolean
  $send?: boolean
  [field: `$${string}`]: unknown
}

export interface PageViewOptions {
  title?: string
  busSegment?: number | string
  module?: number | string
  sendMode?: boolean
  send?: boolean
  /** False leaves the page view running when its page hides. */
  isPage?: boolean
  extend_param?: Fields
}

/** When and where something happened. */
export interface Moment {
  time: number
  /** The open page and the one below it, without a leading slash. */
  route: string
  routeBelow: string
}

interface TrackRecord {
  /** The phone's own mark of a record on its way; it is never sent. */
  key?: string
  busSegment: number | string
  module: number | string
  /** JSON text. */
  properties: string
  traceId: ''
  /** The run of the app. */
  trackId: string
  sceneTag: ''
}

export interface CustomEventRecord extends TrackRecord {
  eventId: string
  event: string
  element?: Fields
  /** By the phone's clock until it is sent, like `visitTime`. */
  triggerTime: string
  page: { domain: string; url: string; path: string; title: string }
}

export interface PageViewRecord extends TrackRecord {
  /** The phone's own mark of the page view, the same from start to end; it is never sent. */
  uid?: string
  domain: string
  title: string
  sourceDomain: ''
  url: string
  path: string
  sourceUrl: string
  /** Seconds. */
  duration: number
  circulation: 1 | 2 | 3
  /** How many page views this run has had. */
  visitPage: number
  visitTime: string
  send: boolean
}

export const circulation = { start: 1, heartbeat: 2, end: 3 } as const

export const trackTime = (time: number) => dayjs(time).format('YYYY-MM-DD HH:mm:ss')
export const readTrackTime = (text: string) => dayjs(text).valueOf()

const hexDigit = () => Math.floor(Math.random() * 16).toString(16)

export const shortId = () =>
  'xxxx-4xxx-yxxx-xxxx'.replace(/x/g, hexDigit).replace('y', () => '89ab'[Math.floor(Math.random() * 4)])

/** What both kinds begin with. */
const common = (trackId: string, busSegment?: number | string, module?: number | string, properties?: Fields) => ({
  busSegment: busSegment ?? '',
  module: module ?? '',
  properties: properties ? JSON.stringify(properties) : '',
  traceId: '' as const,
  trackId,
  sceneTag: '' as const,
})

export function eventRecord(event: EventDictionaryEntry, moment: Moment, trackId: string): CustomEventRecord {
  const path = event.$page?.path || moment.route || '/'
  return {
    ...common(trackId, event.$busSegment, event.$module, event.$extend_param),
    eventId: event.$event_id ?? '',
    event: event.$event_code ?? '',
    element: event.$element,
    triggerTime: trackTime(moment.time),
    page: { domain: event.$page?.domain ?? '', url: path, path, title: event.$page?.title ?? '' },
  }
}

interface Visit {
  trackId: string
  domain: string
  visitPage: number
}

export const pageViewRecord = (options: PageViewOptions, moment: Moment, visit: Visit): PageViewRecord => ({
  ...common(visit.trackId, options.busSegment, options.module, options.extend_param),
  uid: shortId(),
  domain: visit.domain || moment.route,
  title: options.title ?? '',
  sourceDomain: '',
  url: moment.route,
  path: moment.route,
  sourceUrl: moment.routeBelow || moment.route,
  duration: 0,
  circulation: circulation.start,
  visitPage: visit.visitPage,
  visitTime: trackTime(moment.time),
  send: Boolean(options.sendMode || options.send),
})
