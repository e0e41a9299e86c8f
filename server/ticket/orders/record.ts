/*
 * Builds the records in which scenic orders are shown. orderRow makes the part shared by lists and
 * detail, and orderDetail spreads it and adds the tickets, codes, coupons and refund fee. Both
 * read the order and store nothing, so status and fee rate are worked out afresh on each call.
 * Prices are in fen.
 */
import { CouponSubject } from '../../../src/core/enums/coupon'
import { orderStatusLabels } from '../../../src/core/enums/order-status'
import { RefundFeeAction } from '../../../src/core/enums/scenic-refund'
import { usedCoupons } from '../../coupons/wallet'
import { dateTime } from '../../lib/dates'
import { statusOf } from '../../user-orders/status'
import { productRecord } from '../product'
import { merchantOf } from '../spots.data'
import { codesOf } from './codes'
import { feeRateOf, refundStatus } from './refund-rules'
import type { TicketOrder } from './line'

/**
 * Serves the order and its single tickets alike. A status without a label gets an empty name
 * rather than undefined.
 */
const statusFields = (status: number) => ({ status, orderStatusName: orderStatusLabels[status] ?? '' })

/** What the lists and the detail of scenic orders have in common. */
export function orderRow(order: TicketOrder) {
  // The product is the one stored with the order, so a price raised afterwards does not change the
  // sums below.
  const { orderId, product, day, request, toPay, placedAt } = order
  const { spot } = product
  const { coverUrl, subMchId, mchId } = productRecord(product)
  const placed = dateTime(placedAt)
  // currentPrice is the sum before coupons and paidPrice the sum after them: two tickets at 15000
  // with 2000 off give 30000 and 28000. A partial refund needs a refundable product and more than
  // one piece. Note the turn in expireAllowRefund, which is 1 when expireSetting is 0.
  return {
    orderId,
    ...statusFields(statusOf(order)),
    productId: product.id,
    productName: product.name,
    productType: product.productType,
    belongMerchantId: mchId,
    belongScenicId: spot.scenicId,
    belongScenicName: spot.name,
    belongSubMerchantName: merchantOf(spot).name,
    saleSubMerchantId: subMchId,
    saleSubMerchantName: merchantOf(spot).name,
    createTime: placed,
    orderTime: placed,
    quantity: request.quantity,
    currentPrice: product.currentPrice * request.quantity,
    paidPrice: toPay,
    useStartTime: day,
    fixedTime: day,
    resourcesSkuId: product.resourcesSkuId,
    ticketPlatform: product.channelType,
    refundable: product.returnSet !== 0,
    isPartialRefund: product.returnSet !== 0 && request.quantity > 1,
    expireAllowRefund: product.expireSetting === 0 ? 1 : 0,
    refundApplyList: order.refunds.map((refund) => ({
      refundId: refund.refundId,
      orderItemList: refund.orderItemIds,
      refundApplyTime: dateTime(refund.appliedAt),
      ...refundStatus(refund),
    })),
    orderProductAttribute: {
      periodStartTime: order.session?.beginTime,
      periodEndTime: order.session?.endTime,
      useTimeType: product.appointType,
      enterWay: product.enterWay,
      visitorRequiredFlag: product.visitorRequiredFlag,
      costDescription: product.packageContent,
      enableCoupon: 0,
      marketingActivityId: product.productActivityType ? 'half-price' : '',
      marketingActivityProductType: product.productActivityType,
      productCoverUrl: coverUrl,
    },
  }
}

/**
 * Each ticket gets its own status and its own share of the price. Where no visitor was named, name
 * and card number are empty and the card type is 1.
 */
export function orderDetail(order: TicketOrder) {
  const { product, request, deductions, items } = order
  // The rate as of today, not as of the purchase. Where the fee is neither absent nor unified, a
  // ticket for 11 March costs 50 per cent on 10 March, while one for 12 March still has the
  // uniform rate.
  const feeRate = feeRateOf(order)
  const deducted = usedCoupons(deductions)
  // The same test is used plainly and negated, so each coupon lands in exactly one of the two
  // lists.
  const isOfPlatform = ({ subjectId }: { subjectId: string }) => subjectId === CouponSubject.platform
  return {
    ...orderRow(order),
    scenicTelphone: merchantOf(product.spot).phones,
    saleUnitPrice: product.currentPrice,
    platformOrderCouponDetailList: deducted.filter(isOfPlatform),
    subjectOrderCouponDetailList: deducted.filter((one) => !isOfPlatform(one)),
    orderItemList: items.map(({ visitor, ...item }) => ({
      orderItemId: item.orderItemId,
      ...statusFields(statusOf(order, item)),
      name: visitor?.name ?? '',
      cardType: Number(visitor?.cardType ?? 1),
      cardNo: visitor?.cardId ?? '',
      hasSpecialDocumentInfo: Boolean(product.specialDocumentFlag),
      paidPrice: item.paidPrice,
    })),
    ticketCode: codesOf(order),
    uniformFeeRate: product.uniformFeeRate,
    enableSameDayRules: product.enableSameDayRules,
    refundFeeType: product.refundFeeType,
    refundFeeRuleDTO: { refundFeeAction: feeRate ? RefundFeeAction.yes : RefundFeeAction.noFee, refundFeeRate: feeRate },
    isShowRedeemGood: false,
    purchaserName: request.purchaserName,
    purchaserPhone: request.purchaserPhone,
    voucherScenicFlag: false,
  }
}
