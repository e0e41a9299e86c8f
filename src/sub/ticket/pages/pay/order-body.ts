/*
 * Puts together the request that places a ticket order, out of what the user chose, the coupons
 * picked and the settings the page was opened with. It checks nothing itself: a missing session or
 * guest simply becomes an empty field, so `obstacleTo` has to be asked first. Agency and coupon
 * setting are spread in at the end, and leave no keys behind when they don't apply.
 */
import dayjs from 'dayjs'
import type { ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import { NullText, TicketTextFlag } from '@/core/enums/scenic'
import { CertificateType } from '@/core/enums/person'
import { BusinessType } from '@/core/enums/business-type'
import { omitKeys } from '@/core/utils/records'
import type { GuestOption } from '@/components/forms/guests/guests'
import { needsTourists } from '@/components/orders/ticket-orders/visitors'
import type { TicketChoice } from './order-checks'

/** The coupon setting that the product page hands over. */
export interface CouponSettingQuery {
  /**
   * Page queries carry text, so this flag is compared as text and the two numeric settings are
   * converted. The other fields count only when it says yes, and a code that spells out null is
   * sent as a real null.
   */
  isTransferCouponCode?: string
  couponCode?: string
  enableCoupon?: string
  couponType?: string
}

export interface OrderSource {
  choice: TicketChoice
  couponInfos: ScenicPlaceOrderBody['couponInfos']
  query: CouponSettingQuery
  /** The agency that buys. */
  travelAgencyId?: ScenicPlaceOrderBody['travelAgencyId']
  openId?: string
  originChannel: string
}

const couponSetting = ({ isTransferCouponCode, couponCode, enableCoupon, couponType }: CouponSettingQuery) =>
  isTransferCouponCode === TicketTextFlag.yes
    ? {
        couponCode: couponCode === NullText.null ? null : couponCode,
        enableCoupon: Number(enableCoupon),
        couponType: Number(couponType),
      }
    : {}

/** Where he lives is no business of the ticket's; holders of certificates may have no phone. */
const visitorOf = (tourist: GuestOption, { specialDocumentFlag }: TicketChoice['detail']) => ({
  ...omitKeys(tourist, ['address']),
  phone: tourist.phone || undefined,
  ...(specialDocumentFlag && { cardType: String(CertificateType.IDCard) }),
})

/**
 * The zeros are literal parts of the format, so the hour of the given day is dropped.
 */
const midnight = (day: dayjs.Dayjs) => day.format('YYYY-MM-DD 00:00:00')

/**
 * Visitors are listed only if the ticket needs them; tourists left over from an earlier choice are
 * not sent. For a ticket with `specialDocumentFlag`, `visitorOf` sets the card type to the
 * identity card after copying the guest, so it wins over the type he came with.
 */
export function orderBody({ choice, couponInfos, query, travelAgencyId, openId = '', originChannel }: OrderSource): ScenicPlaceOrderBody {
  const { detail, quantity, day, session, reserver, tourists } = choice
  const { id = '', saleMerchantId } = detail
  // The time of use runs from midnight of the visiting day to the next midnight. Adding a day
  // through dayjs carries over the end of a month: a visit on the last day ends at the start of
  // the first.
  return {
    periodId: session?.sessionId ?? '',
    periodStartTime: session?.beginTime ?? '',
    periodEndTime: session?.endTime ?? '',
    purchaserOpenId: openId,
    productId: id,
    saleMerchantId,
    quantity,
    businessTypeId: BusinessType.Scenic,
    purchaserName: reserver?.name,
    purchaserPhone: reserver?.phone,
    purchaserCardNo: reserver?.cardId,
    purchaserIdentifyType: reserver?.cardType,
    payMethod: 1,
    orderPersonList: needsTourists(detail) ? tourists.map((tourist) => visitorOf(tourist, detail)) : [],
    receiptInfo: {},
    useStartTime: midnight(dayjs(day)),
    useEndTime: midnight(dayjs(day).add(1, 'day')),
    originChannel,
    couponInfos,
    ...(travelAgencyId ? { travelAgencyId } : {}),
    ...couponSetting(query),
  }
}
