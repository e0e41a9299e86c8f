import { apiPrefixes } from '@/core/config'
import type { BusinessType, SubBusinessType } from '@/core/enums/business-type'
import { dataOrReject } from './answers'
import { encryptForPartner } from './partner-platform'
import { apiRequest, type Answer, type CodeEnvelope } from './request'
import type { TravelOrderRecord } from './travel/orders'

/** An order that is part of a trip; one of the travel services has the fields of its own card. Money is fen. */
export interface MyTripItem extends TravelOrderRecord {
  businessType: BusinessType | string
  subBizType?: SubBusinessType
  price?: number | string | null
  tripTitle?: string
  tripDate?: string
  checkinTime?: string
  checkinEndTime?: string
  checkinDate?: string
  orderTime?: string
  visitorCount?: number
  address?: string
  bookingDays?: number
  rooms?: number
  num?: number
  coverUrl?: string
  storeName?: string
}

export interface MyTripDay {
  date: string
  data?: MyTripItem[]
}

/** All at once: the service counts days, not pages. */
export const listMyTrips = async () => {
  const url = `${apiPrefixes.httpServer}/userTrip/myTripList`
  return dataOrReject(await apiRequest<CodeEnvelope<MyTripDay[]>>({ url, data: { pageNo: 1, pageSize: 100 } })) ?? []
}

/** A group tour that an agency has registered; `status` is an `ItineraryStatus`. */
export interface AgencyItinerary {
  code: string
  name: string
  status: number
  start_time?: string
  end_time?: string
  start_address?: string
  end_address?: string
}

export interface ItineraryPlanDay {
  date: string
  items?: {
    start_time_text?: string
    end_time_text?: string
    enterprise_data?: { short_name?: string; merge_region_code_text?: string; address?: string }
  }[]
}

export interface ItineraryGuide {
  /** The texts of nation, education, language and level are codes. */
  guideInfo?: Partial<
    Record<'avatar' | 'name' | 'gender_text' | 'national_text' | 'tour_credentials' | 'edu_text' | 'lang_text' | 'level_text', string>
  >
  booking_start_date?: string
  booking_end_date?: string
}

export interface AgencyItineraryDetail extends AgencyItinerary {
  group_type_text?: string
  region_type_text?: string
  use_car_type_text?: string
  userData?: object[]
  /** Paths of regions, like "520000000000-520100000000-520102000000". */
  via_region_province_code?: string[]
  planData?: ItineraryPlanDay[]
  enterpriseData?: { name?: string; credit_code?: string; business_range?: string; address?: string }
  guideData?: ItineraryGuide[]
  carData?: { plate_number?: string; seat_num?: number; brand?: string }[]
}

const partner = <T>(path: string, data: object, timeout?: number) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.external + path, method: 'POST', data, timeout })

/** The partner collects them from the agencies while one waits. */
const patience = 120_000

export const queryUserTravelList = async (mobile?: string) => {
  const userMobile = await encryptForPartner(mobile)
  return dataOrReject(await partner<AgencyItinerary[]>('/pvkTravel/getUserPvkTravelList', { userMobile }, patience)) ?? []
}

export const queryUserTravelItemByCode = (code: string) =>
  partner<AgencyItineraryDetail>('/pvkTravel/getUserPvkTravelItemByCode', { code }, patience).then(dataOrReject)

export const getAreaList = (codes: string[]) =>
  partner<{ provinceName: string; cityName: string; countyName: string }[] | undefined>('/area/getAreaList', codes).then(dataOrReject)
