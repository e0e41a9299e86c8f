/*
 * Answers the detail pages of hotels, their rooms and single rate plans, once for hotels of type
 * TXFC and once for those of type PMS_DINGDANLL. Each call looks up its house or plan first and is
 * refused if there is none, then builds the answer from shared pieces such as placeOf, driveTo,
 * supplierPlan and pmsPlan. Lists quote prices without the hotel's rise, while the calls for one
 * plan add it to the nightly prices. Nothing is stored here; fullness and prices come from the
 * nights module for the stay in the request.
 */
import dayjs from 'dayjs'
import { HotelDataSource, HotelItemType, HotelKind, PmsChannel, SellerKind } from '../../src/core/enums/hotel'
import { AllowCancel, AllowCancelAfter, DeductionScope, OrderAcceptanceSetting, PmsSellStatus } from '../../src/core/enums/hotel-room'
import { ResponseCode } from '../../src/core/enums/response-code'
import { distanceInMeters } from '../../src/core/utils/distance'
import { ok, Refusal } from '../lib/answers'
import { bodyOf, needs, service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { findHotel, findPlan, type Hotel, type RatePlan, type Room } from './hotels.data'
import { isFull, lowestPrice, nightlyPrices, nightPrice, type Stay } from './nights'

/** What the pages of a hotel and its rooms read, for the two ways in which rooms are sold. */
export const detailCalls = service()

type Position = { latitude: number; longitude: number }

/**
 * An id of the other type is refused just like an unknown one, so a hotel can be read only through
 * the calls for its own way of selling. The code is optional and lets a caller tell the client
 * which kind of refusal it is.
 */
function houseOf(id: unknown, type: HotelItemType, code?: number): Hotel {
  const hotel = findHotel(id)
  if (hotel?.type !== type) throw new Refusal('酒店不存在', code)
  return hotel
}

/**
 * Returns the plan together with its room and hotel, so callers that know only a plan id need no
 * second lookup.
 */
function planOf(id: unknown) {
  const found = findPlan(id)
  if (!found) throw new Refusal('房型不存在')
  return found
}

/**
 * Views are numbered from 1. The room lists ask for views 1 to 3, the hotel galleries for the
 * first one alone.
 */
const photo = (name: string, view = 1) => stored(`/cover/${name}-${view}.jpg`)
const addressOf = ({ countyName, businessArea }: Hotel) => `贵州省${countyName}${businessArea}旁`
const introduction = ({ story, cover }: Hotel) => `<p>${story}。</p><img src="${cover}" width="750"><p>行李可以先寄存，退房后也一样。</p>`

/** As far as the crow flies, and half as much again; 50 km an hour. */
function driveTo(hotel: Hotel, { latitude, longitude }: Partial<Position>) {
  // A missing coordinate, and also 0, counts as no position. The empty object then spreads into
  // the answer without adding either field.
  if (!latitude || !longitude) return {}
  // In metres, with the time in seconds at 13.9 metres a second: 10,000 m in a straight line
  // become 15,000 m and 1,079 s.
  const dirverDistance = Math.round(distanceInMeters(hotel, { latitude, longitude }) * 1.5)
  return { dirverDistance, dirverTime: Math.round(dirverDistance / 13.9) }
}

/**
 * Takes its coordinates from the hotel itself, unlike the function of the same name in the weather
 * module, which finds the city of a county.
 */
const placeOf = (hotel: Hotel) => ({
  address: addressOf(hotel),
  latitude: hotel.latitude,
  longitude: hotel.longitude,
  merchantTag: hotel.id === '2002' || hotel.id === '3001' ? 'ticket' : '',
})

detailCalls.post('/txfcHotel/detail', needs('id', 'dataSource', 'latitude', 'longitude'), async (call) => {
  const { id, ...position } = await bodyOf<{ id: string } & Position>(call)
  const hotel = houseOf(id, HotelItemType.TXFC)
  // The gallery opens with the cover, followed by the first view of each room. Policies and
  // facilities are the same for every hotel; the name, place, pictures and introduction come from
  // the hotel found above.
  return ok(
    call,
    withAddresses(call, {
      hotelId: hotel.id,
      hotelName: hotel.name,
      hotelType: hotel.kind,
      ...placeOf(hotel),
      ...driveTo(hotel, position),
      telephone: '0851-88002211;0851-88002212',
      praciceDate: '2016-05-01',
      fitmentDate: '2023-03-01',
      roomQuantity: 86,
      hotelImages: [{ imageList: [{ picUrl: hotel.cover }, ...hotel.rooms.map(({ picture }) => ({ picUrl: photo(picture) }))] }],
      content: introduction(hotel),
      hotelPolicys: {
        checkInTime: '14:00',
        checkOutTime: '12:00',
        breakfast: [{ breakfastFormDesc: '自助', breakfastTypeDesc: '中餐', openTime: '07:00-10:00', currency: 'RMB', amount: 38 }],
        parking: [{ parkingLocationDesc: '酒店内', isReservedDesc: '无需预订', isChargeableDesc: '免费' }],
        isChargePark: true,
        importantNotices: ['入住时需出示所有住客的有效证件。', '春节期间请提前确认到店时间。'],
        childPolicy: {
          allowChildrenToStay: true,
          limitOfChildAge: 12,
          childBreakfast: {
            rangeType: '0',
            charge: [
              { rangeFrom: 0, rangeTo: 6, currency: 'RMB', amount: 0 },
              { rangeFrom: 6, rangeTo: -1, currency: 'RMB', amount: 19 },
            ],
          },
        },
        extraBedPolicy: [{ rangeFrom: 3, rangeTo: -1, addBedTypeDesc: '加床', chargeManner: 1, chargeValue: 100, currency: 'RMB' }],
      },
      hotelFacilitys: [
        { name: '服务', itemList: [{ name: '行李寄存' }, { name: '24小时前台' }, { name: '叫醒服务' }] },
        { name: '房间', itemList: [{ name: '空调' }, { name: '电热水壶' }, { name: '吹风机' }] },
      ],
    }),
  )
})

/**
 * A plan that can be cancelled names its deadline, 18:00 on the day before arrival: for a stay
 * from 2024-05-10 that is 2024-05-09. The other plans carry no deadline fields at all.
 */
const cancelRule = ({ canBeCanceled }: RatePlan, { beginDate }: Stay) =>
  canBeCanceled
    ? { cancelType: 1, aheadCancelDate: dayjs(beginDate).subtract(1, 'day').format('YYYY-MM-DD'), aheadCancelHours: '18:00' }
    : { cancelType: 0 }

/**
 * Used both in the room list and as the base of roomDetail. Its displayPrice leaves out the
 * hotel's rise, so roomDetail has to replace it. Fullness is asked of the hotel, not the room, so
 * all plans of a house sell out together.
 */
const supplierPlan = (hotel: Hotel, room: Room, plan: RatePlan, stay: Stay) => ({
  id: plan.id,
  name: plan.name,
  roomStatus: isFull(hotel, stay) ? 0 : 1,
  breakfastNum: plan.breakfasts,
  bedTypeName: room.bed,
  windowStatus: '有窗',
  internetWayName: '免费WiFi',
  capacity: room.people,
  confirmType: 1,
  cancelRule: cancelRule(plan, stay),
  displayPrice: nightPrice(plan, stay),
})

detailCalls.post('/txfcHotel/selectHotelRoomList', needs('innerHotelId', 'dataSource', 'beginDate', 'endDate'), async (call) => {
  // Besides the dates, stay holds whatever else the body carried, such as dataSource; it is passed
  // on to the price functions as it is.
  const { innerHotelId, ...stay } = await bodyOf<Stay & { innerHotelId: string }>(call)
  const hotel = houseOf(innerHotelId, HotelItemType.TXFC)
  // Each room lists all its plans, and minPrice is the lowest among them for this stay. Like the
  // plans' own prices it leaves out the rise, so the two agree within the list.
  const bindList = hotel.rooms.map((room) => ({
    roomTypeId: room.id,
    roomTypeName: room.name,
    dataSource: HotelDataSource.TXFC,
    picUrl: photo(room.picture),
    pictures: [1, 2, 3].map((view) => ({ picUrl: photo(room.picture, view) })),
    areaRange: String(room.area),
    bedTypeName: room.bed,
    windowStatus: '有窗',
    internetWayName: '免费WiFi',
    minPrice: lowestPrice(room.plans, stay),
    roomList: room.plans.map((plan) => supplierPlan(hotel, room, plan, stay)),
  }))
  return ok(call, withAddresses(call, { bindList }))
})

detailCalls.post('/txfcHotel/roomDetail', needs('id', 'dataSource', 'beginDate', 'endDate'), async (call) => {
  const { id, ...stay } = await bodyOf<Stay & { id: string }>(call)
  const { hotel, room, plan } = planOf(id)
  // The order matters: supplierPlan is spread first, and the later name and displayPrice overwrite
  // its values. The room's name thus replaces the plan's, and the price now includes the rise. For
  // hotel 2002, whose rise is 5000 fen, a night costs more here than in the list.
  return ok(
    call,
    withAddresses(call, {
      ...supplierPlan(hotel, room, plan, stay),
      name: room.name,
      hotelId: hotel.id,
      hotelName: hotel.name,
      roomId: room.id,
      pictures: [1, 2, 3].map((view) => ({ picUrl: photo(room.picture, view) })),
      bedContent: room.bed,
      areaRange: String(room.area),
      floor: '2-6',
      childCapacity: 1,
      bookingRule: { roomCountMin: 1, roomCountMax: 5, serialSheckinMin: 1, serialSheckinMax: 30, dayBreakBooking: hotel.id === '2001' },
      extraBed: true,
      extData: { extraBedContent: '一张床，每晚100元' },
      price: nightPrice(plan, stay, hotel.rise),
      displayPrice: nightPrice(plan, stay, hotel.rise),
      priceDetailList: nightlyPrices(plan, stay, hotel.rise),
      inOutTimeText: '<p>14:00后入住，12:00前离店。</p>',
    }),
  )
})

const { DINGDANLL, KQPTE } = PmsChannel
/**
 * Goes by the hotel's kind, not its type, because a hotel can also sell its rooms through the
 * supplier.
 */
const sellerOf = (hotel: Hotel) => ({
  sellerId: hotel.id,
  sellerType: hotel.kind === HotelKind.hotel ? SellerKind.hotel : SellerKind.Homestay,
})

detailCalls.post('/third/hotel/getHotelInfoById', needs('id', 'latitude', 'longitude'), async (call) => {
  const { id, ...position } = await bodyOf<{ id: string } & Position>(call)
  const hotel = houseOf(id, HotelItemType.PMS_DINGDANLL)
  // Shares placeOf, driveTo and introduction with the TXFC detail but uses this system's own field
  // names. Here pictureList is a flat list of addresses, not objects with picUrl, again with the
  // cover first.
  return ok(
    call,
    withAddresses(call, {
      id: hotel.id,
      pmsHotelNum: `P${hotel.id}`,
      ...sellerOf(hotel),
      hotelName: hotel.name,
      ...placeOf(hotel),
      ...driveTo(hotel, position),
      mobile: '13800000000',
      cardLabelList: hotel.tags,
      detail: introduction(hotel),
      pictureList: [hotel.cover, ...hotel.rooms.map(({ picture }) => photo(picture))],
      enterTime: '14:00',
      leaveTime: '12:00',
      admitStartTime: '08:00',
      admitEndTime: '23:00',
      cardPolicy: {
        breakfast: { breakfastType: 4, amount: 1500, openStartTime: '07:30', openEndTime: '09:30', extraBreakfastFee: '15元/份' },
        parking: { isFree: 0, amount: 500, unit: 2, remark: '村口停车场，步行五分钟' },
        childAndExtraBedPolicy: {
          allowChildrenToStay: true,
          allowExtraBed: true,
          extraBedPolicy: [
            { rangeFrom: 0, rangeTo: 6, extraBedType: 1 },
            { rangeFrom: 6, rangeTo: -1, extraBedType: 2, amount: 8000 },
          ],
        },
      },
    }),
  )
})

/**
 * Already a JSON string, as is the result of bedsOf, so readers have to parse these two fields
 * inside the parsed answer. It is built once, since it does not depend on the room.
 */
export const facilities = JSON.stringify(['有窗', '独立卫浴', '空调', '吹风机'].map((facilityName) => ({ facilityName })))
/**
 * The count comes from the bed's name: 1.2米双床 gives 2, while 1.8米大床和上下铺 gives 1 because it does
 * not contain 双床.
 */
const bedsOf = ({ bed }: Room) => JSON.stringify([{ bedMenge: bed.includes('双床') ? 2 : 1, bedName: bed }])

/** One homestay keeps its share from the start. */
export const ownRules = ({ id }: Hotel, { canBeCanceled }: RatePlan) => ({
  isAllowCancel: canBeCanceled ? AllowCancel.Yes : AllowCancel.No,
  dayBeforeCheckIn: id === '3002' ? 60 : 1,
  timeBeforeCheckIn: 18,
  isAllowCancelAfter: AllowCancelAfter.Yes,
  deductionScope: DeductionScope.FirstNightRoomFee,
  penaltyRatio: 50,
  timeAfterCheckIn: 18,
})

/** The same homestay takes no guests for the same day after 20:00. */
const pmsPlan = (hotel: Hotel, plan: RatePlan, stay: Stay) => ({
  id: plan.id,
  isIncludeBreakfast: plan.breakfasts,
  ...ownRules(hotel, plan),
  latestReservationTime: hotel.id === '3002' ? '20:00' : '02:00',
  sellStatus: isFull(hotel, stay) ? PmsSellStatus.soldOut : PmsSellStatus.normal,
  lowestPrice: nightPrice(plan, stay),
  pmsRoomTypeLowestPriceVO: { linePrice: Math.round(nightPrice(plan, stay) / 80) * 100 },
})

detailCalls.post('/third/roomType/getRoomTypeListV2', needs('pmsHotelNum', 'pmsHotelInfoId', 'beginDate', 'endDate'), async (call) => {
  const { pmsHotelInfoId, beginDate, endDate } = await bodyOf<Stay & { pmsHotelInfoId: string }>(call)
  const stay = { beginDate, endDate }
  // A hotel that cannot be found here is refused with its own response code, which the other calls
  // in this module do not pass.
  const hotel = houseOf(pmsHotelInfoId, HotelItemType.PMS_DINGDANLL, ResponseCode.hotelGoodsInvalid)
  /** Suites are let for two nights and more. */
  const isTooShort = ({ people }: Room) => people > 2 && dayjs(endDate).diff(beginDate, 'day') < 2
  // A suite asked for too short a stay remains in the list, but with flag 2 and no plans: four
  // people from 2024-05-01 to 2024-05-02 make one night, which is under two. Its lowestPrice is
  // still worked out from all its plans. Within a plan, linePrice is the night price divided by
  // 0.8 and rounded to whole yuan, so 12,800 fen give 16,000.
  const rooms = hotel.rooms.map((room) => ({
    id: room.id,
    roomTypeName: room.name,
    roomTypeUrlList: [1, 2, 3].map((view) => photo(room.picture, view)),
    area: room.area,
    bedList: bedsOf(room),
    facilityClassifyList: facilities,
    fitNum: room.people,
    sellStatus: isFull(hotel, stay) ? PmsSellStatus.soldOut : PmsSellStatus.normal,
    emptyProductFlag: isTooShort(room) ? 2 : 1,
    lowestPrice: lowestPrice(room.plans, stay),
    pmsSellRoomTypeInfoVOS: isTooShort(room) ? [] : room.plans.map((plan) => pmsPlan(hotel, plan, stay)),
  }))
  return ok(call, withAddresses(call, rooms))
})

detailCalls.post('/third/roomType/getRoomTypeInfoV2', needs('id', 'dataSource', 'beginDate', 'endDate'), async (call) => {
  // The dates are taken out by name to form the stay, and the rest, with latitude and longitude,
  // goes to driveTo. Without coordinates the answer lacks the two driving fields.
  const { id, beginDate, endDate, ...position } = await bodyOf<Stay & Position & { id: string }>(call)
  const stay = { beginDate, endDate }
  const { hotel, room, plan } = planOf(id)
  // Adds the seller, place and room to the same pmsPlan as the list shows, so the cancellation
  // rules and sell status match it. The lowestPrice from pmsPlan leaves out the rise, whereas
  // priceDetailList includes it. Single hotels differ by id: 3003 comes through the other channel,
  // and 3004 has its orders accepted by hand.
  return ok(
    call,
    withAddresses(call, {
      ...pmsPlan(hotel, plan, stay),
      ...sellerOf(hotel),
      sellerName: hotel.name,
      pmsHotelInfoId: hotel.id,
      psmRealRoomId: room.id,
      psmRealRoomName: `${hotel.name} ${room.name}`,
      channel: hotel.id === '3003' ? KQPTE : DINGDANLL,
      orderAcceptanceSetting: hotel.id === '3004' ? OrderAcceptanceSetting.Manual : OrderAcceptanceSetting.Auto,
      roomTypePics: [1, 2, 3].map((view) => photo(room.picture, view)),
      ...placeOf(hotel),
      ...driveTo(hotel, position),
      fitNum: room.people,
      area: room.area,
      bedList: bedsOf(room),
      facilityClassifyList: facilities,
      describe: '房间在二楼，没有电梯。宠物请提前说一声。',
      bookingRule: { roomCountMin: 1, roomCountMax: 3 },
      priceDetailList: nightlyPrices(plan, stay, hotel.rise),
    }),
  )
})

// The answer does not depend on the id, though a request without one does not meet the needs
// check.
detailCalls.post('/sellerAttribute/getAttribute', needs('id'), (call) =>
  ok(call, {
    childAttributeNameVOs: [
      { attributeName: '公共设施', childAttributeValues: ['观景露台', '火塘', '公共厨房'].map((attributeValue) => ({ attributeValue })) },
      { attributeName: '服务', childAttributeValues: ['管家接送', '行李寄存'].map((attributeValue) => ({ attributeValue })) },
    ],
  }),
)
