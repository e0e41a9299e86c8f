import { ask as askHotels } from '../hotel/call'
import { ask as askTickets, get as getTickets } from '../ticket/call'
import { askList, type Id } from './call'

/** Where a route goes, day by day; its stops are known to other services. */
export interface TripRouteStop {
  id?: Id
  tripTime?: string
  tripName?: string
  tripType?: 'hotel' | 'scenic' | 'spot'
  remark?: string
  /** The JSON text of `TripStopTarget`. */
  json?: string
}

export interface TripStopTarget {
  hotel?: { id?: Id; dataSource?: number }
  scenicId?: Id
  spotId?: Id
}

export interface TripRouteDay {
  id?: Id
  /** From 1. */
  day?: number
  name?: string
  scenicSpot?: string
  tripList?: TripRouteStop[]
}

export const queryTouristRouteList = (id: Id) =>
  askList<TripRouteDay>('/product/client/product/coupon/queryTouristRouteListByProductId', { id })

/** The details of a stop adorn it: a stop without them is still a stop. */
const orNothing = <T>(request: Promise<T>): Promise<T | undefined> =>
  request.catch(() => undefined)

export interface TripHotel {
  hotelName?: string
  hotelPicUrl?: string
  hotelScore?: number
  hotelStar?: number
  address?: string
  /** With "," between them. */
  themeTagName?: string
}

export const getTmcHotelDetail = (hotel: { id: Id; dataSource: number }) =>
  orNothing(askHotels<TripHotel>('/varnelo-mall/tmcHotel/detail', hotel))

export interface TripScenic {
  scenicName?: string
  coverPath?: string
  /** A `ScenicGrade` code. */
  scenicLevel?: string
  areaTag?: string[]
  address?: string
}

export const queryRouteScenicInfoById = (id: Id) =>
  orNothing(getTickets<TripScenic>(`/scenic-travel-api/scenic/queryAppScenicInfoById/${encodeURIComponent(id)}`))

export interface TripSpot {
  name?: string
  image?: string
  intro?: string
}

export const querySpotInfo = (id: Id) =>
  orNothing(askTickets<TripSpot>('/scenic-travel-api/spot/app/querySpotInfo', { id }))
