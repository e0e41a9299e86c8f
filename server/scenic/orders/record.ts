/*
 * Shapes an order for the client: orderRow holds what lists and detail share, and orderDetail adds
 * the tickets, coupons and refund rules. Nothing here changes the order; status, refunds and fees
 * are worked out afresh from its tickets and product each time. The order hub builds its rows from
 * orderRow as well, so renaming a field there reaches further than the scenic lists.
 */
import { CouponSubject } from '../../../src/core/enums/coupon'
import { orderStatusLabels } from '../../../src/core/enums/order-status'
import { RefundFeeAction } from '../../../src/core/enums/scenic-refund'
import { dateTime } from '../../lib/dates'
import { productRecord } from '../product'
import { merchantOf } from '../spots.data'
import { codesOf } from './codes'
import { feeRateOf, refundSummaries } from './refund-rules'
import { statusOf, type State } from './machine'
import { stateOf, type Order } from './store'

/**
 * Serves the order and each single ticket alike. Several states share a status, so pending and
 * payable look the same to the client; a status without a label gets an empty name.
 */
const statusFields = (state: State) => {
  const status = statusOf[state]
  return { status, orderStatusName: orderStatusLabels[status] ?? '' }
}

/** What the lists and the detail of scenic orders have in common. */
export function orderRow(order: Order) {
  const { orderId, product, day, request, total, toPay, placedAt } = order
  const { spot } = product
  // Taken from the product's own record, so that an order shows the same cover and merchant ids as
  // the product page.
  const { coverUrl, subMchId, mchId } = productRecord(product)
  const placed = dateTime(placedAt)
  // The order's status is that of its leading ticket. currentPrice is the whole total before
  // coupons, and paidPrice is what remains to pay after them. A part can be given back only if the
  // product is refundable and there is more than one piece: two pieces allow it, one doesn't.
  return {
    orderId,
    ...statusFields(stateOf(order)),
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
    currentPrice: total,
    paidPrice: toPay,
    useStartTime: day,
    fixedTime: day,
    resourcesSkuId: product.resourcesSkuId,
    ticketPlatform: product.channelType,
    refundable: product.returnSet !== 0,
    isPartialRefund: product.returnSet !== 0 && request.quantity > 1,
    expireAllowRefund: product.expireSetting === 0 ? 1 : 0,
    refundApplyList: refundSummaries(order),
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

export function orderDetail(order: Order) {
  const { product, request, deductions, tickets } = order
  // Read once and used twice below: a rate of 0 is told as no fee, any other as a fee at that
  // rate.
  const feeRate = feeRateOf(order)
  // Gives the amount really taken off this order for each coupon, as kept with the order.
  const deducted = deductions.map(({ coupon, amount }) => ({
    id: coupon.id,
    subjectId: coupon.activity.subjectId,
    subjectName: coupon.activity.subjectName,
    actualDiscountAmount: amount,
  }))
  // One test, used plainly and negated, parts the coupons, so each lands in exactly one of the two
  // lists.
  const isOfPlatform = ({ subjectId }: { subjectId: string }) => subjectId === CouponSubject.platform
  // The row comes first and the detail adds to it. Each ticket carries its own status, which can
  // differ from the order's: with one of three being refunded, the order may still be to be
  // checked. A ticket without a visitor shows an empty name and card number, and card type 1.
  return {
    ...orderRow(order),
    scenicTelphone: merchantOf(product.spot).phones,
    saleUnitPrice: product.currentPrice,
    platformOrderCouponDetailList: deducted.filter(isOfPlatform),
    subjectOrderCouponDetailList: deducted.filter((one) => !isOfPlatform(one)),
    orderItemList: tickets.map(({ orderItemId, state, visitor, paidPrice }) => ({
      orderItemId,
      ...statusFields(state),
      name: visitor?.name ?? '',
      cardType: Number(visitor?.cardType ?? 1),
      cardNo: visitor?.cardId ?? '',
      hasSpecialDocumentInfo: Boolean(product.specialDocumentFlag),
      paidPrice,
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
