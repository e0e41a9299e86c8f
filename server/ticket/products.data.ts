/*
 * Builds the ticket catalogue once, while the module loads, by giving each spot that sells tickets
 * a list of goods. Two spots have lists of their own; the others get an adult, a discount and a
 * family ticket worked out from one adult price. Shared option objects are spread over the
 * defaults of `ticket`, so whatever is spread later wins. The finished `products` array is what
 * listings filter and what `findProduct` searches, and its order is the order in which goods
 * appear before any sorting.
 */
import { RefundFeeType, ReturnTimeFlag } from '../../src/core/enums/scenic-refund'
import { TicketPlatform, TicketResourceSku } from '../../src/core/enums/scenic-order'
import { AppointType, MarketingActivityType, ScenicReservationType, TicketFlag, TicketGenderLimit, TicketProductType } from '../../src/core/enums/scenic'
import { Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { steppedFees, ticket, type Product } from './product'
import { spots, type Spot } from './spots.data'

/** Discount documents by code; the app's own table needs a browser. */
const documentNames = { 1002: '学生证', 1003: '教师资格证', 1004: '军人证' }

/**
 * The codes become string keys: `forDocuments(1002, 1003)` gives a map with "1002" and "1003" and
 * their names. The discount search tests those keys, so a ticket is found under each document that
 * it accepts.
 */
const forDocuments = (...codes: (keyof typeof documentNames)[]) => ({
  specialDocumentFlag: TicketFlag.yes,
  visitorSettingType: '01',
  specialDocumentCodesMap: Object.fromEntries(codes.map((code) => [code, documentNames[code]])),
})

/**
 * The flag reads the other way round from its name: `yes` goes with goods that list no visitors,
 * and the sample orders fill in travellers only for `no`. `visitorSetting` has to be present as
 * undefined, because leaving the key out would keep the default that `ticket` sets.
 */
const withoutVisitors = { visitorRequiredFlag: TicketFlag.yes, visitorSetting: undefined }
/**
 * Both fields replace day-based defaults of a plain ticket, so entry goes by session and the
 * return time is counted from the start.
 */
const sessions = { appointType: AppointType.timeSession, returnTimeFlag: ReturnTimeFlag.start }
/** Tickets of another company's system, drawn a little after payment. */
const combined = { channelType: TicketPlatform.zwy, resourcesSkuId: TicketResourceSku.zwyTp }

/** Yuan of an adult; the spots that have no goods of their own making sell this and what follows from it. */
const adultPrices: Record<string, number> = {
  1002: 90,
  1003: 120,
  1004: 110,
  1005: 110,
  1006: 60,
  1007: 10,
  1008: 100,
  1009: 80,
  1010: 70,
  1011: 80,
  1012: 168,
  1013: 98,
  1014: 128,
  1015: 138,
  '1838399432625889281': 50,
  '1916693956861370370': 95,
}

/**
 * Prices are handed over in yuan and `ticket` turns them into fen. An adult price of 90 gives 9000
 * for the adult ticket, 4500 for the discount one and 21600 for the family one. Number 1 must stay
 * the adult ticket, since `adultPrice` looks for the id that ends in 01.
 */
const usualTickets = (spot: Spot, yuan: number): Product[] => [
  ticket(spot, 1, `${spot.name}成人票`, yuan),
  ticket(spot, 2, `${spot.name}优惠票（学生、教师、军人）`, yuan / 2, {
    ...forDocuments(1002, 1003, 1004),
    labels: ['需认证'],
  }),
  ticket(spot, 3, `${spot.name}家庭票（2大1小）`, yuan * 2.4, {
    ...withoutVisitors,
    packageContent: '成人票2张、儿童票1张。',
    enterWay: '出示入园码',
    labels: ['有条件退', '电子票'],
    ...steppedFees,
  }),
]

/**
 * The second argument is the end of the product id, not a position: 17 stands after 4 because list
 * order decides display order. Numbers must be unique within a spot, as `findProduct` returns the
 * first match. Sale dates made with `dayFromToday` are worked out when the list is built and stay
 * fixed afterwards.
 */
const every = (spot: Spot): Product[] => [
  ticket(spot, 1, '黄果树瀑布成人票', 150),
  ticket(spot, 2, '黄果树瀑布成人票（分时入园）', 150, { ...sessions, labels: ['分时入园', '随时退'] }),
  ticket(spot, 3, '黄果树瀑布学生票', 75, {
    ...forDocuments(1002, 1003),
    group: '优惠票',
    labels: ['需认证'],
  }),
  ticket(spot, 4, '6周岁以下儿童免费票', 0, {
    group: '优惠票',
    originalCost: 0,
    openOriginalCost: 0,
    ...withoutVisitors,
    useRule: '须由购票成人陪同入园，入园时出示户口簿或出生证明。',
  }),
  ticket(spot, 17, '儿童、老人优惠票', 75, {
    group: '优惠票',
    visitorSetting: {
      needRealName: 1,
      ageCalculationType: 1,
      limitAgeRanges: [
        { min: 6, max: 17 },
        { min: 60, max: 120 },
      ],
      limitTripMaxNum: 1,
    },
  }),
  ticket(spot, 5, '港澳台及外籍游客票', 150, {
    hmtAndOtherFlag: TicketFlag.yes,
    group: '优惠票',
    enterWay: '凭购票证件原件人工核验',
  }),
  ticket(spot, 6, '黄果树+天星桥+陡坡塘联票', 200, {
    ...combined,
    group: '联票套餐',
    labels: ['三景通玩', '两日有效'],
    packageContent: '大瀑布、天星桥、陡坡塘门票各1张，景区观光车两日不限次。',
  }),
  ticket(spot, 7, '瀑布门票+蜡染方巾套餐', 199, {
    isMiniProgramOnly: true,
    group: '联票套餐',
    labels: ['含优惠券'],
    packageContent: '成人票1张，80元蜡染商品优惠券1张。',
  }),
  ticket(spot, 8, '瀑布夜游票', 98, { status: 1, group: '联票套餐' }),
  ticket(spot, 9, '扶梯往返票', 50, {
    ...withoutVisitors,
    returnSet: 0,
    labels: ['不可退'],
    packageContent: '观瀑扶梯上行、下行各1次，不含门票。',
    productActivityType: MarketingActivityType.hd,
  }),
  ticket(spot, 10, '避暑季早鸟票', 99.9, {
    ...steppedFees,
    ...sessions,
    group: '优惠票',
    labels: ['限时', '有条件退'],
    purchaseQuantiyAtLeast: 2,
    purchaseQuantiyAtMost: 4,
    aheadDays: 1,
    limitIdDays: 30,
    limitIdNum: 8,
    idMaxNumber: 4,
    saltBeginTime: `${dayFromToday(-20)} 09:00:00`,
    payBeginTime: '00:00',
    payEndTime: '23:59',
    latestPayTime: '16:00',
    returnDays: 2,
    returnTime: '18:00',
    expireSetting: 1,
    autoCheckDays: 3,
    areaSwitch: 1,
    areaCodes: [{ areaCode: '5204', areaName: '安顺市' }],
    purchaserSetting: {
      needRealName: 1,
      ageCalculationType: 1,
      limitAgeRanges: [{ min: 18, max: 70 }],
      limitCardDays: 30,
      limitCardNum: 8,
      limitTripMaxNum: 4,
    },
    visitorSetting: {
      needRealName: 1,
      ageCalculationType: 1,
      limitAgeRanges: [
        { min: 6, max: 17 },
        { min: 18, max: 70 },
      ],
      limitAreaCodes: [{ areaCode: '5204', areaName: '安顺市' }],
      limitCardDays: 30,
      limitCardNum: 2,
      limitTripMaxNum: 1,
    },
  }),
  ticket(spot, 11, '三八女神票', 88, {
    group: '优惠票',
    visitorSetting: {
      needRealName: 1,
      limitSex: TicketGenderLimit.woman,
      ageCalculationType: 1,
      limitAgeRanges: [{ min: 18, max: 60 }],
      limitTripMaxNum: 1,
    },
  }),
  ticket(spot, 12, '贵州人游贵州票', 75, {
    group: '优惠票',
    visitorSetting: { needRealName: 1, canAreaCodes: [{ areaCode: '52', areaName: '贵州省' }], limitTripMaxNum: 1 },
  }),
  ticket(spot, 13, '春节灯会票', 128, { saltBeginTime: `${dayFromToday(10)} 09:00:00`, labels: ['即将开售'] }),
  ticket(spot, 14, '二次入园票', 30, { needs: `${spot.scenicId}01`, group: '联票套餐', labels: ['需先购成人票'] }),
  ...staffTickets(spot),
]

/** For employees of one company, and for those whom they bring along at the same time. */
function staffTickets(spot: Spot): Product[] {
  // Both tickets carry the company number, so a discount search for that company finds the
  // employee's ticket and the relatives' ticket alike.
  const forEmployees = { ...sessions, group: '优惠票', specialDocumentType: '8801' }
  const own = ticket(spot, 15, '铁路职工票', 50, {
    ...forEmployees,
    productType: TicketProductType.staff,
    specialDocumentFlag: TicketFlag.yes,
    specialDocumentCodesMap: { RAILWAY_STAFF: '合作企业职工' },
    purchaseQuantiyAtMost: 1,
    labels: ['需认证'],
  })
  // The employee's ticket has to be built first, because its id becomes the link. `staffCheck`
  // follows `relationProductId` to find the employee's order before relatives may be booked.
  const family = { productType: TicketProductType.staffFamily, relationProductId: own.id, labels: ['与职工同行'] }
  return [own, ticket(spot, 16, '铁路职工家属票', 75, { ...forEmployees, ...family })]
}

/** Goods on which one thing goes wrong each. */
const troubled = (spot: Spot): Product[] => [
  ticket(spot, 1, '天河潭成人票', 60),
  ticket(spot, 2, '水洞游船票', 45, { trouble: 'soldOut' }),
  ticket(spot, 3, '夜游门票', 80, { trouble: 'dearer' }),
  ticket(spot, 4, '梦幻天河演出票', 98, { ...sessions, fullSessions: [0, 1, 2, 3] }),
  ticket(spot, 5, '老友记特惠票', 19.9, { idMaxNumber: 1, visitorSetting: { needRealName: 1, limitTripMaxNum: 1 } }),
  ticket(spot, 6, '实名预约票', 30, { purchaserSetting: { needRealName: 1 } }),
  ticket(spot, 7, '香草塘观光车票', 66, { trouble: 'couponVoid' }),
  ticket(spot, 8, '玻璃水滑道票', 58, { trouble: 'bankRefuses' }),
  ticket(spot, 9, '九黎十八寨体验票', 40, { trouble: 'neverReady' }),
  ticket(spot, 10, '森林小火车票', 35, { trouble: 'answerLost' }),
  ticket(spot, 11, '省外游客优惠票', 30, { trouble: 'appeal' }),
  ticket(spot, 12, '票根半价票', 30, { trouble: 'halfPrice', productActivityType: MarketingActivityType.mk }),
  ticket(spot, 13, '票根兑换票', 30, { trouble: 'wallet', productActivityType: MarketingActivityType.mk }),
  ticket(spot, 14, '年卡体验票', 20, { oneAtATime: true }),
  ticket(spot, 15, '水上乐园票', 88, {
    returnSet: 2,
    refundApplyFeeFlag: 1,
    refundFeeType: RefundFeeType.unifiedCharging,
    uniformFeeRate: 10,
  }),
]

/**
 * Keys are scenic ids. A spot that is not listed here falls through to the usual three tickets.
 */
const ofTheirOwn: Record<string, (spot: Spot) => Product[]> = { 1001: every, 1016: troubled }

/**
 * The lists are made right here during loading, so the constants that they use must be defined
 * above this line. A spot without an entry in `adultPrices` counts as 60 yuan, which makes its
 * tickets 60, 30 and 144 yuan.
 */
export const products: Product[] = spots
  .filter(({ kind, isOld }) => kind === ScenicReservationType.Buy && !isOld)
  .flatMap((spot) => ofTheirOwn[spot.scenicId]?.(spot) ?? usualTickets(spot, adultPrices[spot.scenicId] ?? 60))

/** What a spot costs in lists. */
export const adultPrice = ({ scenicId }: Spot) => products.find(({ id }) => id === `${scenicId}01`)?.currentPrice

/** The goods of a link that is out of date are none. */
export function findProduct(id: unknown): Product {
  // `String` lets an id match whether the body held a number or text. The ids that start with a
  // 19-digit scenic id must arrive as text, since a JavaScript number can't hold that many digits
  // exactly. A missing id becomes "undefined", matches nothing and is refused.
  const product = products.find((one) => one.id === String(id))
  if (!product) throw new Refusal('商品不存在或已下架')
  // The sale status isn't looked at, so goods with status 1 are still found by id; listings filter
  // them out themselves.
  return product
}
