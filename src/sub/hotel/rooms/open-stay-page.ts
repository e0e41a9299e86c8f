import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'
import { stayText, type Stay } from '../stay/stay'

/** Opens a page about a room for the nights it was looked at. */
export const openStayPage = (page: 'room-type-detail' | 'confirm-an-order-type' | 'confirm-pms-order', stay: Stay, values: object) =>
  quietly(navigateTo(pageUrl(`${subPackagePaths.hotel}/home/${page}/index`, { ...values, date: stayText(stay) })))
