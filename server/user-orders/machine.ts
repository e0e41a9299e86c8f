import { Refusal } from '../lib/answers'
import type { OrderGroup } from './row'

/** What can happen to an order, of whatever business. */
export type Happening =
  | 'prepare'
  | 'refuse'
  | 'pay'
  | 'draw'
  | 'issue'
  | 'cancel'
  | 'use'
  | 'expire'
  | 'review'
  | 'refund'
  | 'repay'
  | 'keep'

export const seconds = (count: number) => count * 1000
export const minutes = (count: number) => count * 60_000

/** So long a seller thinks about a refund. */
export const refundPause = seconds(10)

/** So many milliseconds after it came into a state, or at a given time. */
export type Due = readonly [happening: Happening, when: number | { at: number }]

/** One state: what can happen in it and what follows. */
export interface Row<State extends string = string> extends Partial<Record<Happening, State>> {
  /** The tab of the hub that it stands under; without one it stands under "全部" alone. */
  tab?: OrderGroup
  /** What happens when nobody does anything. */
  byItself?: Due
  /** The seller keeps the money of what was to go back. */
  isRefused?: true
}

export interface Machine {
  /** What a service calls its states on the wire. */
  codes: Readonly<Record<string, number>>
  rows: Readonly<Record<string, Row | undefined>>
}

/**
 * The table of a business: an order begins in its first row. Of an order whose pieces go different ways the piece
 * that stands highest tells the state. States in which nothing happens need no row.
 */
export const machine = <Codes extends object>(codes: Codes, rows: Partial<Record<keyof Codes & string, Row<keyof Codes & string>>>): Machine => ({
  codes: Object.fromEntries(Object.entries(codes).filter(([, code]) => typeof code === 'number')),
  rows,
})

/** Any piece of an order. Before payment all of them move together. */
export interface Moving {
  state: string
  /** When it came into this state; samples that stand still came from nowhere. */
  since: number
}

/** Where it leads; nothing when it can't happen now. */
export const next = ({ rows }: Machine, { state }: Moving, happening: Happening) => rows[state]?.[happening]

export function leading({ rows }: Machine, pieces: readonly Moving[]): string {
  const listed = Object.keys(rows).find((state) => pieces.some((piece) => piece.state === state))
  return listed ?? pieces[0]!.state
}

/** Moves every piece that this can happen to; refuses when there is none. */
export function move(table: Machine, pieces: readonly Moving[], happening: Happening, refusal = '订单状态已变更，请刷新后重试', now = Date.now()): void {
  const movable = pieces.filter((piece) => next(table, piece, happening))
  if (movable.length === 0) throw new Refusal(refusal)
  for (const piece of movable) Object.assign(piece, { state: next(table, piece, happening), since: now })
}

/** Lets the time that has gone by do its work. `clock` holds what depends on the order. */
export function catchUp(table: Machine, pieces: readonly Moving[], clock: Partial<Record<string, Due>> = {}, now = Date.now()): void {
  const dueOf = ({ state }: Moving) => clock[state] ?? table.rows[state]?.byItself
  for (const piece of pieces) {
    for (let due = dueOf(piece); due; due = dueOf(piece)) {
      const [happening, when] = due
      const since = typeof when === 'number' ? piece.since + when : Math.max(when.at, piece.since)
      const state = next(table, piece, happening)
      if (since > now || !state) break
      Object.assign(piece, { state, since })
    }
  }
}
