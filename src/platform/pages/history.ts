import type { PageStack, StackEntry } from './stack'
import { parsePageUrl } from './query'

interface HistoryState {
  /** Place in the browser's history, counted from where the app was entered. */
  position: number
  entries: StackEntry[]
}

const isOurs = (state: unknown): state is HistoryState =>
  typeof state === 'object' && state !== null && 'entries' in state && 'position' in state

/** Milliseconds after which no word means that the browser stepped through a frame's entries. */
const silence = 150

/** Browsers forget the oldest entries beyond it. */
const longestHistory = 50

/**
 * Keeps the browser's history as deep as the page stack. The address shows the path alone;
 * queries can be long and name people, so they stay in the entry's state.
 */
export function followHistory(stack: PageStack, onBrowserBack: (delta: number) => boolean) {
  let position = 0
  /** Set while the browser travels; what changed meanwhile is written on arrival. */
  let travelling = false
  let waiting: ReturnType<typeof setTimeout> | undefined
  /**
   * A site in a frame adds an entry for each of its pages. These outlive the frame, and the
   * browser steps through them without a word.
   */
  let hasFrameEntries = false
  /** Entries when we last looked. */
  let length = history.length

  function countFrameEntries(): number {
    const added = history.length - length
    length = history.length
    hasFrameEntries ||= added > 0 || length >= longestHistory
    return added
  }

  /** On and on where steps may be silent, until a page is heard or the steps are used up. */
  function travel(delta: number, steps = Infinity) {
    travelling = true
    history.go(delta)
    if (hasFrameEntries) waiting = setTimeout(() => (steps > 1 ? travel(-1, steps - 1) : arrive()), silence)
  }

  function arrive() {
    travelling = false
    clearTimeout(waiting)
    sync()
  }

  const write = (method: 'pushState' | 'replaceState') => {
    const entries = stack.entries().slice(0, position + 1)
    const state: HistoryState = { position, entries }
    history[method](state, '', `#${entries[position].path}`)
    length = history.length
  }

  function sync() {
    if (travelling) return
    const target = stack.stack.value.length - 1
    const added = countFrameEntries()
    if (target < position) return travel(target - position)
    // What takes the place of a site stands where that was opened: one step then leads back from it.
    if (target === position) return added > 0 && position > 0 ? travel(-1, added) : write('replaceState')
    while (position < target) {
      position++
      write('pushState')
    }
  }

  window.addEventListener('popstate', ({ state }) => {
    if (travelling) {
      position = isOurs(state) ? state.position : 0
      return arrive()
    }
    if (!isOurs(state)) return openAddress()
    const delta = position - state.position
    position = state.position
    if (delta > 0) {
      if (!onBrowserBack(delta)) sync()
    } else stack.restore(state.entries)
  })

  /** An address typed or followed in the open app. */
  function openAddress() {
    position = 0
    stack.reLaunch(location.hash.slice(1) || stack.entryPath).catch(() => sync())
  }

  /** Reload, link or plain start, in this order. */
  function start() {
    const state: unknown = history.state
    if (isOurs(state)) {
      position = state.position
      if (stack.restore(state.entries)) return
    }
    const address = location.hash.slice(1)
    const { path } = parsePageUrl(address)
    stack.reLaunch(path ? address : stack.entryPath).catch(() => stack.reLaunch(stack.entryPath))
  }

  return { sync, start }
}
