import { openPage } from '@/platform/pages'
import { stayText, type Stay } from '../stay/stay'

/** Opens a page about a room for the nights it was looked at. */
export const openStayPage = (page: 'room-type-detail' | 'confirm-an-order-type' | 'confirm-pms-order', stay: Stay, values: object) =>
  openPage(`/sub/hotel/pages/home/${page}/index`, { ...values, date: stayText(stay) })
