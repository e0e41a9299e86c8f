import { dayText } from '../goods/texts'

/** "12月26日". */
export const filmDay = (session?: string) => dayText(session, 'MM月DD日')
export const filmTime = (session?: string) => dayText(session, 'HH:mm')
export const durationText = (minutes?: number) => (minutes ? `${minutes}分钟` : '')
