import type { HotSaleCommodity } from '@/core/apis/hotel/packages'
import { provinceTime } from '@/core/utils/date'

/** How the sale of a package stands, as its page says it. Without a word it is sold day and night. */
export const SaleLabel = {
  withdrawn: '商品已下架',
  soldOut: '已售罄',
  ahead: '离开抢时间',
  over: '已结束',
  running: '抢购中',
  always: '',
} as const
export type SaleLabel = (typeof SaleLabel)[keyof typeof SaleLabel]

export interface SaleState {
  label: SaleLabel
  canBuy: boolean
  /** Seconds to show until the sale opens or ends. */
  left?: number
}

const secondsUntil = (time: string, now: number) => Math.ceil((provinceTime(time) - now) / 1000)

function labelOf(product: HotSaleCommodity, stock: number, now: number): SaleLabel {
  const { status, rushStartTime, rushEndTime } = product
  if (status === 2) return SaleLabel.withdrawn
  if (stock <= 0) return SaleLabel.soldOut
  if (!rushStartTime) return SaleLabel.always
  if (secondsUntil(rushStartTime, now) > 0) return SaleLabel.ahead
  return rushEndTime && secondsUntil(rushEndTime, now) <= 0 ? SaleLabel.over : SaleLabel.running
}

/** `now` is the service's time. It tells whole seconds, of which the last has begun: that one isn't shown. */
export function saleState(product: HotSaleCommodity, stock: number, now: number): SaleState {
  const { rushStartTime, rushEndTime } = product
  const label = labelOf(product, stock, now)
  const canBuy = label === SaleLabel.running || label === SaleLabel.always
  if (!rushStartTime || !rushEndTime || label === SaleLabel.withdrawn) return { label, canBuy }
  const next = [rushStartTime, rushEndTime].map((time) => secondsUntil(time, now)).find((seconds) => seconds > 0)
  return { label, canBuy, left: next && Math.max(1, next - 1) }
}
