/*
 * Turns a supplier's room type and its plans into the shared `RoomOffer`. Hidden plans are dropped
 * first, and whether the room is full or unfit is judged by the plans that remain. The price of
 * the room is the supplier's own minimum and isn't worked out from those plans.
 */
import type { SupplierRatePlan, SupplierRoomType } from '@/core/apis/hotel/supplier'
import { HotelDataSource } from '@/core/enums/hotel'
import { RoomStatus } from '@/core/enums/hotel-room'
import { phrase } from '@/core/utils/phrase'
import { cancelMark, supplierTerms } from './cancellation'
import { nothingFits, texts, type PlanOffer, type RoomOffer } from './offers'

/**
 * Missing and 0 both read as no breakfast, so this text is there for every plan.
 */
export const breakfastCount = (count = 0) => (count > 0 ? `${count}份早餐` : '无早餐')

/**
 * Leaves out `latest`, which the supplier tells for the room; `supplierOffer` adds it to each
 * plan.
 */
function planOffer(plan: SupplierRatePlan, checkIn: string): PlanOffer {
  const terms = supplierTerms(plan.cancelRule, checkIn)
  return {
    id: plan.id,
    name: plan.name,
    facts: texts(breakfastCount(plan.breakfastNum), plan.bedTypeName, plan.capacity && `${plan.capacity}人入住`, plan.windowStatus, plan.internetWayName),
    cancel: terms.text,
    marks: texts(plan.confirmType === 1 && '立即确认', cancelMark(terms)),
    isFull: plan.roomStatus === RoomStatus.unable,
    price: plan.displayPrice,
  }
}

export function supplierOffer(room: SupplierRoomType, checkIn: string): RoomOffer {
  // A room with only hidden plans is thus unfit but not full, as `every` alone would be true of an
  // empty list. One hidden and one unable plan make it full.
  const plans = (room.roomList ?? []).filter(({ roomStatus }) => roomStatus !== RoomStatus.hidden)
  return {
    id: room.roomTypeId,
    ownId: room.dataSource === HotelDataSource.PMS ? room.id : undefined,
    name: room.roomTypeName,
    pictures: (room.pictures?.length ? room.pictures : [{ picUrl: room.picUrl }]).flatMap(({ picUrl }) => picUrl ?? []),
    facts: texts(Number(room.areaRange) > 0 && phrase`${room.areaRange}m²`, room.bedTypeName, room.windowStatus, room.internetWayName),
    price: room.minPrice,
    isFull: plans.length > 0 && plans.every(({ roomStatus }) => roomStatus === RoomStatus.unable),
    isUnfit: room.emptyProductFlag === nothingFits || !plans.length,
    plans: plans.map((plan) => ({ ...planOffer(plan, checkIn), latest: room.latestReservationTime })),
  }
}
