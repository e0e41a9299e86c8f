import { openPage } from '@/platform/pages'
import { listContacts } from '@/core/apis/contacts'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import type { GuestOption } from './guests'

/** Where the people of an order come from, and what is said of them. */
export interface GuestSource<Guest extends GuestOption = GuestOption> {
  load: () => Promise<Guest[]>
  /** Opens the page where somebody new is entered. */
  add: () => unknown
  /** Opens what is known of somebody, where it can be changed. */
  edit?: (id: string) => void
  /** Why somebody can't be booked; what is known of him may have to be put right. */
  obstacleTo?: (guest: Guest) => string | undefined
  /** The people who are chosen at first; without it the first one. */
  wanted?: string[]
  /** Once somebody was found, nobody else can be added. */
  isSingle?: boolean
  popupTitle: string
  addText: string
  tips?: string
  /** What the card of a chosen one shows below the name. */
  shows: { phone?: boolean; idCard?: boolean; document?: boolean }
}

function editTraveller(id?: string) {
  openPage('/sub/mine/pages/common-info/add-guest/index', { id })
}

/** The user's address book. */
export const travellerSource: GuestSource = {
  load: () => listContacts(),
  add: () => editTraveller(),
  edit: editTraveller,
  popupTitle: '选择常用旅客',
  addText: '添加常用旅客',
  shows: { phone: true },
}

/** Companions where nobody needs a ticket. */
export const companionSource: GuestSource = {
  ...travellerSource,
  add: () => (isLoggedIn() ? editTraveller() : goSignIn()),
  popupTitle: '选择常用联系人',
  addText: '添加常用联系人信息',
}
