import { HotelDataSource } from '@/core/enums/hotel'
import { ask, type Id } from './call'

/** Hotels and homestays that are booked through a supplier. Money is fen but where a currency stands beside it. */
export interface Stay {
  /** "YYYY-MM-DD" */
  beginDate: string
  endDate: string
}

interface Picture {
  picUrl: string
}

export interface HotelFacilityGroup {
  name?: string
  itemList?: { name?: string }[]
}

/** Amounts are whole units of `currency`; "RMB", "CNY" or nothing is yuan. Ranges open at -1. */
export interface HotelPolicies {
  checkInTime?: string
  checkOutTime?: string
  breakfast?: { breakfastFormDesc?: string; breakfastTypeDesc?: string; openTime?: string; currency?: string; amount?: Id }[]
  parking?: {
    parkingLocationDesc?: string
    isReservedDesc?: string
    isChargeableDesc?: string
    chargerTypeDesc?: string
    currency?: string
    chargeAmount?: Id
  }[]
  isChargePark?: boolean
  importantNotices?: string[]
  childPolicy?: {
    allowChildrenToStay?: boolean
    limitOfChildAge?: number
    /** `rangeType` "0" is by age, else by height in centimetres. */
    childBreakfast?: { rangeType?: string; charge?: { rangeFrom?: number; rangeTo?: number; currency?: string; amount?: Id }[] }
  }
  /** `chargeManner` 2: a share of the room's price. */
  extraBedPolicy?: {
    rangeFrom?: number
    rangeTo?: number
    addBedTypeDesc?: string
    chargeManner?: number
    chargeValue?: Id
    currency?: string
  }[]
}

export interface SupplierHotelDetail {
  /** Of the seller; favourites go by it. */
  hotelId: Id
  hotelName?: string
  /** A `HotelKind`. */
  hotelType?: string
  merchantTag?: string
  address?: string
  latitude?: Id
  longitude?: Id
  /** Joined by ";". */
  telephone?: string
  /** Metres and seconds by car. */
  dirverDistance?: number
  dirverTime?: number
  /** Opened and renovated; the year comes first. */
  praciceDate?: string
  fitmentDate?: string
  roomQuantity?: number
  hotelImages?: { imageList?: Picture[] }[]
  /** HTML. */
  content?: string
  hotelPolicys?: HotelPolicies
  hotelFacilitys?: HotelFacilityGroup[]
}

/** `cancelType` 0 can't be canceled. The others can until a day and an hour, both as they are shown. */
export interface SupplierCancelRule {
  cancelType?: number
  aheadCancelDate?: string
  aheadCancelHours?: string
}

export interface SupplierRatePlan {
  id: Id
  name?: string
  /** A `RoomStatus`. */
  roomStatus?: number
  breakfastNum?: number
  bedTypeName?: string
  windowStatus?: string
  internetWayName?: string
  capacity?: number
  /** 1: confirmed at once. */
  confirmType?: number
  cancelRule?: SupplierCancelRule
  displayPrice?: number
}

export interface SupplierRoomType {
  roomTypeId: Id
  roomTypeName?: string
  /** A `HotelDataSource`; `id` and `latestReservationTime` belong to rooms that the house sells itself. */
  dataSource?: number
  id?: Id
  latestReservationTime?: string
  picUrl?: string
  pictures?: Picture[]
  areaRange?: string
  bedTypeName?: string
  windowStatus?: string
  internetWayName?: string
  minPrice?: number
  /** 2: nothing fits the stay. */
  emptyProductFlag?: number
  roomList?: SupplierRatePlan[]
}

/** A rate plan with all that an order has to know. */
export interface SupplierRoomDetail extends SupplierRatePlan {
  hotelId: Id
  hotelName?: string
  roomId: Id
  pictures?: Picture[]
  bedContent?: string
  areaRange?: string
  floor?: string
  /** Children of up to 5 years in each room. */
  childCapacity?: number
  bookingRule?: {
    inStartDate?: string
    inEndDate?: string
    serialSheckinMin?: number
    serialSheckinMax?: number
    roomCountMin?: number
    roomCountMax?: number
    earliestBookingDays?: number
    latestBookingDays?: number
    latestBookingHours?: number
    dayBreakBooking?: boolean
  }
  extraBed?: boolean
  extData?: { extraBedContent?: string }
  price?: number
  /** One entry for each night. */
  priceDetailList?: { date?: string; price: number }[]
  /** HTML. */
  inOutTimeText?: string
}

const dataSource = HotelDataSource.TXFC

export const getTxfcHotelDetail = (hotel: { id: Id; latitude: number; longitude: number }) =>
  ask<SupplierHotelDetail>('/txfcHotel/detail', { ...hotel, dataSource })

export const selectHotelRoomList = (stay: Stay & { innerHotelId: Id }) =>
  ask<{ bindList?: SupplierRoomType[] }>('/txfcHotel/selectHotelRoomList', { dataSource, ...stay })

export const getTxfcRoomDetail = (room: Stay & { id: Id }) => ask<SupplierRoomDetail>('/txfcHotel/roomDetail', { dataSource, ...room })
