import type { InjectionKey } from 'vue'

/** How a status looks: something is to come, nothing more is, or something went wrong. */
export type OrderTone = 'active' | 'over' | 'failed'

/** By which the list around knows the order of a card. */
export const orderKey: InjectionKey<string> = Symbol('order')
