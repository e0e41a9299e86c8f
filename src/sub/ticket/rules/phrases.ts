import type { PersonSetting } from '@/core/apis/ticket/product-record'
import { TicketGenderLimit } from '@/core/enums/scenic'

/** The text when all of this is set; services write "no limit" as 0 or leave it out. */
export const given = (text: string, ...values: unknown[]): string => (values.every(Boolean) ? text : '')

export const isFilled = (text: string) => text !== ''

/** Whom a ticket is for, when it is for one gender alone. */
export function genderPhrase({ limitSex }: PersonSetting): string {
  if (!Number(limitSex)) return ''
  return Number(limitSex) === TicketGenderLimit.woman ? '仅限女士进行购买' : '仅限男士进行购买'
}

export const areaNames = (areas: PersonSetting['limitAreaCodes'] = []) => areas.map(({ areaName }) => areaName ?? '')

export const ageRanges = ({ limitAgeRanges = [] }: PersonSetting) => limitAgeRanges.map(({ min, max }) => `${min}~${max}岁`).join('、')
