import type { Id } from '@/core/apis/hotel/call'

/** A way to book a room: its price with what is included. */
export interface PlanOffer {
  id: Id
  name?: string
  /** Breakfast first. */
  facts: string[]
  /** Whether it can be taken back, and until when. */
  cancel: string
  marks: string[]
  isFull: boolean
  /** Fen for a night of the stay. */
  price?: number
  linePrice?: number
  /** "HH:mm": the last time to book it for the same night. */
  latest?: string
}

/** A room with its ways to book it, whoever sells it. */
export interface RoomOffer {
  id: Id
  /** Of a room that the house sells itself, among those of a supplier. */
  ownId?: Id
  name?: string
  pictures: string[]
  facts: string[]
  /** The lowest. */
  price?: number
  isFull: boolean
  /** Nothing of it can be had for these nights. */
  isUnfit: boolean
  plans: PlanOffer[]
}

export const nothingFits = 2

/** Only the texts that there are. */
export const texts = (...parts: (string | number | false | undefined)[]) => parts.flatMap((part) => (part ? String(part) : []))
