import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** How far the grant of a benefit is, or of all those of a stub or an activity. */
export const BenefitStatus = makeEnum({ pending: 0, success: 1, fail: 2, loading: 3 })
export type BenefitStatus = EnumValue<typeof BenefitStatus>

export const benefitStatusText = byCode({
  [BenefitStatus.pending]: '发放中',
  [BenefitStatus.success]: '发放成功',
  [BenefitStatus.fail]: '发放失败',
  [BenefitStatus.loading]: '发放中',
})

export const WalletActivityStatus = makeEnum({ InProgress: 2, Aborted: 3, Ended: 4 })
export type WalletActivityStatus = EnumValue<typeof WalletActivityStatus>

/** How a stub came in: as an uploaded picture, or as a purchase that the service found. */
export const TicketSourceChannel = makeEnum({ offline: 1, online: 2 })
export type TicketSourceChannel = EnumValue<typeof TicketSourceChannel>

/** How a granted benefit is used: as its remark says, in a mini-program, at an address. */
export const DiscountJumpType = makeEnum({ NoJump: 0, JumpMin: 1, JumpUrl: 2 })
export type DiscountJumpType = EnumValue<typeof DiscountJumpType>

/** What the benefits of an activity need. */
export const CollectionMethod = makeEnum({ NO_CONDITION: 0, WITH_DRIVING_LICENSE: 1 })
export type CollectionMethod = EnumValue<typeof CollectionMethod>

/** The kinds of stubs, in the order of their tabs. `timeText` names the time of a stub, `name` what it lets in to. */
export const ticketRootTypes = [
  { value: 1, label: '景区门票', timeText: '游玩时间', name: '景区' },
  { value: 2, label: '商业演艺门票', timeText: '观演时间', name: '演艺活动' },
  { value: 3, label: '节庆赛事门票', timeText: '比赛/节庆开始时间', name: '节庆/赛事' },
  { value: 4, label: '车票/机票', timeText: '车次/班次时间', name: '车/机班次' },
  { value: 5, label: '展会门票', timeText: '展会开始时间', name: '展会' },
  { value: 6, label: '纪念票', timeText: '游玩时间', name: '活动' },
  { value: 7, label: '电影票', timeText: '观影时间', name: '电影' },
] as const

export const ticketRootTypeOf = (value?: number | string) => ticketRootTypes.find((type) => type.value === Number(value))
