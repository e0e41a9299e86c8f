import type { VenueSession } from '@/core/apis/enjoy/venues'

const levels = [
  { above: 0.8, text: '爆满', color: '#FF4616' },
  { above: 0.5, text: '拥挤', color: '#FF9500' },
  { above: -Infinity, text: '空闲', color: '#55D091' },
] as const

/** How full a session is: in words, and in five little people of whom some are lit. */
export function sessionLoadOf({ useNum = 0, limitNum = 0 }: Pick<VenueSession, 'useNum' | 'limitNum'>) {
  const share = limitNum > 0 ? useNum / limitNum : 0
  const { text, color } = levels.find(({ above }) => share > above) ?? levels[2]
  return { text, color, lit: Math.max(0, Math.round(share * 5) - 1) }
}
