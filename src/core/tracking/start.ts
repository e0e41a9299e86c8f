import { whenIdle } from '@/platform/paint'
import type { Collector } from './collector'
import { momentNow } from './moment'
import type { Moment } from './records'
import { isTracked } from './tracked'

type Report = (collector: Collector) => void

const retryDelay = 15_000

let collector: Collector | undefined
/** What happened before the collector was there. */
const early: Report[] = []

/** Start-up doesn't wait for it: the collector comes after the first paint and hears what it missed. */
export async function startTracking(): Promise<void> {
  if (!isTracked()) return
  await whenIdle()
  const { startCollector } = await loadCollector()
  const started = startCollector()
  early.splice(0).forEach((run) => run(started))
  collector = started
}

/** With a network that comes and goes the code may need several attempts. */
async function loadCollector(): Promise<typeof import('./collector')> {
  try {
    return await import('./collector')
  } catch {
    await new Promise((resolve) => setTimeout(resolve, retryDelay))
    return loadCollector()
  }
}

/** Hands the collector what happens now, at once or when it has started. */
export function report(tell: (collector: Collector, moment: Moment) => void): void {
  if (!isTracked()) return
  const moment = momentNow()
  const run: Report = (listener) => tell(listener, moment)
  if (collector) run(collector)
  else early.push(run)
}
