import { makeEnum, type EnumValue } from './make-enum'

// Hot-sale packages, suppliers' hotels (TXFC) and those of the PMS vendor have other codes in every
// kind of record: read each field with its own enum.

/** `type` of listing items. */
export const HotelItemType = makeEnum({ HOT: 1, TXFC: 2, PMS_DINGDANLL: 3 })
export type HotelItemType = EnumValue<typeof HotelItemType>

/** `orderType` of orders. */
export const HotelOrderType = makeEnum({ HOT: 1, TXFC: 2, PMS_DINGDANLL: 10 })
export type HotelOrderType = EnumValue<typeof HotelOrderType>

/** `type` of favourites. */
export const HotelFavouriteType = makeEnum({ HOT: 3, TXFC: 1, PMS_HOTEL: 11 })
export type HotelFavouriteType = EnumValue<typeof HotelFavouriteType>

/** `type` or `productType` in listings that mix businesses; packages keep a type of their own. */
export const HotelSource = makeEnum({ hotel: 'hotel', pms: 'pms' })
export type HotelSource = EnumValue<typeof HotelSource>

/** `dataSource` of requests for hotels, rooms and their orders. */
export const HotelDataSource = makeEnum({ TXFC: 4, PMS: 5, KQPTE: 6 })

/** The business of a hotel order as paying, reviews and refunds want it. */
export const HotelPayOrderType = makeEnum({ HOTEL: 1, DINING: 2, SCENIC: 3, HOT: 4, SELECTED: 7, TXFC: 9, PMS_DINGDANLL: 10 })

/** `channel` of a room that the house sells itself: the vendor's system, or the platform's own. */
export const PmsChannel = makeEnum({ DINGDANLL: 1, KQPTE: 2 })

/** `categoryId` of hotel goods where coupons are asked for. */
export const HotelCouponCategory = makeEnum({ hot: '1', txfc: '2', pms: '3' })

/** `sellerType` of a house that sells its rooms itself. */
export const SellerKind = makeEnum({ Homestay: 1, hotel: 2 })

/** `hotelType` of listing items. */
export const HotelKind = makeEnum({ hotel: '1', Homestay: '2' })
export type HotelKind = EnumValue<typeof HotelKind>

/** How the use of a package is booked. */
export const AppointmentMethod = makeEnum({ phone: 1, free: 2, store: 3, online: 4 })
