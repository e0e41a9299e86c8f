import type { SupplierCancelRule, SupplierRatePlan, SupplierRoomType } from '@/core/apis/hotel/supplier'
import { HotelDataSource } from '@/core/enums/hotel'
import { RoomStatus } from '@/core/enums/hotel-room'
import { finalText, nothingFits, texts, type PlanOffer, type RoomOffer } from './offers'

export const breakfastCount = (count = 0) => (count > 0 ? `${count}份早餐` : '无早餐')

const isFinal = (rule?: SupplierCancelRule) => rule?.cancelType === 0

/** Nothing where the supplier doesn't say until when. */
export function cancelText(rule: SupplierCancelRule = {}): string | undefined {
  if (isFinal(rule)) return finalText
  const { aheadCancelDate, aheadCancelHours = '' } = rule
  return aheadCancelDate ? `${`${aheadCancelDate} ${aheadCancelHours}`.trim()}前可取消` : undefined
}

export const cancelMark = (rule?: SupplierCancelRule) => (isFinal(rule) ? '不可取消' : '可取消')

const planOffer = (plan: SupplierRatePlan): PlanOffer => ({
  id: plan.id,
  name: plan.name,
  facts: texts(breakfastCount(plan.breakfastNum), plan.bedTypeName, plan.capacity && `${plan.capacity}人入住`, plan.windowStatus, plan.internetWayName),
  cancel: cancelText(plan.cancelRule) ?? '入住日18:00前可以取消',
  marks: texts(plan.confirmType === 1 && '立即确认', cancelMark(plan.cancelRule)),
  isFull: plan.roomStatus === RoomStatus.unable,
  price: plan.displayPrice,
})

export function supplierOffer(room: SupplierRoomType): RoomOffer {
  const plans = (room.roomList ?? []).filter(({ roomStatus }) => roomStatus !== RoomStatus.hidden)
  return {
    id: room.roomTypeId,
    ownId: room.dataSource === HotelDataSource.PMS ? room.id : undefined,
    name: room.roomTypeName,
    pictures: (room.pictures?.length ? room.pictures : [{ picUrl: room.picUrl }]).flatMap(({ picUrl }) => picUrl ?? []),
    facts: texts(Number(room.areaRange) > 0 && `${room.areaRange}m²`, room.bedTypeName, room.windowStatus, room.internetWayName),
    price: room.minPrice,
    isFull: false,
    isUnfit: room.emptyProductFlag === nothingFits || !plans.length,
    plans: plans.map((plan) => ({ ...planOffer(plan), latest: room.latestReservationTime })),
  }
}
