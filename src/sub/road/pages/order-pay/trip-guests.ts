import { openPage } from '@/platform/pages'
import { travellerSource, type GuestSource } from '@/components/forms/guests/guest-source'
import { getRouteContractUsers } from '@/core/apis/road/orders'
import { CertificateType } from '@/core/enums/person'
import type { TripGuest } from './trip-order'

/** The user's address book as the route service knows it: anybody in it can answer for a trip. */
export const bookerSource: GuestSource<TripGuest> = {
  ...travellerSource,
  load: async () =>
    (await getRouteContractUsers()).map(({ name = '', phone = '', cardId = '', cardType = '', ...user }) => ({
      ...user,
      name,
      phone,
      cardId,
      cardType: String(cardType),
    })),
  add: () => openPage('/sub/mine/pages/common-info/index'),
  popupTitle: '选择常用联系人',
  addText: '添加常用联系人信息',
}

/** Travellers need an identity card, and must have been verified with it. */
export const tripGuestSource: GuestSource<TripGuest> = {
  ...bookerSource,
  obstacleTo({ cardType, isVerify }) {
    if (Number(cardType) !== CertificateType.IDCard) return '没有身份证信息'
    return isVerify ? undefined : '未实名认证'
  },
}
