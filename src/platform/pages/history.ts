import { nextTick } from 'vue'
import { toastComingSoon } from '../feedback'
import type { PageStack, StackEntry } from './stack'
import { parsePageUrl } from './query'

interface HistoryState {
  /** Place in the browser's history, counted from where the app was entered. */
  position: number
  entries: StackEntry[]
  /** For each open page the number of its entry in the browser's history. */
  places: number[]
}

const isOurs = (state: unknown): state is HistoryState =>
  typeof state === 'object' && state !== null && 'entries' in state && 'places' in state

/**
 * Keeps the browser's history as deep as the page stack. The address shows the path alone;
 * queries can be long and name people, so they stay in the entry's state. The bottom page has a
 * second entry while something lies over it: without one the way back would leave the app.
 */
export function followHistory(stack: PageStack, isCovered: () => boolean, onBrowserBack: (delta: number) => boolean) {
  let position = 0
  /** Set while the browser travels; what changed meanwhile is written on arrival. */
  let travelling = false
  let places = [history.length - 1]
  /**
   * A site in a frame adds an entry for each of its pages. These outlive the frame, and the
   * browser steps through them without a word.
   */
  let hasFrameEntries = false
  /** Entries when we last added one. */
  let length = history.length

  function travel(place: number) {
    travelling = true
    let present = places[position]
    // Which of its entries a site was left at shows only when one more is added.
    if (hasFrameEntries) {
      history.pushState(history.state, '')
      present = newest(present)
    }
    history.go(place - present)
  }

  /**
   * The number of the entry that was just added behind another: what lay ahead is gone, so it is the
   * last one. A full history forgets its oldest entries and grows no more; the numbers go on.
   */
  function newest(before: number): number {
    length = history.length
    return Math.max(length - 1, before + 1)
  }

  function write(change: 'pushState' | 'replaceState' = 'replaceState') {
    const entries = stack.entries().slice(0, position + 1)
    const state: HistoryState = { position, entries, places: places.slice(0, position + 1) }
    history[change](state, '', `#${entries[entries.length - 1].path}`)
  }

  /** Its number is a guess that is nearly always right: each call to the browser costs the page's first frame. */
  function goDeeper() {
    const before = places[position]
    places[++position] = before + 1
    write('pushState')
    const place = newest(before)
    if (place === places[position]) return
    places[position] = place
    write()
  }

  function sync() {
    if (travelling) return
    const target = stack.stack.value.length - 1 || Number(isCovered())
    const isAfterSite = history.length > length
    hasFrameEntries ||= isAfterSite
    // A site that lies below is found as it was left.
    if (target < position) return travel(places[target + 1] - 1)
    // What takes the place of a site stands where that was opened: one step then leads back from it.
    if (target === position) return isAfterSite ? travel(places[position]) : write()
    while (position < target) goDeeper()
  }

  window.addEventListener('popstate', ({ state }) => {
    if (travelling) {
      travelling = false
      position = isOurs(state) ? state.position : 0
      return sync()
    }
    if (!isOurs(state)) return openAddress()
    const delta = position - state.position
    position = state.position
    if (delta > 0) {
      // What was dismissed lies there until the next tick.
      if (!onBrowserBack(delta)) void nextTick(sync)
    } else stack.restore(state.entries)
  })

  /** An address typed or followed in the open app. */
  function openAddress() {
    position = 0
    length = history.length
    places = [length - 1]
    stack.reLaunch(location.hash.slice(1) || stack.entryPath).catch(() => {
      toastComingSoon()
      sync()
    })
  }

  /** Reload, link or plain start, in this order. */
  function start() {
    const state: unknown = history.state
    if (isOurs(state)) {
      position = state.position
      places = state.places
      hasFrameEntries = length - 1 > places[position]
      if (stack.restore(state.entries)) return
    }
    const address = location.hash.slice(1)
    const { path } = parsePageUrl(address)
    stack.reLaunch(path ? address : stack.entryPath).catch(() => {
      toastComingSoon()
      return stack.reLaunch(stack.entryPath)
    })
  }

  return { sync, start }
}
