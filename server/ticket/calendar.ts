import { AppointType } from '../../src/core/enums/scenic'
import { dateTime, dayFromToday, weekdayOf } from '../lib/dates'
import type { Product } from './product'

const daysOnSale = 30
/** The caves close for maintenance on Tuesdays. */
const restDays: Record<string, string> = { 1003: '周二', 1008: '周二' }

/** Days on which a ticket can be used; today only while the last session runs. */
export function openDays({ spot, aheadDays = 0 }: Product): string[] {
  const first = Math.max(aheadDays, dateTime().slice(11, 16) < '17:00' ? 0 : 1)
  return Array.from({ length: daysOnSale }, (_, at) => dayFromToday(first + at)).filter(
    (day) => weekdayOf(day) !== restDays[spot.scenicId],
  )
}

const starts = ['08:00', '10:00', '12:00', '14:00', '16:00']

export interface Session {
  sessionId: string
  beginTime: string
  endTime: string
  /** Tickets before anybody here has ordered. */
  stock: number
}

export const sessionsOf = ({ id, appointType, capacity, fullSessions = [] }: Product, day: string): Session[] =>
  appointType === AppointType.timeSession
    ? starts.map((beginTime, at) => ({
        sessionId: `${id}${day.replaceAll('-', '')}${at}`,
        beginTime,
        endTime: `${Number(beginTime.slice(0, 2)) + 2}:00`,
        stock: fullSessions.includes(at) ? 0 : Math.round(capacity / starts.length),
      }))
    : []

export const isOver = (day: string, { endTime }: Session) => dateTime() >= `${day} ${endTime}`
