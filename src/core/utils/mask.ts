/** How personal data shows. The masks differ on purpose: each belongs to its own screens. Phone numbers may come as numbers. */

export const maskPhone = (phone: string | number) => `${String(phone).slice(0, 3)}****${String(phone).slice(7)}`

/** Phone numbers on orders: nothing for none, never more than eleven characters. */
export const maskOrderPhone = (phone?: string | number | null) => (phone ? maskPhone(String(phone).slice(0, 11)) : '')

/** All but the last character. */
export const maskName = (name: string) => '*'.repeat(Math.max(0, name.length - 1)) + name.slice(-1)

/** All between the first and the last character. */
export function maskMiddle(text?: string | null): string {
  if (!text || text.length < 3) return text ?? ''
  return `${text[0]}${'*'.repeat(text.length - 2)}${text.slice(-1)}`
}

/** Buyers of tickets: one star, however long the name is. */
export function maskPurchaserName(name?: string | null): string {
  if (!name || name.length < 2) return name ?? ''
  return `${name[0]}*${name.length > 2 ? name.slice(-1) : ''}`
}

export const maskCardNo = maskMiddle

const hidden = '*'.repeat(15)

/** Texts that are no identity number stay as they are. */
export const maskIdCardNumber = (number: string) => (/^.\d+.$/.test(number) ? `${number[0]}${hidden}${number.slice(-1)}` : number)

export const maskDocumentNumber = (number: string) =>
  number.length > 1 ? `${number[0]}${hidden}${number.slice(-1)}` : number

/** The first three and the last characters; a text too short for that shows its ends alone. */
export function maskNumber(number: string | number, shownAtEnd = 4, stars = 8): string {
  const text = String(number)
  return text.length > 3 + shownAtEnd ? `${text.slice(0, 3)}${'*'.repeat(stars)}${text.slice(-shownAtEnd)}` : maskMiddle(text)
}
