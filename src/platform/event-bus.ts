/** The app-wide event channel: any name, any payload, until the handler is removed. */
type Handler = (payload?: never) => void

const handlers = new Map<string, Set<Handler>>()

export const eventBus = {
  emit(name: string, payload?: unknown) {
    for (const handler of [...(handlers.get(name) ?? [])]) handler(payload as never)
  },
  on(name: string, handler: Handler) {
    handlers.set(name, (handlers.get(name) ?? new Set()).add(handler))
  },
  /** Without a handler every handler of the name goes. */
  off(name: string, handler?: Handler) {
    if (handler) handlers.get(name)?.delete(handler)
    else handlers.delete(name)
  },
}
