import { eventBus } from '@/platform/event-bus'

/** Names that several features share on the app-wide channel, which takes any name. */
export const GlobalEvent = {
  /** A route favourite changed; lists that show favourites reload. */
  roadCollectRefresh: 'roadCollectRefresh',
  roadCalendarVisibleChange: 'roadCalendarVisibleChange',
  hotelCalendarVisableChange: 'hotelCalendarVisableChange',
} as const

/** The app-wide channel. A handler stays until it is removed: pages remove theirs when they unload. */
export const useEventBus = () => ({
  emit: eventBus.emit,
  addListen: eventBus.on,
  removeListen: eventBus.off,
})
