import type { TransferProductRecord } from '@/core/apis/travel/products'
import { TravelOrderType } from '@/core/enums/travel-order'
import { formatPrice, yuanToFen } from '@/core/utils/format'
import { getText } from '@/core/utils/texts'

/** How cars and their money read, the same when they are booked and in orders. */
export const seatsText = ({ vehicleType = '', passengerNum }: { vehicleType?: string; passengerNum?: number }) =>
  passengerNum === undefined ? vehicleType : `${vehicleType}（载客${passengerNum}人）`

/** Written as a price, or as part of a sum. */
export const priceText = (yuan?: number, write = formatPrice) => (yuan === undefined ? getText('noPrice') : write(yuanToFen(yuan)))

/** Said of what can't be ordered: it would cost nothing. */
export const noPrice = '暂无报价，请重新选择'
export const isPriced = ({ price, addedServices = [] }: Partial<TransferProductRecord>) => [{ price }, ...addedServices].every((one) => one.price !== undefined)

const planes: (number | undefined)[] = [TravelOrderType.PlanePick, TravelOrderType.PlaneDrop]
export const isPlane = ({ orderType }: { orderType?: number }) => planes.includes(orderType)

/** What a transfer costs with its services, in fen. */
export function transferCosts({ price, addedServices = [] }: Partial<TransferProductRecord>) {
  const fare = yuanToFen(price)
  const services = addedServices.reduce((sum, service) => sum + yuanToFen(service.price), 0)
  return { fare, services, total: fare + services }
}

/** The vehicle of a transfer with the chosen services alone; nothing once it, or one of them, is no longer offered. */
export function withServices(vehicles: TransferProductRecord[] = [], vehicleTypeId?: string, serviceIds: string[] = []): TransferProductRecord | undefined {
  const vehicle = vehicles.find((one) => one.vehicleTypeId === vehicleTypeId)
  const addedServices = vehicle?.addedServices?.filter(({ id }) => serviceIds.includes(id)) ?? []
  return vehicle && addedServices.length === serviceIds.length ? { ...vehicle, addedServices } : undefined
}
