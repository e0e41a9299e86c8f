import { MovieReleaseType } from '@/core/enums/enjoy'
import { dayText } from './texts'

/** What a row of any list of shows, venues, films and stores shows; the lists' records become it. */
export interface GoodsRow {
  picture: string
  name: string
  /** Lines of small facts below the name. */
  chips: (string | undefined | false | 0)[][]
  time?: string
  place?: string
  /** The seller, in place of where it is. */
  store?: string
  /** At the end of the last line. */
  distance?: string
  /** Yuan; empty where there is none yet. */
  price?: string | number
  /** A button at the end of the time, for films. */
  action?: string
}

export interface FilmFacts {
  version?: string
  rating?: string | number
  cast?: string
  genre?: string
  /** A `MovieReleaseType`. */
  releaseType?: number
  releaseDate?: string
}

export const firstVersion = (versions = '') => versions.split(',')[0]

/** Films read the same wherever they are listed. */
export const filmRow = (film: FilmFacts): Pick<GoodsRow, 'chips' | 'time' | 'action'> => ({
  chips: [
    [film.version, film.rating && `评分${film.rating}`, film.cast && `主演：${film.cast}`],
    [film.releaseType === MovieReleaseType.Presell && '即将上映', film.genre && `类型：${film.genre.replace(/,/g, ' ')}`],
  ],
  time: dayText(film.releaseDate),
  action: film.releaseType === MovieReleaseType.HotShow ? '购票' : '预售',
})
