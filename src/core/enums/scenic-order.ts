import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** The ticket system that supplies an order (`channelType`, `ticketPlatform`). */
export const TicketPlatform = makeEnum({ gyzh: 23, yd: 31, alt: 33, zzy: 39, zwy: 45, velmk: 53 })
export type TicketPlatform = EnumValue<typeof TicketPlatform>

/** `resourcesSkuId`, which means something together with its `TicketPlatform` only. */
export const TicketResourceSku = makeEnum({ zwyTp: '1', velmkTp: '100' })
export type TicketResourceSku = EnumValue<typeof TicketResourceSku>

/** How the spending money of an order was handed out. */
export const VoucherHandoutStatus = makeEnum({ wait: 0, success: 1, fail: 2 })
export type VoucherHandoutStatus = EnumValue<typeof VoucherHandoutStatus>

/** `flag` of an order that is placed in the background. */
export const AsyncOrderFlag = makeEnum({ success: 1, fail: -1 })
export type AsyncOrderFlag = EnumValue<typeof AsyncOrderFlag>

/** Where the appeal button of a refused order leads. */
export const AppealRedirectType = makeEnum({ appealing: 'APPEALING', appealingList: 'APPEALING_LIST' })
export type AppealRedirectType = EnumValue<typeof AppealRedirectType>

/** What follows once the user has read why an order failed. */
export const NextStepMethod = makeEnum({
  default: 'DEFAULT',
  return: 'RETURN',
  redirect: 'REDIRECT',
  redirect_frontend: 'REDIRECT_FRONTEND',
})
export type NextStepMethod = EnumValue<typeof NextStepMethod>

export const nextStepButtonTexts = byCode({
  [NextStepMethod.return]: '返回',
  [NextStepMethod.redirect]: '去看看',
  [NextStepMethod.redirect_frontend]: '去看看',
})
