/*
 * Builds the catalogue of goods that decorated pages show. Short hand-written rows are expanded
 * into `Goods`, then joined with the goods of the route and entertainment listings. Widgets pick
 * from the result by topic through `selection`, while links to one product go through `goodsOf`.
 * Topics combine the kind, the place and the extra ones of a row, so a new row joins the matching
 * selections by itself.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyGoodsCategory } from '../../src/core/enums/enjoy'
import { enjoyGoods } from '../enjoy/listing'
import { stored } from '../lib/stored'
import { routeGoods } from '../road/listing'
import { reservationIdOf } from '../ticket/spots.data'

/** What a card on a decorated page shows of a product of any line of business. */
export interface Goods {
  id: string
  spuId: string
  /**
   * Among the rows below, only gifts set it.
   */
  skuId?: string
  bizType: number
  goodsName: string
  coverUrl: string
  tagName?: string
  customizeDescription: string
  customizeKeyword: string[]
  /**
   * Can only be 0 or absent; the amount to show is `minPrice`.
   */
  price?: 0
  /** Fen; nothing where the price is asked for on the spot. */
  minPrice?: number
  /**
   * Differs by line of business: a reservation id for scenic spots, a menu with hours of use for
   * food, a store or shop for others.
   */
  extInfo: Record<string, unknown>
  collected: 0 | 1
  /** Selections that it belongs to, beside that of its line of business. */
  topics: string[]
  latitude: number
  longitude: number
}

/**
 * Latitude comes first; swapping the two still compiles, as both are plain numbers.
 */
type Place = readonly [latitude: number, longitude: number]

/**
 * `satisfies` checks the pairs but keeps the exact keys, so a row with a misspelt place doesn't
 * compile.
 */
const places = {
  guiyang: [26.647, 106.63],
  anshun: [26.02, 105.76],
  leishan: [26.494, 108.177],
  jiangkou: [27.893, 108.687],
  libo: [25.27, 107.73],
  zhenyuan: [27.053, 108.43],
  liping: [25.914, 109.17],
  xingyi: [25.02, 104.9],
  chishui: [28.53, 105.8],
  zhijin: [26.75, 105.86],
  shiqian: [27.52, 108.22],
  xifeng: [27.14, 106.86],
  jianhe: [26.72, 108.44],
  panzhou: [25.93, 104.49],
  zunyi: [27.73, 106.93],
} satisfies Record<string, Place>

/** The keys of `selections`, and the numbers that widgets fill up by. */
const business = {
  scenic: BusinessType.Scenic,
  hotel: BusinessType.Hotel,
  homestay: BusinessType.Homestay,
  food: BusinessType.Foods,
  gift: BusinessType.Bazmoqu,
} as const

/**
 * Entries go by position. The price is in yuan, unlike in `Goods`, and undefined where there is
 * none; keywords are one text split at spaces, so a keyword can't contain one.
 */
type Row = [
  kind: keyof typeof business,
  id: string,
  name: string,
  picture: string,
  yuan: number | undefined,
  description: string,
  keywords: string,
  place: keyof typeof places,
  more?: { tag?: string; topics?: string[]; info?: Record<string, unknown>; sku?: string },
]

/** As pages of the entertainment area list packages. */
const setMenu = { categoryType: EnjoyGoodsCategory.SetMenu, refund_type: 0, use_day: '1,2,3,4,5', use_time_type: 1, use_start_time: '10:00', use_end_time: '22:00' }

/**
 * Shared extras for several rows, either passed whole or spread into a larger object. When spread,
 * a `topics` written after them would replace theirs, not add to it.
 */
const spa = { topics: ['winter', 'spa'] }
const snow = { topics: ['winter', 'snow'] }
const old = { topics: ['old-towns'] }

/**
 * Ids must differ across all kinds, since `goodsOf` searches by id alone. Topics of a row needn't
 * repeat its kind or place.
 */
