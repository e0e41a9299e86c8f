import { travellerSource, type GuestSource } from '@/components/forms/guests/guest-source'

/** The people who go to a show or a museum: their documents are checked at the door. */
export const attendeeSource: GuestSource = {
  ...travellerSource,
  popupTitle: '选择游客',
  addText: '添加常用联系人信息',
  shows: { phone: true, document: true },
}
