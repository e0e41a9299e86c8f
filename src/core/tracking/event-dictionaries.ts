import { whenIdle } from '@/platform/paint'
import { fetchObsJson } from '@/core/apis/obs-json'
import type { EventDictionaryEntry } from './records'
import { isTracked } from './tracked'

/** The events of an area by their Chinese names, like "点击-去支付". */
export type EventDictionary = Record<string, EventDictionaryEntry | undefined>

export type TrackingArea =
  | 'home'
  | 'renovation'
  | 'mine'
  | 'message'
  | 'footprint'
  | 'pay'
  | 'ticket'
  | 'destination'
  | 'hotel'
  | 'road'
  | 'smart-route'
  | 'food'
  | 'enjoy'
  | 'strategy'

const dictionaries = new Map<TrackingArea, EventDictionary>()

/**
 * One for an area, shared by all who ask. It fills itself after the first paint; until then, and
 * when the file can't be had, events go without its fields.
 */
export function eventDictionary(area: TrackingArea): EventDictionary {
  const known = dictionaries.get(area)
  if (known) return known
  const dictionary: EventDictionary = {}
  dictionaries.set(area, dictionary)
  if (isTracked()) {
    void whenIdle()
      .then(() => loadEventDictionary(area))
      .catch(() => undefined)
  }
  return dictionary
}

/** Rejects when the file can't be fetched or read. */
export async function loadEventDictionary(area: TrackingArea): Promise<void> {
  const content = await fetchObsJson(`/common/configs/bury-point/${area}/enum.common.json`)
  Object.assign(eventDictionary(area), content)
}
