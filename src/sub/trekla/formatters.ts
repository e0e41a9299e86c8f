import type { ClockPoint } from '@/core/apis/trekla/activities'

/** How times, numbers and places read on the hiking pages. */

const twoDigits = (count: number) => String(count).padStart(2, '0')

/** "HH:mm:ss"; hours don't become days. */
export const formatHms = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), Math.floor(seconds % 60)].map(twoDigits).join(':')

/** 1小时30分钟, 2小时; seconds are dropped. */
export function formatDurationHours(value?: number | string, inMinutes = false): string {
  const minutes = Math.floor((Number(value) || 0) / (inMinutes ? 1 : 60))
  const rest = minutes % 60
  return `${Math.floor(minutes / 60)}小时${rest ? `${rest}分钟` : ''}`
}

/** 1,234.5: the fraction stays as it is. */
export function groupThousands(value?: number | string): string {
  const [whole = '', fraction] = String(parseFloat(String(value)) || 0).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return fraction ? `${grouped}.${fraction}` : grouped
}

export function clockPointLabel({ locationName = '', mustClockFlag, rewardPoints }: ClockPoint): string {
  const notes = [mustClockFlag && '必打卡', rewardPoints && `可获${rewardPoints}积分`].filter(Boolean)
  return notes.length ? `${locationName} (${notes.join('，')})` : locationName
}
