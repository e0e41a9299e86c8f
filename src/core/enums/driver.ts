import { makeEnum, type EnumValue } from './make-enum'

/** By what a taxi drives on: fuel and gas have blue plates, electricity green ones. */
export const DriverCarType = makeEnum({ ue: 1, ge: 2 })
export type DriverCarType = EnumValue<typeof DriverCarType>

export const DriverReviewResult = makeEnum({ bad: 0, medium: 5, good: 10 })
export type DriverReviewResult = EnumValue<typeof DriverReviewResult>

export const DriverQRCodeStatus = makeEnum({ normal: 1, disabled: 2 })
export type DriverQRCodeStatus = EnumValue<typeof DriverQRCodeStatus>
