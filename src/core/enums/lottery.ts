import { makeEnum, type EnumValue } from './make-enum'

/** How far a prize is on its way to its winner. */
export const DrawStatus = makeEnum({ InProgress: 1, Success: 2, Fail: 3 })
export type DrawStatus = EnumValue<typeof DrawStatus>

/** Where prizes come from: coupons of the platform, or goods of the sibling shopping site. */
export const PrizeChannel = makeEnum({ MarketingCenter: '1', Bazmoqu: '2' })
export type PrizeChannel = EnumValue<typeof PrizeChannel>

/** `ext` of a scanned address: what the code is for. */
export const QrCodeActivity = makeEnum({ DrawEvent: '1945301501094653995' })
export type QrCodeActivity = EnumValue<typeof QrCodeActivity>
