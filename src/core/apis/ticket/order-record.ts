/** An order as the service tells it. Money is fen. */
export interface ScenicOrderDetail {
  orderId: string
  /** An `OrderStatus`. */
  status?: number
  orderStatusName?: string
  productId?: string
  productName?: string
  /** A `TicketProductType`. */
  productType?: number
  belongMerchantId?: string
  belongScenicId?: string
  belongScenicName?: string
  belongSubMerchantName?: string
  saleSubMerchantId?: string
  saleSubMerchantName?: string
  scenicTelphone?: string[]
  createTime?: string
  orderTime?: string
  quantity?: number
  saleUnitPrice?: number
  currentPrice?: number
  paidPrice?: number
  platformOrderCouponDetailList?: CouponDeduction[]
  subjectOrderCouponDetailList?: CouponDeduction[]
  /** The day of the visit, as shown. */
  fixedTime?: string
  useStartTime?: string
  orderProductAttribute?: ScenicOrderAttribute
  orderItemList?: ScenicOrderItem[]
  /** The people whose tickets were asked back; `status` is a `RefundRecordStatus`. */
  refundApplyList?: { refundId?: string; orderItemList?: string[]; status?: number; newStatusName?: string }[]
  ticketCode?: ScenicTicketCode[]
  resourcesSkuId?: string
  /** A `TicketPlatform`. */
  ticketPlatform?: number
  /** A `RefundFeeType`. */
  refundFeeType?: number
  uniformFeeRate?: number
  enableSameDayRules?: number
  refundFeeRuleDTO?: { refundFeeAction?: number; refundFeeRate?: number }
  isShowRedeemGood?: boolean | number
  purchaserName?: string
  purchaserPhone?: string
  voucherScenicFlag?: boolean | number
  /** A `VoucherHandoutStatus`. */
  voucherHandoutStatus?: number
  refundable?: boolean | number
  isPartialRefund?: boolean | number
  expireAllowRefund?: number
}

export interface CouponDeduction {
  id?: string
  subjectName?: string
  actualDiscountAmount?: number
}

/** What the order keeps of its ticket. */
export interface ScenicOrderAttribute {
  periodStartTime?: string
  periodEndTime?: string
  /** An `AppointType`. */
  useTimeType?: number
  enterWay?: string
  /** 0: the tickets have named visitors. */
  visitorRequiredFlag?: number
  costDescription?: string
  enableCoupon?: number
  /** A `PackageCouponType`. */
  couponType?: number
  redeemGoodsUrl?: string
  marketingActivityId?: string
  /** A `MarketingActivityType`. */
  marketingActivityProductType?: number
  productCoverUrl?: string
}

/** One ticket of an order. */
export interface ScenicOrderItem {
  orderItemId: string
  /** An `OrderStatus`. */
  status?: number
  orderStatusName?: string
  name?: string
  /** A `CertificateType`. */
  cardType?: number
  cardNo?: string
  seatName?: string
  hasSpecialDocumentInfo?: boolean | number
  paidPrice?: number
}

export interface ScenicTicketCode {
  /** An address, a bare Base64 picture, or for combined tickets a JSON text of groups. */
  code?: string
  assistCode?: string
  assistWriteOffCode?: string
  name?: string
  cardNo?: string
  cardType?: number
  orderItemId?: string
}
