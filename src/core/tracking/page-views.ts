import { circulation, pageViewRecord, readTrackTime, type Moment, type PageViewOptions, type PageViewRecord } from './records'

/** Seconds between two signs that a page is still open, and how long that interests anybody. */
const heartbeat = 11
const longest = 600

interface PageViewContext {
  trackId: string
  domain: string
  report: (record: PageViewRecord) => void
}

/** Measures how long pages are looked at, one at a time. */
export function createPageViews({ trackId, domain, report }: PageViewContext) {
  let current: PageViewRecord | undefined
  let lastOptions: PageViewOptions | undefined
  let timer: ReturnType<typeof setInterval> | undefined
  let visitPage = 0

  function beat() {
    if (!current) return
    const duration = current.duration + heartbeat
    if (duration > longest) return forget()
    current = { ...current, duration, circulation: circulation.heartbeat }
    report(current)
  }

  function forget() {
    clearInterval(timer)
    current = undefined
  }

  /** The page has left the screen; `resume` can begin it anew. */
  function pause(now = Date.now()) {
    if (!current) return
    const duration = Math.max(1, Math.ceil((now - readTrackTime(current.visitTime)) / 1000))
    report({ ...current, duration, circulation: circulation.end })
    forget()
  }

  function end(moment?: Moment) {
    pause(moment?.time)
    lastOptions = undefined
  }

  function start(options: PageViewOptions, moment: Moment) {
    end(moment)
    lastOptions = options
    current = pageViewRecord(options, moment, { trackId, domain, visitPage: ++visitPage })
    report(current)
    timer = setInterval(beat, heartbeat * 1000)
  }

  return {
    start,
    end,
    pause,
    resume(moment: Moment) {
      if (!current && lastOptions) start(lastOptions, moment)
    },
  }
}
