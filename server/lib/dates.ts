const hour = 3_600_000

/** The services keep the time of their province, wherever they run. */
const inProvince = (time: number) => new Date(time + 8 * hour)

/** "YYYY-MM-DD HH:mm:ss" */
export const dateTime = (time = Date.now()) => inProvince(time).toISOString().slice(0, 19).replace('T', ' ')

/** "YYYY-MM-DD", some days from today. */
export const dayFromToday = (days = 0) => dateTime(Date.now() + days * 24 * hour).slice(0, 10)

export const timeOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}+08:00`)

export const weekdayOf = (day: string) => `周${'日一二三四五六'[new Date(day).getUTCDay()]}`
