import dayjs from 'dayjs'

/** The province's time, wherever this machine stands. */
const offset = 8 * 3_600_000

export const dateTime = (time: number | Date = Date.now()) => new Date(Number(time) + offset).toISOString().slice(0, 19).replace('T', ' ')

/** "YYYY-MM-DD", some days from today. */
export const dayFromToday = (days = 0) => dateTime(Date.now() + days * 86_400_000).slice(0, 10)

/** Of a day it is the beginning. */
export const timeOf = (text: string) => Date.parse(`${text.slice(0, 10)}T${text.slice(11) || '00:00:00'}+08:00`)

export const weekdayOf = (day: string) => `周${'日一二三四五六'[dayjs(day).day()]}`
