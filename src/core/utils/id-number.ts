import { CertificateType } from '../enums/person'
import { provinceClock } from './date'

/** Full years, or -1 when the identity number holds no birthday. */
export function ageFromIdNumber(number: string): number {
  const [, year, month, day] = (/^.{6}(\d{4})(\d{2})(\d{2})/.exec(number) ?? []).map(Number)
  const birthday = new Date(year, month - 1, day)
  if (birthday.getMonth() !== month - 1 || birthday.getDate() !== day) return -1
  const today = provinceClock().toDate()
  const isBeforeBirthday = today < new Date(today.getFullYear(), month - 1, day)
  return today.getFullYear() - year - (isBeforeBirthday ? 1 : 0)
}

/** True from 12 years on, and for other documents and identity numbers of the old kind. */
export const isAdultByIdCard = (number = '', cardType?: number | string): boolean =>
  Number(cardType) !== CertificateType.IDCard || number.length === 15 || ageFromIdNumber(number) >= 12
