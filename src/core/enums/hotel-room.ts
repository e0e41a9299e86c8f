import { makeEnum } from './make-enum'
import { byCode } from './tables'

/** Of a supplier's rate plan. */
export const RoomStatus = makeEnum({ unable: 0, hidden: 3 })

/** Of a room or rate plan that the house sells itself. */
export const PmsSellStatus = makeEnum({ soldOut: 0, normal: 1 })

export const AllowCancel = makeEnum({ No: 0, Yes: 1 })

/** After the time until which canceling is free. */
export const AllowCancelAfter = makeEnum({ No: 1, Yes: 2 })

/** What a late cancellation is a share of. */
export const DeductionScope = makeEnum({ AllRoomFee: 1, FirstNightRoomFee: 2 })

/** Whether the house confirms each order itself. */
export const OrderAcceptanceSetting = makeEnum({ Auto: 1, Manual: 2 })

export const breakfastText = byCode({ 0: '无早', 1: '单早', 2: '双早' })
export const breakfastTypeLabels = byCode({ 1: '自助', 2: '中餐', 3: '西餐', 4: '简餐' })
export const extraBedTypeLabels = byCode({ 1: '使用现有床铺', 2: '加床', 3: '加婴儿床' })
