/*
 * Books chartered cars and transfers. Each call looks its product up in the lists of the server,
 * reckons the price in fen and hands both to `place`. That checks contact, places, time and price,
 * and stores the order only once all of them have passed. The total that the client sends is
 * compared with the reckoned price but never used as the amount to pay.
 */
import { TravelOrderType } from '../../src/core/enums/travel-order'
import { ok, Refusal } from '../lib/answers'
import { timeOf } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { routeGoods } from '../road/listing'
import { numberAs } from '../user-orders/numbers'
import { placeOrder } from '../user-orders/store'
import { car, type Ride } from './line'
import { charterRoutes, transferProducts } from './products.data'

/** Booking a car. */
export const placingCalls = service()

/**
 * `product` and `productName` are left out because they are filled in from the server's own lists,
 * not from the request.
 */
type RideBody = Omit<Ride, 'product' | 'productName'> & {
  orderNum: number
  /** Yuan. */
  totalAmount: number
  charterProduct: { routeId: string; carTypes: { vehicleType: string }[] }
  transferProduct: { vehicleTypeId: string; addedServices: { id: string }[] }
}

/**
 * Rounding is needed because binary fractions do not multiply exactly: 1.1 * 100 gives
 * 110.00000000000001.
 */
const fen = (yuan: number) => Math.round(yuan * 100)

/** `price` is fen, as the service reckons it itself. */
function place(call: Call, { charterProduct: _, transferProduct: __, totalAmount = 0, orderNum = 1, ...request }: Partial<RideBody>, product: Pick<Ride, 'product' | 'productName'>, price: number) {
  // The order of the spreads matters: defaults, then the request, then the product, so nothing in
  // the request can replace the product that was looked up.
  const ride = { travelTimeStart: '', originDetail: '', destDetail: '', contactsName: '', contactsPhone: '', travelerNum: 1, orderType: 0, ...request, ...product }
  // The empty defaults above make a missing field fail here just like an empty one.
  if (!ride.contactsName || !ride.contactsPhone) throw new Refusal('请选择联系人')
  if (!ride.originDetail || !ride.destDetail) throw new Refusal('请填写上下车地点')
  // To the minute.
  if (timeOf(ride.travelTimeStart) <= Date.now() + 119 * 60_000) throw new Refusal('用车时间距离当前时间需大于2小时')
  // Whole fen divided by 100 give the same number as the decimal text, so a strict comparison
  // works: 84,020 / 100 is 840.2. A missing total counts as 0 and is refused.
  if (totalAmount !== price / 100) throw new Refusal('价格已变化，请重新下单')
  // An entry of the road service serves as the base for the goods, with just its name replaced.
  const goods = { ...routeGoods[0]!, goodsName: ride.productName }
  // `toPay` is the total for the whole order in fen, not the price of one car.
  const { orderId } = placeOrder(call, car, { goods, quantity: orderNum, toPay: price }, { ride })
  return ok(call, { orderId, orderNo: numberAs('orderNo', orderId) })
}

/** What the form of an order sends. */
const charterFields = [
  'orderType', 'orderNum', 'travelerNum', 'originDetail', 'destDetail', 'charterProduct', 'contactsIdCard', 'contactsName', 'contactsPhone',
  'originProvinceCode', 'originCityCode', 'originCountyCode', 'destProvinceCode', 'destCityCode', 'destCountyCode', 'totalAmount', 'travelTimeStart',
]

placingCalls.post('/createCharterOrder', needs(...charterFields), async (call) => {
  const body = await bodyOf<RideBody>(call)
  const { charterProduct, orderNum = 1, travelerNum = 1 } = body
  const route = charterRoutes.find(({ routeId }) => routeId === charterProduct?.routeId)
  // Just the first car type sent counts. It is matched by name within the route's own list, which
  // also supplies price and seats. Route 5003 has no car types, so booking it ends in the refusal.
  const type = route?.carTypes.find(({ vehicleType }) => vehicleType === charterProduct?.carTypes[0]?.vehicleType)
  if (!route || !type) throw new Refusal('该车型已下架，请重新选择')
  // Seats add up over the cars: two saloons with 4 seats each take 8 people, and a ninth is
  // refused.
  if (travelerNum > orderNum * type.passengerNum) throw new Refusal('乘客人数超过车辆可载客人数')
  const product = { productName: route.name, product: { ...route, carTypes: [type] } }
  // Rounds the price of one car before multiplying, so the total stays in whole fen: two saloons
  // on route 5001 cost 2 * 42,010 = 84,020. The order type is set here, whatever the request says.
  return place(call, { ...body, orderType: TravelOrderType.Charter }, product, fen(type.price) * orderNum)
})

/** What the form of an order sends. */
const transferFields = [
  'orderType', 'orderNum', 'travelerNum', 'originDetail', 'startLng', 'startLat', 'destDetail', 'endLng', 'endLat', 'transferProduct',
  'contactsIdCard', 'contactsName', 'contactsPhone', 'totalAmount', 'travelTimeStart',
]

placingCalls.post('/createTransferOrder', needs(...transferFields), async (call) => {
  const body = await bodyOf<RideBody>(call)
  const vehicle = transferProducts.find(({ vehicleTypeId }) => vehicleTypeId === body.transferProduct?.vehicleTypeId)
  if (!vehicle) throw new Refusal('该车型已下架，请重新选择')
  const chosen = body.transferProduct?.addedServices.map(({ id }) => id) ?? []
  // Filters the vehicle's own services by the ids sent, so unknown ids fall away, repeated ones
  // count once and the prices are the server's.
  const addedServices = vehicle.addedServices.filter(({ id }) => chosen.includes(id))
  // Each part is turned into fen before it is added: the first vehicle with both services costs
  // 10,010 + 1,020 + 70 = 11,100.
  const price = [vehicle, ...addedServices].reduce((sum, one) => sum + fen(one.price), 0)
  return place(call, body, { productName: vehicle.vehicleType, product: { ...vehicle, addedServices } }, price)
})
