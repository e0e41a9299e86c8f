type Listener = (...args: never[]) => void

/** One end of the line between a page and the page that opened it. */
export interface ChannelEnd {
  emit(name: string, ...args: unknown[]): void
  on(name: string, listener: Listener): void
  off(name: string, listener?: Listener): void
}

class End implements ChannelEnd {
  other!: End
  private listeners = new Map<string, Set<Listener>>()
  private waiting: { name: string; args: unknown[] }[] = []

  emit(name: string, ...args: unknown[]) {
    this.other.receive(name, args)
  }

  on(name: string, listener: Listener) {
    this.listeners.set(name, (this.listeners.get(name) ?? new Set()).add(listener))
    const due = this.waiting.filter((event) => event.name === name)
    this.waiting = this.waiting.filter((event) => event.name !== name)
    due.forEach((event) => listener(...(event.args as never[])))
  }

  off(name: string, listener?: Listener) {
    if (listener) this.listeners.get(name)?.delete(listener)
    else this.listeners.delete(name)
  }

  private receive(name: string, args: unknown[]) {
    const listeners = this.listeners.get(name)
    if (listeners?.size) [...listeners].forEach((listener) => listener(...(args as never[])))
    else this.waiting.push({ name, args })
  }
}

/** Two ends; an event waits until the other side listens for it. */
export function createChannel(): { opener: ChannelEnd; opened: ChannelEnd } {
  const opener = new End()
  const opened = new End()
  opener.other = opened
  opened.other = opener
  return { opener, opened }
}

/** For a page that nobody opened: everything is accepted and nothing happens. */
export const silentChannel: ChannelEnd = { emit() {}, on() {}, off() {} }
