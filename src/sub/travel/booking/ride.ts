import type { AreaCodes, CharterOrderBody, TransferOrderBody, TravelOrderDetail } from '@/core/apis/travel/orders'

type Ride = Pick<
  TravelOrderDetail,
  'orderNum' | 'travelerNum' | 'travelTimeStart' | 'originDetail' | 'destDetail' | 'transferNo' | 'product'
> &
  AreaCodes

/**
 * Where, on which day and with what car: the same street is in many towns. An order that differs in any of it is
 * another one. Its time may be put right, and the one that a form offers moves on with the clock.
 */
export function rideOfOrder({ product, ...ride }: Ride): string {
  const { routeId, carTypes, vehicleTypeId, addedServices = [] } = product
  const told = [ride.orderNum, ride.travelerNum, ride.travelTimeStart?.slice(0, 10), ride.transferNo]
  const from = [ride.originProvinceCode, ride.originCityCode, ride.originCountyCode, ride.originDetail]
  const to = [ride.destProvinceCode, ride.destCityCode, ride.destCountyCode, ride.destDetail]
  const car = [routeId, carTypes?.[0]?.vehicleType, vehicleTypeId, ...addedServices.map(({ id }) => id)]
  return [...told, ...from, ...to, ...car].map((one) => String(one ?? '').trim()).join('\n')
}

export type RideBody = CharterOrderBody | TransferOrderBody

export const rideOf = (body: RideBody) =>
  'transferProduct' in body
    ? rideOfOrder({ ...body, originDetail: body.origin.name, destDetail: body.dest.name, product: body.transferProduct })
    : rideOfOrder({ ...body, product: body.charterProduct })
