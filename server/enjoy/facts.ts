import dayjs from 'dayjs'
import { dayFromToday } from '../lib/dates'
import { stored } from '../lib/stored'
import { poster } from '../storage/posters'
import type { Film, Performance } from './goods.data'

/** What follows from the goods, the same in lists, on pages and in orders. */
export const coverOf = ({ picture }: { picture: string }) => stored(`/cover/${picture}.jpg`)

/** The days on which a show plays, as far as tickets are sold. */
export const daysOf = ({ days: [first, last], weekdays }: Performance) =>
  Array.from({ length: last - first + 1 }, (_, at) => dayFromToday(first + at)).filter((day) => weekdays.includes(dayjs(day).day()))

/** Of what costs anything. */
export const cheapest = ({ seats }: Performance) => Math.min(...seats.flatMap(({ price }) => price || []))

export const showTimes = (show: Performance) => {
  const [first = dayFromToday(), ...others] = daysOf(show)
  const [session] = show.sessions
  return {
    showStartTime: `${first} ${session?.beginTime ?? '09:00:00'}`,
    showEndTime: `${others.at(-1) ?? first} ${session?.endTime ?? '22:00:00'}`,
  }
}

const scenes = ['huangguoshu-falls', 'xijiang-miao-night', 'jiabang-terraces', 'tianyan-star', 'fanjing-summit', 'balinghe-bridge', 'railway-autumn']
export const filmCover = ({ id, name, genre }: Film) => poster(scenes[Number(id) % scenes.length]!, name, genre.split(',')[0]!, '348x464')
export const releaseDay = ({ releasedIn }: Film) => dayFromToday(releasedIn)
