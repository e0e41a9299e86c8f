import { BusinessType } from '../../src/core/enums/business-type'
import { allGoods, type Goods } from '../decoration/goods'
import { placeOf } from '../home/weather'
import { areaTree, type Area } from '../lib/areas'

/** A meal or a voucher for one. */
export interface FoodPackage {
  packageId: string
  storeId: string
  name: string
  tag?: string
  remark: string
  /** Fen. */
  price: number
  /** Fen, without the discount. */
  fullPrice: number
  /** Sold before the sale was counted, and since. */
  baseSold: number
  soldCnt: number
  /** Below the storage of the food service; the first is the cover. */
  pictures: string[]
  isVoucher?: boolean
}

export interface Shop {
  storeId: string
  storeName: string
  logo?: string
  slogan: string[]
  /** Yuan for a person. */
  perCapita: number
  address: string
  /** Of its county. */
  areaCode: string
  latitude: number
  longitude: number
  /** Why nobody is served now. */
  closed?: string
  packages: FoodPackage[]
  /** What it is known for. */
  dish: Goods
}

/** Served by the food service, though no county of any city. */
const newArea: Area = { code: '520199', name: '贵安新区', child: [] }

/** The cities where meals are sold. */
export const servedCities = [...areaTree[0]!.child.filter(({ name }) => name !== '黔西南州'), newArea]

const dishes = allGoods.filter(({ bizType }) => bizType === BusinessType.Foods)

const sizes = [
  ['单人餐', 1],
  ['双人餐', 1.9],
  ['四人餐', 3.6],
] as const

/** What one person pays, in fen. */
function priceForOne({ goodsName, minPrice = 0 }: Goods): number {
  const times = sizes.find(([size]) => goodsName.includes(size))?.[1] ?? (goodsName.includes('两份') ? 2 : 1)
  return Math.round(minPrice / times / 100) * 100
}

const cover = (dish: Goods) => dish.coverUrl.replace('storage:/', '')

/** What is sold beside the one that decorated pages show. */
const others = (dish: Goods, storeId: string, count: number): FoodPackage[] =>
  [
    ...sizes.map(([size, times], at) => ({ name: `${dish.goodsName.split(' ')[0]} ${size}`, price: Math.round((priceForOne(dish) * times) / 100) * 100, at })),
    { name: '50元代金券', price: 4500, at: 3 },
    { name: '店长推荐小吃拼盘', price: 2800, at: 4 },
  ]
    .filter(({ name }) => name !== dish.goodsName)
    .slice(0, count)
    .map(({ name, price, at }) => ({
      packageId: `${storeId}${at + 1}`,
      storeId,
      name,
      tag: at === 1 ? '人气' : undefined,
      remark: at === 3 ? '全场通用 可叠加' : dish.customizeDescription,
      price,
      // The platter has no discount.
      fullPrice: at === 3 ? 5000 : at === 4 ? price : Math.round((price * 1.25) / 100) * 100,
      baseSold: 95 * at,
      soldCnt: (Number(storeId) * 37) % 900,
      pictures: at === 4 ? [] : [cover(dish)],
      isVoucher: at === 3,
    }))

/** The shops of the sample goods, in the capital unless the goods say otherwise. */
const known = dishes.map((dish, at): Shop => {
  const storeId = String(dish.extInfo.storeId)
  const isZunyi = dish.topics.includes('zunyi')
  const own: FoodPackage = {
    packageId: dish.id,
    storeId,
    name: dish.goodsName,
    tag: '团购',
    remark: dish.customizeDescription,
    price: dish.minPrice ?? 0,
    // As the boards of decorated pages say it.
    fullPrice: Math.round((dish.minPrice ?? 0) / 80) * 100,
    baseSold: 11_900,
    soldCnt: 137 * (at + 1),
    pictures: [cover(dish)],
  }
  return {
    storeId,
    storeName: String(dish.extInfo.shopName),
    logo: cover(dish),
    slogan: dish.customizeKeyword,
    perCapita: priceForOne(dish) / 100,
    address: isZunyi ? '红花岗区子尹路36号' : '南明区中华南路88号',
    areaCode: isZunyi ? '520302' : '520102',
    latitude: dish.latitude + at / 400,
    longitude: dish.longitude,
    packages: [own, ...others(dish, storeId, at)],
    dish,
  }
})

/** Their branches, one in each county. */
const branches = servedCities
  .flatMap(({ child, ...city }) => (child.length ? child : [{ ...city, child }]))
  .flatMap(({ code, name }, at): Shop[] => {
    const dish = dishes[at % dishes.length]
    if (!dish) return []
    const storeId = `7${code}`
    const { latitude, longitude } = placeOf(code)
    return [
      {
        storeId,
        storeName: `${String(dish.extInfo.shopName)}（${name}店）`,
        logo: at % 5 === 4 ? undefined : cover(dish),
        slogan: at % 3 ? dish.customizeKeyword : [],
        perCapita: priceForOne(dish) / 100 + (at % 4) * 25,
        address: `${name}人民路${at + 1}号`,
        areaCode: code,
        latitude: latitude + (at % 7) / 100,
        longitude: longitude - (at % 5) / 100,
        closed: at % 7 === 6 ? '休息中 17:00营业' : undefined,
        packages: others(dish, storeId, 1 + ((at + Math.floor(at / 6)) % 5)),
        dish,
      },
    ]
  })

export const shops = [...known, ...branches]

export const findShop = (id: unknown) => shops.find(({ storeId }) => storeId === String(id))

/** A meal as orders know it; nothing for one that isn't sold. */
export function goodsOfPackage(id: unknown): Goods | undefined {
  for (const { packages, dish, storeId, storeName } of shops) {
    const meal = packages.find(({ packageId }) => packageId === String(id))
    if (!meal) continue
    const { packageId, name: goodsName, price: minPrice } = meal
    return { ...dish, id: packageId, spuId: packageId, goodsName, minPrice, extInfo: { ...dish.extInfo, storeId, shopName: storeName } }
  }
  return undefined
}
