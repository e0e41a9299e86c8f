import { RefundFeeType, RefundRuleTimeType, ReturnTimeFlag } from '../../src/core/enums/scenic-refund'
import { AppointType, ScenicBusinessTypeId, TicketFlag, TicketProductType } from '../../src/core/enums/scenic'
import { stored } from '../lib/stored'
import { merchantOf, type Spot } from './spots.data'

/** What goes wrong with goods that are kept for it; README.md lists them. */
export type Trouble =
  | 'soldOut'
  | 'dearer'
  | 'couponVoid'
  | 'bankRefuses'
  | 'neverReady'
  | 'answerLost'
  | 'appeal'
  | 'halfPrice'
  | 'wallet'

/** The conditions that a buyer or a visitor must meet. */
export interface PersonSetting {
  needRealName: 0 | 1
  /** A `TicketGenderLimit`. */
  limitSex?: number
  ageCalculationType?: number
  limitAgeRanges?: { min: number; max: number }[]
  /** Areas are the first digits of identity numbers. */
  canAreaCodes?: Area[]
  limitAreaCodes?: Area[]
  limitCardDays?: number
  limitCardNum?: number
  limitTripMaxNum?: number
}

interface Area {
  areaCode: string
  areaName: string
}

interface FeeRule {
  ruleTimeType: number
  refundTime: string
  feeRule: string
}

const plainTicket = {
  businessTypeId: ScenicBusinessTypeId.ticket as string,
  categoryId: '101',
  status: 0,
  deleted: 0,
  productType: TicketProductType.normal as number,
  relationProductId: '',
  appointType: AppointType.date as number,
  openOriginalCost: TicketFlag.yes as number,
  visitorRequiredFlag: TicketFlag.no as number,
  specialDocumentFlag: TicketFlag.no as number,
  hmtAndOtherFlag: TicketFlag.no as number,
  visitorSettingType: '00',
  channelType: 0,
  resourcesSkuId: '',
  commissionRatioFlag: 0,
  settlementType: 1,
  productActivityType: 0,
  returnSet: 1,
  showReturnDays: 1,
  returnTimeFlag: ReturnTimeFlag.day as number,
  refundApplyFeeFlag: 0,
  refundFeeType: RefundFeeType.noFee as number,
  uniformFeeRate: 0,
  enableSameDayRules: 0,
  expireSetting: 0,
  autoCheckDays: 1,
  purchaseQuantiyAtMost: 5,
  enterWay: '刷身份证或出示入园码',
  packageContent: '景区门票1张。',
  useRule: '请在所选游玩日期当日入园，仅限入园一次。',
  trafficInfo: '自驾导航至景区游客中心停车场；节假日车位紧张，建议乘坐景区直通车。',
  preferlInfo: '6周岁以下或身高1.2米以下儿童免票，60周岁以上老人凭身份证享受半价。',
}

type PlainTicket = typeof plainTicket

export interface Product extends PlainTicket {
  id: string
  name: string
  spot: Spot
  /** Fen. */
  currentPrice: number
  originalCost: number
  purchasedNumber: number
  /** The heading that it stands under where a spot groups its goods. */
  group: string
  labels: string[]
  /** Tickets of one day, or of one session. */
  capacity: number
  specialDocumentCodesMap?: Record<string, string>
  /** The company whose employees it is for. */
  specialDocumentType?: string
  refundFeeRuleVoList?: FeeRule[]
  purchaserSetting?: PersonSetting
  visitorSetting?: PersonSetting
  purchaseQuantiyAtLeast?: number
  limitIdDays?: number
  limitIdNum?: number
  /** Tickets of one visitor on one day. */
  idMaxNumber?: number
  aheadDays?: number
  saltBeginTime?: string
  payBeginTime?: string
  payEndTime?: string
  latestPayTime?: string
  returnDays?: number
  returnTime?: string
  areaSwitch?: number
  areaCodes?: Area[]
  /** Only the mini-program sells it. */
  isMiniProgramOnly?: boolean
  /** Must be bought before this one. */
  needs?: string
  /** Its last order must be used before the next. */
  oneAtATime?: boolean
  /** Sessions by number that are full. */
  fullSessions?: number[]
  trouble?: Trouble
}

export function ticket(spot: Spot, number: number, name: string, yuan: number, more: Partial<Product> = {}): Product {
  const id = `${spot.scenicId}${String(number).padStart(2, '0')}`
  const currentPrice = Math.round(yuan * 100)
  return {
    ...plainTicket,
    id,
    name,
    spot,
    currentPrice,
    originalCost: Math.round((yuan * 1.2) / 5) * 500,
    purchasedNumber: 300 + ((Number(id.slice(-6)) * 7919) % 20_000),
    group: '门票',
    labels: ['随时退', '电子票'],
    capacity: 500,
    visitorSetting: { needRealName: 1, limitTripMaxNum: 5 },
    ...more,
  }
}

const pictures = ({ picture }: Spot) => [1, 2, 3].map((view) => stored(`/ticket/view/${picture}-${view}.jpg`))

/** One fifth off until two days before, then half; nothing back for tickets of the same day. */
export const steppedFees = {
  returnSet: 2,
  refundApplyFeeFlag: 1,
  refundFeeType: RefundFeeType.stepsDate,
  uniformFeeRate: 20,
  enableSameDayRules: 1,
  refundFeeRuleVoList: [
    { ruleTimeType: RefundRuleTimeType.dayBefore, refundTime: '游玩日2天前', feeRule: '收取实付金额的20%' },
    { ruleTimeType: RefundRuleTimeType.dayBefore, refundTime: '游玩日前1天18:00前', feeRule: '收取实付金额的50%' },
    { ruleTimeType: RefundRuleTimeType.buyTime, refundTime: '购票后1小时内', feeRule: '收取实付金额的50%' },
  ],
} satisfies Partial<Product>

/** The record of the product page and the pay page. */
export function productRecord(product: Product) {
  const { spot, labels, group: _group, trouble: _trouble, capacity: _capacity, fullSessions: _full, ...record } = product
  const { mchId, subMchId, name, phones } = merchantOf(spot)
  const [coverUrl] = pictures(spot)
  return {
    ...record,
    mchId,
    subMchId,
    saleSubMchId: subMchId,
    saleSubMchName: name,
    saleMerchantId: mchId,
    belongScenicId: spot.scenicId,
    coverUrl,
    productCoverUrl: coverUrl,
    areaTag: spot.tags,
    pictureUrl: pictures(spot),
    labels: labels.map((label) => ({ name: label })),
    scenicTelphone: phones,
    pictureTextInfo: introduction(spot),
  }
}

/** What a spot tells about itself, as its editors write it. */
export function introduction({ name, story, points, picture, hours }: Spot) {
  const views = points.map(
    (point, at) =>
      `<p><strong>${point}</strong></p><p><img src="${stored(`/ticket/intro/${picture}-${at + 1}.jpg`)}" alt="${point}" width="100%"></p>`,
  )
  return `<section><h3>${name}</h3><p>${story}</p>${views.join('')}<p>开放时间：${hours.join('-')}，停止入园前1小时停止售票。</p></section>`
}

/** The notes behind "购票须知" and "退款须知". */
export function buyNotes(product: Product) {
  return {
    ...productRecord(product),
    purchaseQuantityAtLeast: product.purchaseQuantiyAtLeast,
    refundFeeRuleVos: product.refundFeeRuleVoList ?? [],
  }
}
