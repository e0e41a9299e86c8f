/*
 * Provides the charter routes, transfer products and agreement texts that the catalogue shows;
 * placing takes its prices from the same lists. Routes are generated from the first eighteen
 * spots, so the spots table decides their names and numbers, while the rest is written out here.
 */
import { spots } from '../ticket/spots.data'

/** What the travel service sells beside tours. Prices are yuan, as it counts. */
const carTypes = [
  { vehicleType: '7座商务车', passengerNum: 6, price: 580 },
  { vehicleType: '舒适型轿车', passengerNum: 4, price: 420.1 },
  { vehicleType: '19座中巴', passengerNum: 18, price: 1180 },
]

export interface CharterRoute {
  productId: string
  routeId: string
  name: string
  charteredCar: string
  carTypes: typeof carTypes
  detail: string
}

/** A day to each spot, from 5001 on; README.md lists the special ones. */
export const charterRoutes = spots.slice(0, 18).map(({ name }, at): CharterRoute => {
  // The third spot, 龙宫, gets 5003. The position also sets the prices, 20 yuan more per step: the
  // 7座商务车 costs 580 on 5001 and 600 on 5002.
  const routeId = String(5001 + at)
  return {
    routeId,
    productId: `9${routeId}`,
    name: `贵阳至${name} 包车一日`,
    charteredCar: `贵阳市区—${name}—贵阳市区`,
    carTypes: at === 2 ? [] : carTypes.map((type) => ({ ...type, price: type.price + at * 20 })),
    detail:
      at === 1
        ? ''
        : `<h3>费用包含</h3><p>8小时用车、司机服务、燃油费和过路费，全程不超过300公里。</p><h3>费用不含</h3><p>${name}门票、司机餐费，超时每小时60元。</p><h3>出行提示</h3><p>司机会在出发前一晚与您联系，请保持电话畅通。</p>`,
  }
})

/**
 * Vehicles share these objects, so changing one in place would change it for all of them.
 */
const services = [
  { id: '1', name: '儿童座椅', price: 10.2 },
  { id: '2', name: '举牌接人', price: 0.7 },
]

export const transferProducts = [
  { vehicleTypeId: '11', vehicleType: '经济型轿车', passengerNum: 4, price: 100.1, addedServices: services },
  { vehicleTypeId: '12', vehicleType: '7座商务车', passengerNum: 6, price: 168, addedServices: services.slice(0, 1) },
  { vehicleTypeId: '13', vehicleType: '豪华型轿车', passengerNum: 3, price: 268, addedServices: [] },
]

/**
 * Runs parallel to `rules`: an agreement takes its heading and its paragraph from the same index,
 * so both lists need the same length and order.
 */
const documents = ['下单须知', '费用说明', '开票说明', '退改规则']
/**
 * The last rule tells customers the 24 hours and the one hour that `applyRefund` enforces, so the
 * two have to change together.
 */
const rules = [
  '请核对用车时间、地点和联系电话。司机到达后免费等候30分钟。',
  '费用含用车、燃油、过路费和停车费，不含门票与餐费。',
  '行程结束后可在订单中申请电子发票。',
  '包车在出发24小时前、接送在出发1小时前可全额退款，之后不可退。',
]

/** `type` counts the documents from 1. */
export const agreement = (category: 1 | 2, type: number) =>
  documents[type - 1] && `<h3>${category === 1 ? '包车' : '接送'}${documents[type - 1]}</h3><p>${rules[type - 1]}</p>`
