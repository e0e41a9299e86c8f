/*
 * Rates a session as free, crowded or full by the share of its places taken, with text, icon and
 * colour for each level.
 */
import type { ReservationSession } from '@/core/apis/ticket/reservations'

export interface LoadLevel {
  text: string
  icon: string
  color: string
}

const levels = {
  full: { text: '爆满', icon: 'status-full', color: '#FF4616' },
  crowded: { text: '拥挤', icon: 'status-crowd', color: '#FF9500' },
  free: { text: '空闲', icon: 'status-free', color: '#22B938' },
}

/** How busy a session will be, if the service tells. */
export function loadLevelOf({ useNum, limitNum }: Pick<ReservationSession, 'useNum' | 'limitNum'>): LoadLevel | undefined {
  // Compared with undefined because zero places taken is a real answer.
  if (useNum === undefined || limitNum === undefined) return undefined
  const share = useNum / limitNum
  if (share > 0.8) return levels.full
  return share < 0.5 ? levels.free : levels.crowded
}
