/*
 * Finds the hotel, scenic area or spot behind each stop of a day and brings three different
 * answers into one shape. `placesOf` reads the target from the stop's JSON and picks the look-up
 * by `tripType`. A look-up without the id it needs sends no request. The results keep the order of
 * the stops, so place and stop are matched by index, and a single rejected request rejects them
 * all.
 */
import {
  getTmcHotelDetail,
  queryRouteScenicInfoById,
  querySpotInfo,
  type TripRouteStop,
  type TripStopTarget,
} from '@/core/apis/road/trips'
import { HotelDataSource } from '@/core/enums/hotel'
import { readRecord } from '@/core/utils/json'
import { scenicGradeText } from '@/core/utils/scenic-grade'

/** What another service knows of a stop; what it doesn't know stays out. */
export interface StopPlace {
  picture?: string
  /** On the picture. */
  tag?: string
  name?: string
  /**
   * Filled for hotels only.
   */
  stars?: number
  chips?: readonly string[]
  /**
   * Filled for spots only, which in turn have no address.
   */
  intro?: string
  address?: string
}

/**
 * Undefined in place of a promise means that the target lacks what the request needs.
 */
type LookUp = (target: Partial<TripStopTarget>) => Promise<StopPlace> | undefined

/**
 * A `dataSource` of 0 falls back to `TXFC`. An empty answer gives a place with all its fields
 * undefined. A score of 4.8 becomes the tag "4.8分", a score of 0 none, and the themes "a,b" become
 * two chips.
 */
async function hotelPlace(id: string | number, dataSource: number): Promise<StopPlace> {
  const hotel = (await getTmcHotelDetail({ id, dataSource: dataSource || HotelDataSource.TXFC })) ?? {}
  const { hotelPicUrl: picture, hotelScore, hotelName: name, hotelStar: stars, themeTagName, address } = hotel
  return { picture, name, stars, address, tag: hotelScore ? `${hotelScore}分` : undefined, chips: themeTagName?.split(',') }
}

async function scenicPlace(id: string | number): Promise<StopPlace> {
  const { coverPath: picture, scenicName: name, scenicLevel = '', areaTag: chips, address } = (await queryRouteScenicInfoById(id)) ?? {}
  return { picture, name, chips, address, tag: scenicGradeText(scenicLevel) }
}

async function spotPlace(id: string | number): Promise<StopPlace> {
  const { image: picture, name, intro } = (await querySpotInfo(id)) ?? {}
  return { picture, name, intro }
}

const lookUps: Record<NonNullable<TripRouteStop['tripType']>, LookUp> = {
  // Compared with undefined because a source of 0 is let through; `hotelPlace` replaces it.
  hotel: ({ hotel }) => (hotel?.id && hotel.dataSource !== undefined ? hotelPlace(hotel.id, hotel.dataSource) : undefined),
  scenic: ({ scenicId }) => (scenicId ? scenicPlace(scenicId) : undefined),
  spot: ({ spotId }) => (spotId ? spotPlace(spotId) : undefined),
}

/** The places of a day, each beside its stop; a stop that leads nowhere has none. */
export const placesOf = (stops: readonly TripRouteStop[]) =>
  Promise.all(stops.map(async ({ tripType, json }) => tripType && lookUps[tripType]?.(readRecord<TripStopTarget>(json))))
