import type { LimitedGoods } from '@/core/utils/purchase-rules'

/** A table row of what a refund costs; both texts come worded by the service. */
export interface RefundFeeRuleRow {
  /** A `RefundRuleTimeType`. */
  ruleTimeType?: number
  refundTime?: string
  feeRule?: string
  /** A `RefundFeeType`, where the rules stand alone. */
  refundFeeType?: number
}

export interface NamedArea {
  areaCode?: string
  areaName?: string
}

/** The conditions that a buyer or a visitor must meet. */
export interface PersonSetting {
  needRealName?: number | string
  /** A `TicketGenderLimit`. */
  limitSex?: number | string
  ageCalculationType?: number
  limitAgeRanges?: { min?: number; max?: number }[]
  canAreaCodes?: NamedArea[]
  limitAreaCodes?: NamedArea[]
  limitCardDays?: number
  limitCardNum?: number
  limitTripMaxNum?: number
}

/** What the notes, the detail and the rows of a ticket share. */
interface TicketRules {
  packageContent?: string
  useRule?: string
  enterWay?: string
  trafficInfo?: string
  preferlInfo?: string
  visitorSetting?: PersonSetting
  /** 0: no refunds. */
  returnSet?: number
  refundApplyFeeFlag?: number
  showReturnDays?: number
  /** A `ReturnTimeFlag`. */
  returnTimeFlag?: number
  returnDays?: number
  returnTime?: string
  expireSetting?: number
  autoCheckDays?: number
  /** A `RefundFeeType`. */
  refundFeeType?: number
  uniformFeeRate?: number
  enableSameDayRules?: number
}

/** The notes of one ticket. */
export interface BuyTicketDescription extends TicketRules {
  purchaseQuantityAtLeast?: number
  refundFeeRuleVos?: RefundFeeRuleRow[]
}

/** A ticket as its product page, the pay page and the lists know it. Prices are fen. */
export interface ScenicProductDetail extends TicketRules, Omit<LimitedGoods, 'visitorSetting'> {
  id?: string
  mchId?: string
  subMchId?: string
  saleSubMchId?: string
  saleSubMchName?: string
  saleMerchantId?: string
  belongScenicId?: string
  categoryId?: string
  name?: string
  coverUrl?: string
  productCoverUrl?: string
  pictureUrl?: string[]
  labels?: { name?: string }[]
  areaTag?: string[]
  currentPrice?: number
  minPrice?: number
  originalCost?: number
  openOriginalCost?: number
  purchasedNumber?: number
  /** HTML. */
  pictureTextInfo?: string
  scenicTelphone?: string[]
  /** 0: on sale. */
  status?: number
  deleted?: number
  /** A `TicketProductType`. */
  productType?: number
  relationProductId?: string
  /** An `AppointType`. */
  appointType?: number
  /** A `MarketingActivityType`. */
  productActivityType?: number
  /** 0: every ticket needs a named visitor. */
  visitorRequiredFlag?: number
  specialDocumentFlag?: number
  hmtAndOtherFlag?: number
  /** Keyed by the `SpecialDocumentType` codes that are accepted. */
  specialDocumentCodesMap?: Record<string, unknown>
  /** The company whose staff may buy. */
  specialDocumentType?: string
  /** Flags, one character each. */
  visitorSettingType?: string
  /** A `TicketPlatform`. */
  channelType?: number
  resourcesSkuId?: string
  commissionRatioFlag?: number
  settlementType?: number
  refundFeeRuleVoList?: RefundFeeRuleRow[]
  purchaserSetting?: PersonSetting
  saltBeginTime?: string
  payBeginTime?: string
  payEndTime?: string
  latestPayTime?: string
  areaSwitch?: number
  areaCodes?: NamedArea[]
}
