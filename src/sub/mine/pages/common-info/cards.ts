/*
 * Shapes saved travellers and addresses into cards with an id, a name, an optional tag, an eye
 * icon and labelled lines. Where a line has a `covered` text it travels beside the full `text`, so
 * whoever draws the card holds both forms. Travellers alone can carry a warning.
 */
import { isValidOn } from '@/components/forms/guests/guests'
import type { AddressRecord, TravellerRecord } from '@/core/apis/contacts'
import { certificateTypeLabels, ContactDefaultFlag } from '@/core/enums/person'
import { provinceDay } from '@/core/utils/date'
import { maskDocumentNumber, maskIdCardNumber, maskPhone } from '@/core/utils/mask'
import { isIdentityCard } from './add-guest/guest-rules'

/**
 * A flag that comes as text matches as well; a missing one becomes NaN, which equals nothing.
 */
const isMarked = (flag?: number) => Number(flag) === ContactDefaultFlag.Yes

/**
 * Without a phone both texts are empty and the mask isn't called.
 */
const phoneLine = (phone?: string) => ({ label: '手机号码', text: phone ?? '', covered: phone ? maskPhone(phone) : '' })

/** Identity cards are not asked for their last day. */
const isExpired = (traveller: TravellerRecord) => !isIdentityCard(traveller.cardType) && !isValidOn(traveller, provinceDay())

/** What the list says of a traveller. */
export function travellerCard(traveller: TravellerRecord) {
  const { id, name = '', cardType, cardId = '', phone, defaultSelection } = traveller
  // Must follow the certificate type, as the two masks are separate functions.
  const mask = isIdentityCard(cardType) ? maskIdCardNumber : maskDocumentNumber
  return {
    id,
    name,
    tag: isMarked(defaultSelection) ? '本人' : undefined,
    warning: isExpired(traveller) ? '证件已过期' : undefined,
    eye: 'eye-big',
    lines: [
      { label: '证件类型', text: certificateTypeLabels[cardType] ?? '' },
      { label: '证件号', text: cardId, covered: mask(cardId) },
      phoneLine(phone),
    ],
  }
}

/**
 * The address line has no `covered` text.
 */
export const addressCard = ({ id, name = '', phone, areaName = '', address = '', defaultSelection }: AddressRecord) => ({
  id,
  name,
  tag: isMarked(defaultSelection) ? '默认' : undefined,
  eye: 'eye',
  lines: [phoneLine(phone), { label: '地址', text: `${areaName}${address}` }],
})
