import { makeEnum, type EnumValue } from './make-enum'
import type { Options } from './tables'

/** `reservationType`: free spots and those to reserve have no price. */
export const ScenicReservationType = makeEnum({ Reserve: 1, Buy: 4, Free: 5 })
export type ScenicReservationType = EnumValue<typeof ScenicReservationType>

/** `scenicLevel` of a spot without a grade. */
export const ScenicLevelCode = makeEnum({ another: '00' })
export type ScenicLevelCode = EnumValue<typeof ScenicLevelCode>

/** `isOld` of a spot: it comes from the former platform. */
export const OldScenicFlag = makeEnum({ yes: '1', no: '0' })
export type OldScenicFlag = EnumValue<typeof OldScenicFlag>

/** Yes and no as numbers; some fields send texts, see `TicketTextFlag`. */
export const TicketFlag = makeEnum({ yes: 1, no: 0 })
export type TicketFlag = EnumValue<typeof TicketFlag>

export const TicketTextFlag = makeEnum({ yes: '1', no: '0' })
export type TicketTextFlag = EnumValue<typeof TicketTextFlag>

/** Single characters of `visitorSettingType` and the id of the default label. */
export const ZeroOneText = makeEnum({ zero: '0', one: '1' })
export type ZeroOneText = EnumValue<typeof ZeroOneText>

/** What an absent value turns into on its way through texts. */
export const NullText = makeEnum({ null: 'null', undefined: 'undefined' })
export type NullText = EnumValue<typeof NullText>

/** What the introduction page introduces. */
export const ScenicIntroType = makeEnum({ scenicIntro: '1', spotIntro: '2', advertise: '3' })
export type ScenicIntroType = EnumValue<typeof ScenicIntroType>

/** Whether a product is booked for a day or for a time slot. */
export const AppointType = makeEnum({ date: 0, timeSession: 1 })
export type AppointType = EnumValue<typeof AppointType>

/** `limitSex` of a product: the numbers of `Gender` the other way round. */
export const TicketGenderLimit = makeEnum({ none: 0, man: 2, woman: 1 })
export type TicketGenderLimit = EnumValue<typeof TicketGenderLimit>

/** `businessTypeId` of a scenic product. */
export const ScenicBusinessTypeId = makeEnum({ ticket: '1', hotSpring: '2', coupon: '3', hotel: '4', entity: '5' })
export type ScenicBusinessTypeId = EnumValue<typeof ScenicBusinessTypeId>

/** Which documents the travellers of a product may have: identity cards alone, or others too. */
export const TouristCategory = makeEnum({ Id: 1, hmtAndOther: 2 })
export type TouristCategory = EnumValue<typeof TouristCategory>

/** `couponType` of a package: coupons come with the order, or once it is used or expired. */
export const PackageCouponType = makeEnum({ kqpte: 1, kqpx: 2 })
export type PackageCouponType = EnumValue<typeof PackageCouponType>

/** The badge of a product that takes part in an activity. */
export const MarketingActivityType = makeEnum({ null: 0, hd: 1, mk: 2 })
export type MarketingActivityType = EnumValue<typeof MarketingActivityType>

/** `showType` of a product list. */
export const ProductShowType = makeEnum({ block: 'block', group: 'group' })
export type ProductShowType = EnumValue<typeof ProductShowType>

/** Which rules a product's popup shows. */
export const TicketRuleKind = makeEnum({ buy: 1, refund: 2 })
export type TicketRuleKind = EnumValue<typeof TicketRuleKind>

/** The buyers that a product is for. */
export const TicketProductType = makeEnum({ normal: 1, staff: 2, staffFamily: 3 })
export type TicketProductType = EnumValue<typeof TicketProductType>

export const CommissionRatioFlag = makeEnum({ open: 1, close: 0 })
export type CommissionRatioFlag = EnumValue<typeof CommissionRatioFlag>

/** `price` with an open commission ratio rules out coupons. */
export const SettlementType = makeEnum({ cut: 1, price: 2 })
export type SettlementType = EnumValue<typeof SettlementType>

/** How a coupon product is bought that only the mini-program can order. */
export const PurchaseChannelMode = makeEnum({ miniProgramAndH: 1, app: 2, another: 3 })
export type PurchaseChannelMode = EnumValue<typeof PurchaseChannelMode>

/** What `purchaseQuantiyAtMost` counts: orders of a user, or pieces of an order. */
export const PurchaseLimitType = makeEnum({ no: 0, user: 1, order: 2 })
export type PurchaseLimitType = EnumValue<typeof PurchaseLimitType>

/** Filters of the comment list. */
export const commentFilterOptions: Options<string> = [
  { value: '1', label: '全部' },
  { value: '2', label: '有图/视频' },
  { value: '3', label: '满意' },
  { value: '4', label: '中差评' },
]
