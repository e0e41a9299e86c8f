import type { PointsDetailRecord, PointsInfo } from '@/core/apis/trekla/user'
import { groupThousands } from '../../../formatters'

export const totalPoints = ({ availablePoints = 0, frozenPoints = 0 }: PointsInfo = {}) => availablePoints + frozenPoints

const freezing = 3

/** What came has a plus, what went a minus, and what is only held back neither. */
export function amountOf({ changePoints = '', type, operation }: PointsDetailRecord): string {
  const amount = String(changePoints)
  if (type === freezing) return ` ${groupThousands(amount.replace(/^[+-]/, ''))}`
  const sign = /^[+-]/.test(amount) ? '' : operation === 1 ? '+' : '-'
  return `${sign} ${groupThousands(amount)}`
}
