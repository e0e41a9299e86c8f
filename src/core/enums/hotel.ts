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
