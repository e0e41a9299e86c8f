import type { PersonSetting } from '@/core/apis/ticket/product-record'
import { TicketGenderLimit } from '@/core/enums/scenic'
import { phrase } from '@/core/utils/phrase'

/** The text when all of this holds. */
export const given = (text: string, ...conditions: unknown[]): string => (conditions.every(Boolean) ? text : '')

/** A text around numbers that limit something; services write "no limit" as 0 or leave it out. */
export const limit = (parts: TemplateStringsArray, ...numbers: (string | number | undefined)[]): string =>
  given(phrase(parts, ...numbers), ...numbers)

export const isFilled = (text: string) => text !== ''

/** Says so when a ticket is for one gender alone. */
export function genderPhrase({ limitSex }: PersonSetting): string {
  if (!Number(limitSex)) return ''
  return Number(limitSex) === TicketGenderLimit.woman ? '仅限女士进行购买' : '仅限男士进行购买'
}

export const areaNames = (areas: PersonSetting['limitAreaCodes'] = []) => areas.map(({ areaName }) => areaName ?? '')

/** A range may be open above. */
export const ageRanges = ({ limitAgeRanges = [] }: PersonSetting, to = '~', comma = '、') =>
  limitAgeRanges.map(({ min = 0, max }) => (max === undefined ? `${min}岁以上` : `${min}${to}${max}岁`)).join(comma)