const rows: Row[] = [
  ['scenic', '1001', '黄果树瀑布', 'huangguoshu-falls', 150, '安顺 · 水帘洞里看瀑布背面', '5A景区 随时退', 'anshun', { tag: '热销', topics: ['discount'] }],
  ['scenic', '1002', '西江千户苗寨', 'xijiang-miao-night', 90, '黔东南 · 傍晚上观景台看灯火', '4A景区 两日有效', 'leishan', old],
  ['scenic', '1003', '龙宫', 'longgong-cave', 120, '安顺 · 坐小船穿过地下溶洞', '5A景区 含船票', 'anshun', { topics: ['discount'] }],
  ['scenic', '1004', '梵净山', 'fanjing-summit-snow', 110, '铜仁 · 雪后红云金顶，云海常见', '5A景区 需预约', 'jiangkou', { tag: '赏雪', ...snow }],
  ['scenic', '1005', '荔波小七孔', 'xiaoqikong-river', 110, '黔南 · 一池碧水，冬天也不结冰', '5A景区 含观光车', 'libo', { topics: ['discount', 'winter'] }],
  ['scenic', '1006', '镇远古城', 'zhenyuan-lantern-night', 60, '黔东南 · 夜游㵲阳河，看两岸灯笼', '5A景区 含夜游船', 'zhenyuan', old],
  ['scenic', '1007', '青岩古镇', 'qingyan-ancient', 10, '贵阳 · 石板街，一碗糕粑稀饭', '5A景区 地铁直达', 'guiyang', { topics: ['old-towns', 'discount'] }],
  ['scenic', '1008', '织金洞', 'zhijin-cave', 100, '毕节 · 洞内四季16℃，冬暖夏凉', '5A景区 随时退', 'zhijin', { topics: ['discount', 'winter'] }],
  ['scenic', '1009', '赤水大瀑布', 'chishui-falls', 80, '遵义 · 丹霞崖壁上落下76米', '4A景区 随时退', 'chishui', { topics: ['discount'] }],
  ['scenic', '1010', '万峰林', 'wanfenglin-blossom', 70, '黔西南 · 一月底油菜花先开', '4A景区 含观光车', 'xingyi'],
  ['scenic', '1011', '肇兴侗寨', 'zhaoxing-drum-tower', 80, '黔东南 · 五座鼓楼，晚上听大歌', '4A景区 两日有效', 'liping', { topics: ['old-towns', 'new-year'] }],
  ['scenic', '1012', '乌蒙滑雪场', 'wumeng-snow-summit', 168, '六盘水 · 南方也能滑两小时', '含雪具 周末不加价', 'panzhou', { tag: '当季', ...snow }],
  ['scenic', '1013', '石阡古温泉', 'shiqian-wenquan-snow', 98, '铜仁 · 四百年老汤，露天看雪', '当日有效 儿童半价', 'shiqian', { tag: '当季', ...spa }],
  ['scenic', '1014', '息烽温泉', 'xifeng-wenquan-night', 128, '贵阳 · 含氡温泉，开车1小时', '当日有效 含浴袍', 'xifeng', spa],
  ['scenic', '1015', '剑河温泉', 'jianhe-wenquan-snow', 138, '黔东南 · 苗寨里的硫磺泉', '当日有效 可过夜', 'jianhe', spa],

  ['hotel', '2001', '黄果树观瀑酒店', 'hotel-huangguoshu', 468, '推窗见瀑布，步行到景区东门', '含双早 免费取消', 'anshun', { info: { type: 'hotel', storeId: '2001' } }],
  ['hotel', '2002', '梵净山脚温泉酒店', 'hotel-snow-fanjing', 598, '下山就泡汤，每晚送姜茶', '含温泉 含双早', 'jiangkou', { ...spa, info: { type: 'hotel', storeId: '2002' } }],
  ['hotel', '2003', '贵阳甲秀楼江景酒店', 'hotel-guiyang-night', 328, '南明河边，地铁口200米', '亲子房 可寄存', 'guiyang', { info: { type: 'hotel', storeId: '2003' } }],
  ['hotel', '2004', '荔波水语酒店', 'hotel-room-libo', 288, '到小七孔东门10分钟', '接送站 含双早', 'libo', { info: { type: 'hotel', storeId: '2004' } }],
  ['homestay', '3001', '西江半山吊脚楼', 'homestay-xijiang-night', 358, '木楼露台正对千家灯火', '观景露台 管家接送', 'leishan', { ...old, info: { type: 'pms' } }],
  ['homestay', '3002', '肇兴鼓楼边小院', 'homestay-zhaoxing', 238, '晚上有火塘，早上有油茶', '火塘 可带宠物', 'liping', { topics: ['winter', 'new-year'], info: { type: 'pms' } }],
  ['homestay', '3003', '万峰林田间民宿', 'homestay-wanfenglin-blossom', 268, '出门就是花田，租车骑一圈', '免费单车 含早餐', 'xingyi', { info: { type: 'pms' } }],
  ['homestay', '3004', '镇远临河客栈', 'inn-zhenyuan-river', 198, '窗下过船，晚上灯笼映水', '河景房 近码头', 'zhenyuan', { ...old, info: { type: 'pms' } }],

  ['food', '6001', '凯里酸汤鱼 双人餐', 'suantang-fish', 98, '稻田鲤鱼，木姜子提味', '免预约 周末可用', 'guiyang', { topics: ['winter', 'hot-food'], info: { moduleType: 'package', storeId: '6101', shopName: '亮欢寨酸汤鱼', tag: '团购' } }],
  ['food', '6002', '花溪牛肉粉 单人套餐', 'noodle-beef', 19, '加一份酸菜，汤先喝一口', '免预约 堂食', 'guiyang', { topics: ['breakfast'], info: { moduleType: 'package', storeId: '6102', shopName: '飞碗牛肉粉', tag: '团购' } }],
  ['food', '6003', '豆米火锅 四人餐', 'hotpot-bean', 168, '软哨先下锅，豆米煮到起沙', '可预约 晚市', 'guiyang', { topics: ['winter', 'hot-food'], info: { moduleType: 'package', storeId: '6103', shopName: '雷家豆腐圆子', tag: '团购' } }],
  ['food', '6004', '青岩糕粑稀饭 两份', 'sweet-cake', 16, '现蒸米糕配藕粉，玫瑰糖打底', '免预约', 'guiyang', { topics: ['breakfast'], info: { moduleType: 'package', storeId: '6104', shopName: '青岩王记', tag: '团购' } }],
  ['food', '6005', '遵义羊肉粉 双人餐', 'noodle-lamb', 36, '冬天早上第一碗，九点前要排队', '免预约 早市', 'zunyi', { topics: ['winter', 'hot-food', 'breakfast'], info: { moduleType: 'package', storeId: '6105', shopName: '虾子羊肉粉', tag: '团购' } }],
  ['food', '6006', '肠旺面 单人套餐', 'noodle-changwang', 18, '血旺嫩，脆哨香，面要硬一点', '免预约 早市', 'guiyang', { topics: ['breakfast'], info: { moduleType: 'package', storeId: '6106', shopName: '南门口肠旺面', tag: '团购' } }],

  ['gift', '101001', '丹寨蜡染方巾', 'batik-gift', 89, '手工点蜡，每条花纹不同', '包邮', 'guiyang', { sku: '1010011' }],
  ['gift', '101002', '湄潭翠芽 100克', 'tea-gift-product', 68, '明前采，先闻后泡', '包邮', 'zunyi', { sku: '1010021' }],
  ['gift', '101003', '苗家腊味礼盒', 'goods-gift-bacon', 128, '柴火熏足一个月', '包邮 年货', 'leishan', { topics: ['winter'], sku: '1010031' }],
]

