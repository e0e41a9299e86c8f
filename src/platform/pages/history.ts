import type { PageStack, StackEntry } from './stack'
import { parsePageUrl } from './query'

interface HistoryState {
  /** Place in the browser's history, counted from where the app was entered. */
  position: number
  entries: StackEntry[]
}

const isOurs = (state: unknown): state is HistoryState =>
  typeof state === 'object' && state !== null && 'entries' in state && 'position' in state

/**
 * Keeps the browser's history as deep as the page stack. The address shows the path alone;
 * queries can be long and name people, so they stay in the entry's state.
 */
export function followHistory(stack: PageStack, onBrowserBack: (delta: number) => boolean) {
  let position = 0
  /** Set while the browser travels; what changed meanwhile is written on arrival. */
  let travelling = false

  const write = (method: 'pushState' | 'replaceState') => {
    const entries = stack.entries().slice(0, position + 1)
    const state: HistoryState = { position, entries }
    history[method](state, '', `#${entries[position].path}`)
  }

  function sync() {
    if (travelling) return
    const target = stack.stack.value.length - 1
    if (target < position) {
      travelling = true
      history.go(target - position)
      return
    }
    if (target === position) return write('replaceState')
    while (position < target) {
      position++
      write('pushState')
    }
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
