import dayjs from 'dayjs'

/** Services and phone stand in one time zone: the one of this machine. */
export const dateTime = (time: number | Date = Date.now()) => dayjs(time).format('YYYY-MM-DD HH:mm:ss')

/** "YYYY-MM-DD", some days from today. */
export const dayFromToday = (days = 0) => dayjs().add(days, 'day').format('YYYY-MM-DD')

export const timeOf = (text: string) => dayjs(text).valueOf()

export const weekdayOf = (day: string) => `周${'日一二三四五六'[dayjs(day).day()]}`
