/** Services write an id as text here and as a number there; addresses know only text. */
export const isSameId = (one?: string | number, other?: string | number): boolean => one !== undefined && String(one) === String(other)

/** A visitor id in the form that the services expect: 32 hex digits, some of them fixed or repeated. */
export function randomHexId(): string {
  const digits = Array.from(crypto.getRandomValues(new Uint8Array(32)), (byte) => byte & 15)
  digits[14] = 4
  digits[19] |= 8
  digits[8] = digits[13] = digits[18] = digits[23]
  return digits.map((digit) => digit.toString(16)).join('')
}