/**
 * Expands one row. 150 yuan become a `minPrice` of 15000 fen, and an undefined price stays
 * undefined instead of turning into NaN. In `extInfo`, the row's own `info` is spread last and
 * wins over the defaults of its kind. Hotels and homestays also get the topic 'stay': row 2002
 * ends up with hotel, jiangkou, stay, winter and spa.
 */
const ownGoods = rows.map(([kind, id, goodsName, picture, yuan, customizeDescription, keywords, place, more = {}]): Goods => ({
  id,
  spuId: id,
  skuId: more.sku,
  bizType: business[kind],
  goodsName,
  coverUrl: stored(`/cover/${picture}.jpg`),
  tagName: more.tag,
  customizeDescription,
  customizeKeyword: keywords.split(' '),
  price: 0,
  minPrice: yuan && yuan * 100,
  extInfo: {
    linkBusinessLine: business[kind],
    ...(kind === 'scenic' && { reservationId: reservationIdOf({ scenicId: id }) }),
    ...(kind === 'homestay' && { id }),
    ...(kind === 'food' && setMenu),
    ...more.info,
  },
  collected: 0,
  topics: [kind, place, ...(kind === 'hotel' || kind === 'homestay' ? ['stay'] : []), ...(more.topics ?? [])],
  latitude: places[place][0],
  longitude: places[place][1],
}))

/**
 * The order counts: selections keep it, and where an id occurs twice, `goodsOf` finds the earlier
 * one, so the rows above go before routes and entertainment.
 */
export const allGoods: Goods[] = [...ownGoods, ...routeGoods, ...enjoyGoods]

export function goodsOf(id: string): Goods {
  const goods = allGoods.find((item) => item.id === id)
  // Throws rather than returning undefined, so a link to a product that doesn't exist shows up at
  // once instead of carrying empty content.
  if (!goods) throw new Error(`no goods ${id}`)
  return goods
}

/** The goods of a topic, a place or a kind; widgets and tabs are named after theirs. */
export const selection = (topic: string | undefined): Goods[] => allGoods.filter(({ topics }) => topics.includes(topic ?? ''))
