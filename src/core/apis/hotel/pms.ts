import { HotelDataSource } from '@/core/enums/hotel'
import { ask, type Id } from './call'
import type { Stay } from './supplier'

/** Hotels and homestays that sell their rooms themselves. Money is fen. */
export interface PmsHotelDetail {
  id: Id
  pmsHotelNum: Id
  sellerId: Id
  /** A `SellerKind`. */
  sellerType?: number
  hotelName?: string
  address?: string
  latitude?: number
  longitude?: number
  mobile?: string
  cardLabelList?: string[]
  merchantTag?: string
  /** HTML. */
  detail?: string
  pictureList?: string[]
  /** Metres and seconds by car. */
  dirverDistance?: number
  dirverTime?: number
  /** Shown as they come. */
  enterTime?: string
  leaveTime?: string
  admitStartTime?: string
  admitEndTime?: string
  cardPolicy?: {
    breakfast?: { breakfastType?: number; amount?: number; openStartTime?: string; openEndTime?: string; extraBreakfastFee?: string }
    /** `unit` 1 is a day, else an hour. */
    parking?: { isFree?: number; amount?: number; unit?: number; remark?: string }
    childAndExtraBedPolicy?: {
      allowChildrenToStay?: boolean
      allowExtraBed?: boolean
      /** Years; open at -1. */
      extraBedPolicy?: { rangeFrom?: number; rangeTo?: number; extraBedType?: number; amount?: number }[]
    }
  }
}

/** Enums of `core/enums/hotel-room.ts`. */
export interface PmsCancelRules {
  isAllowCancel?: number
  dayBeforeCheckIn?: number
  /** Hours of the day. */
  timeBeforeCheckIn?: number
  isAllowCancelAfter?: number
  deductionScope?: number
  /** Percent. */
  penaltyRatio?: number
  timeAfterCheckIn?: number
}

export interface PmsRatePlan extends PmsCancelRules {
  /** What the booking pages call `houseId`. */
  id: Id
  isIncludeBreakfast?: number
  /** "HH:mm" */
  latestReservationTime?: string
  /** A `PmsSellStatus`. */
  sellStatus?: number
  lowestPrice?: number
  pmsRoomTypeLowestPriceVO?: { linePrice?: number }
}

export interface PmsRoomType {
  id: Id
  roomTypeName?: string
  roomTypeUrlList?: string[]
  area?: Id
  /** JSON of a list of `PmsBed`. */
  bedList?: string
  /** JSON of a list of `PmsFacility`. */
  facilityClassifyList?: string
  fitNum?: number
  sellStatus?: number
  /** 2: nothing fits the stay. */
  emptyProductFlag?: number
  lowestPrice?: number
  pmsSellRoomTypeInfoVOS?: PmsRatePlan[]
}

export interface PmsBed {
  bedMenge?: number
  bedName?: string
}

export interface PmsFacility {
  facilityName?: string
}

/** A rate plan with all that its page and an order have to know. */
export interface PmsRoomTypeInfo extends PmsRatePlan {
  roomTypePics?: string[]
  psmRealRoomId?: Id
  psmRealRoomName?: string
  pmsHotelInfoId?: Id
  sellerId?: Id
  sellerName?: string
  sellerType?: number
  /** A `PmsChannel`. */
  channel?: number
  orderAcceptanceSetting?: number
  address?: string
  latitude?: number
  longitude?: number
  dirverDistance?: number
  dirverTime?: number
  merchantTag?: string
  fitNum?: number
  area?: Id
  bedList?: string
  facilityClassifyList?: string
  describe?: string
  bookingRule?: { roomCountMin?: number; roomCountMax?: number }
  /** One entry for each night. */
  priceDetailList?: { date?: string; price: number }[]
}

/** What a house offers, as a tree. */
export interface SellerAttribute {
  childAttributeNameVOs?: { attributeName?: string; childAttributeValues?: { attributeValue?: string }[] }[]
}

export const pmsHotelApi = {
  getPmsHotelInfoById: (hotel: { id: Id; latitude: number; longitude: number }) =>
    ask<PmsHotelDetail>('/third/hotel/getHotelInfoById', hotel),
  /** Refused with `ResponseCode.hotelGoodsInvalid` when the house is gone. */
  getPmsRoomTypeList: (stay: Stay & { pmsHotelNum: Id; pmsHotelInfoId: Id }) =>
    ask<PmsRoomType[] | undefined>('/third/roomType/getRoomTypeListV2', stay),
  getPmsRoomTypeInfo: (room: Stay & { id: Id; latitude?: number; longitude?: number }) =>
    ask<PmsRoomTypeInfo>('/third/roomType/getRoomTypeInfoV2', { dataSource: HotelDataSource.PMS, ...room }),
  getSellerAttribute: (id: Id) => ask<SellerAttribute>('/sellerAttribute/getAttribute', { id }),
}
