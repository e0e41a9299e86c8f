/*
 * Turns the performances, venues and films of goods.data into one flat array of Goods, built once
 * when the module loads. Each kind has its own mapper; all three start from commonOf and add their
 * extInfo, and the two with a place also spread placeFields. Order placing looks goods up in this
 * array by id, so an id has to be unique across the kinds.
 */
import dayjs from 'dayjs'
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyGoodsCategory, EnjoyProductType, enjoyProductTypeOptions } from '../../src/core/enums/enjoy'
import type { Goods } from '../decoration/goods'
import { cheapest, coverOf, filmCover, releaseDay, showTimes } from './facts'
import { films, performances, venues, type Film, type Performance, type Place, type Venue } from './goods.data'

/** The goods of the entertainment service as decorated pages, favourites and the search list them. */
const commonOf = (id: string, place?: Place) => ({
  id,
  spuId: id,
  bizType: BusinessType.Entertainment,
  collected: 0 as const,
  latitude: place?.position[0] ?? 0,
  longitude: place?.position[1] ?? 0,
})

/**
 * Unpacks position as latitude first and longitude second, the order commonOf relies on too;
 * swapping them here alone would make location disagree with the top-level coordinates.
 */
const placeFields = ({ name, address, position: [lat, lng] }: Place) => ({ address, areaAddress: name, location: { lat, lng } })

/**
 * The description is the story up to its first "。"; a story without one is kept whole, and as
 * split yields at least one element, the index cannot miss.
 */
const show = (performance: Performance): Goods => ({
  ...commonOf(performance.id, performance.place),
  goodsName: performance.name,
  coverUrl: coverOf(performance),
  customizeDescription: performance.story.split('。')[0]!,
  customizeKeyword: performance.tags,
  minPrice: cheapest(performance),
  extInfo: {
    linkBusinessLine: BusinessType.Entertainment,
    id: performance.id,
    categoryType: EnjoyGoodsCategory.Activity,
    type: EnjoyProductType.Activity,
    storeId: performance.mchId,
    label: performance.tags,
    ...placeFields(performance.place),
    ...showTimes(performance),
  },
  topics: ['show', ...(performance.id === '8002' ? ['winter', 'new-year'] : [])],
})

const venue = (hall: Venue): Goods => {
  // Matches the hall's type against an option's value but sends that option's code; without a
  // match type stays undefined.
  const type = enjoyProductTypeOptions.find(({ value }) => value === hall.type)?.code
  return {
    ...commonOf(hall.id, hall.place),
    goodsName: hall.name,
    coverUrl: coverOf(hall),
    customizeDescription: hall.story.split('。')[0]!,
    customizeKeyword: hall.tags,
    extInfo: {
      linkBusinessLine: BusinessType.Entertainment,
      id: hall.id,
      categoryType: EnjoyGoodsCategory.Venue,
      type,
      reservationId: hall.reservationId,
      label: hall.tags,
      openStartMonth: hall.months[0],
      openEndMonth: hall.months[1],
      openingTime: hall.hours[0],
      endingTime: hall.hours[1],
      ...placeFields(hall.place),
    },
    topics: ['museum'],
  }
}

/**
 * No place is handed to commonOf, so the coordinates stay 0. Only a truthy rating gives the topic
 * film-now; an undefined or 0 rating gives film-soon.
 */
const film = (one: Film): Goods => ({
  ...commonOf(one.id),
  goodsName: one.name,
  coverUrl: filmCover(one),
  customizeDescription: one.genre.replaceAll(',', ' · '),
  customizeKeyword: one.versions.split(','),
  minPrice: 3990,
  extInfo: {
    linkBusinessLine: BusinessType.Entertainment,
    categoryType: EnjoyGoodsCategory.Film,
    extraQuery: { categoryType: EnjoyGoodsCategory.Film },
    type: EnjoyProductType.Movie,
    thirdMovieId: one.id,
    releaseVer: one.versions,
    rating: one.rating,
    cast: one.cast,
    genre: one.genre,
    releaseType: one.release,
    releaseDate: releaseDay(one),
    startTime: dayjs(releaseDay(one)).format('YYYY-MM-DD 00:00:00'),
  },
  topics: ['film', one.rating ? 'film-now' : 'film-soon'],
})

export const enjoyGoods: Goods[] = [...performances.map(show), ...venues.map(venue), ...films.map(film)]
