import { digest } from '@/core/utils/digest'

/** Nothing, the empty text and the text "undefined" are not signed; 0 and false are. */
const isSigned = (value: unknown) => value !== undefined && value !== null && value !== '' && value !== 'undefined'

/** The text that the service signs again: keys in text order with their values, nothing between them. */
export function signedText(data: unknown): string {
  if (typeof data !== 'object' || data === null) return ''
  // Sorted into a record, array indexes come first in numeric order, as the services expect.
  const sorted = Object.fromEntries(
    Object.entries(data).sort(([a], [b]) => (a < b ? -1 : a > b ? 1 : 0)),
  )
  return Object.entries(sorted)
    .filter(([, value]) => isSigned(value))
    .map(([key, value]) => key + String(value))
    .join('')
}

export const signParams = (data: unknown): Promise<string> => digest(signedText(data))
