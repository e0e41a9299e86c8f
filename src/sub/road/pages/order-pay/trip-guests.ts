import { openPage } from '@/platform/pages'
import { travellerSource, type GuestSource } from '@/components/guests/guest-source'
import { getRouteContractUsers } from '@/core/apis/route/orders'
import type { TripGuest } from './trip-order'

/** The user's address book as the route service knows it: with who is verified. */
export const tripGuestSource: GuestSource<TripGuest> = {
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
