import { apiPrefixes } from '@/core/config'
import { dataOrNothing, type Answer } from '../answers'
import { apiRequest } from '../request'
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
const lookUp = <T>(request: { url: string; method?: string; data?: object }): Promise<T | undefined> =>
  apiRequest<Answer<T>>({ method: 'POST', ...request })
    .then(dataOrNothing)
    .catch(() => undefined)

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
  lookUp<TripHotel>({ url: `${apiPrefixes.hotel}/varnelo-mall/tmcHotel/detail`, data: hotel })

export interface TripScenic {
  scenicName?: string
  coverPath?: string
  /** A `ScenicGrade` code. */
  scenicLevel?: string
  areaTag?: string[]
  address?: string
}

export const queryRouteScenicInfoById = (id: Id) =>
  lookUp<TripScenic>({
    url: `${apiPrefixes.ticket}/scenic-travel-api/scenic/queryAppScenicInfoById/${encodeURIComponent(id)}`,
    method: 'GET',
  })

export interface TripSpot {
  name?: string
  image?: string
  intro?: string
}

export const querySpotInfo = (id: Id) =>
  lookUp<TripSpot>({ url: `${apiPrefixes.ticket}/scenic-travel-api/spot/app/querySpotInfo`, data: { id } })
