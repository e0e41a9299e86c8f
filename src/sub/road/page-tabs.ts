/*
 * Builds the tabs of the area's main pages. One icon name gives two pictures, the plain one and
 * that with `-black-selected` added.
 */
import { eventDictionary, setBurialPointData } from '@/core/tracking'
import type { PageTabItem } from '@/components/frames/page-custom-tabs/tabs'
import { routeImage } from './images'

const events = eventDictionary('road')

const tab = (id: string, title: string, icon: string, page: string): PageTabItem => ({
  id,
  title,
  icon: routeImage(icon),
  iconSelected: routeImage(`${icon}-black-selected`),
  url: `/sub/road/pages/${page}/index`,
  // The title is part of the event's key, so a new title needs a matching event.
  record: () => setBurialPointData(events[`点击-tab-${title}`]),
})

/** For `page-custom-tabs` on the main pages of the area. */
export const routePageTabItems: readonly PageTabItem[] = [
  tab('1', '首页', 'tabs-icon-home', 'home'),
  { ...tab('3', '我的订单', 'tabs-icon-order', 'order'), needAuth: true },
]
