/*
 * Connects tracking calls to two queues, one for events and one for page views, and empties both
 * every 15 seconds while the app is visible. Records marked as urgent skip that wait. When the app
 * is hidden the timer stops, and shortly after it the page views pause; both go on when it
 * returns.
 */
import { onAppVisibility } from '@/platform/device/visibility'
import { appConstants } from '@/core/config/app-constants'
import { sendEvents, sendPageViews } from './batches'
import { momentNow } from './moment'
import { createPageViews } from './page-views'
import { createQueue } from './queues'
import { eventRecord, type CustomEventRecord, type EventDictionaryEntry, type Moment, type PageViewRecord } from './records'

const flushInterval = 15_000
/** Pages hear of the app's coming and going first. */
const afterPages = 50

/** Runs from its start to the end of the app. */
export function startCollector() {
  // The start time in milliseconds, shared by the events and page views of this run.
  const trackId = String(Date.now())
  const events = createQueue<CustomEventRecord>(
    { fresh: 'UNIBPNEventSrcData', pending: 'UNIBPNEventFailData' },
    sendEvents,
  )
  const views = createQueue<PageViewRecord>(
    { fresh: 'UNIBPNPVUVSrcData', pending: 'UNIBPNPVUVFailData' },
    sendPageViews,
  )
  const pageViews = createPageViews({
    trackId,
    domain: appConstants.packageName,
    report: (record) => (record.send ? void views.sendAtOnce(record) : views.add(record)),
  })

  let timer: ReturnType<typeof setInterval> | undefined
  function flushRegularly() {
    // Clears a timer that may still run, as when the app reports itself visible right after the
    // start; otherwise two would flush side by side.
    clearInterval(timer)
    timer = setInterval(() => {
      void events.flush()
      void views.flush()
    }, flushInterval)
  }

  flushRegularly()
  onAppVisibility((visible) => {
    if (visible) flushRegularly()
    else clearInterval(timer)
    // The moment is read after the delay, when the pages have dealt with the change themselves.
    setTimeout(() => (visible ? pageViews.resume(momentNow()) : pageViews.pause()), afterPages)
  })

  return {
    onStartTrack: pageViews.start,
    onDestroyTrack: pageViews.end,
    setCustomEvent(event: EventDictionaryEntry, moment: Moment) {
      const record = eventRecord(event, moment, trackId)
      // Either flag is enough, but only a real `true` counts: 1 or 'true' leaves the event in the
      // queue for the next flush.
      if (event.$sendMode === true || event.$send === true) void events.sendAtOnce(record)
      else events.add(record)
    },
  }
}

export type Collector = ReturnType<typeof startCollector>
