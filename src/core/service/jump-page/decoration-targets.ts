import { openPage, type PageAddress } from '@/platform/pages'
import { getOpenAuthTicket } from '@/core/apis/account-settings'
import { isKnownSite } from '@/core/config/known-sites'
import { RenovationPageType } from '@/core/enums/decoration'
import { HotelSource } from '@/core/enums/hotel'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import * as pages from '@/core/service/links/app-pages'
import { readRecord } from '@/core/utils/json'
import { mergeUrlParams } from '@/core/utils/url'
import { navigateToUrl } from './app'
import type { Id, ProductItem } from './detail-pages'
import { jumpToModule } from './modules'
import { beginTap } from './follow-tap'
import { jumpToProductDetail } from './products'

/** The jump record that operators give every item of a decorated page. */
export interface DecorationJumpData {
  jumpType?: string
  /** What the jump needs; its form depends on the type. */
  jumpContent?: unknown
  /** The target is for signed-in users. */
  isLogin?: boolean | number
  /** The goods list behind a tab or a grid cell. */
  decorationId?: Id
  tabId?: Id
}

/** Sends a guest to sign in; the tap is then over. */
function mustSignIn({ isLogin }: DecorationJumpData): boolean {
  if (!isLogin || isLoggedIn()) return false
  goSignIn()
  return true
}

/** Of several lines of business the last one counts. */
export async function jumpToMiniProgramModule(content: Id | Id[], jump: DecorationJumpData = {}): Promise<void> {
  if (mustSignIn(jump)) return
  const businessType = Array.isArray(content) ? content[content.length - 1] : content
  if (businessType !== undefined) await jumpToModule(businessType)
}

export interface DecorationGoods extends ProductItem {
  bizType?: Id
  businessType?: Id
  linkBusinessLine?: Id
  /** More fields, as a record or as JSON text. */
  extInfo?: unknown
  extInfoMap?: unknown
}

export async function jumpToGoods(goods: DecorationGoods): Promise<void> {
  const more = goods.extInfo ? readRecord<DecorationGoods>(goods.extInfoMap || goods.extInfo) : {}
  const item = { ...goods, ...more }
  const source = String(item.type ?? '')
  const id = (source === HotelSource.hotel ? item.storeId : goods.skuId) || goods.spuId || goods.id
  const businessType = item.linkBusinessLine || item.bizType || item.businessType
  if (id && businessType) await jumpToProductDetail(id, businessType, source, item)
}

export const jumpToArticle = (id: Id) => openPage('/sub/mine/pages/article/index', { id })

const specialPages: Readonly<Record<number, ((query: { id?: Id }) => PageAddress) | undefined>> = {
  [RenovationPageType.Food]: pages.foodSpecialPageUrl,
  [RenovationPageType.Hotel]: pages.hotelSpecialPageUrl,
  [RenovationPageType.Route]: pages.routeSpecialPageUrl,
  [RenovationPageType.Enjoy]: pages.enjoySpecialPageUrl,
  [RenovationPageType.Trekla]: pages.treklaSpecialPageUrl,
}

export interface SpecialPage {
  id?: Id
  pageType?: Id
  renovationType?: Id
}

/** Each module shows its decorated pages in a frame of its own. */
export function jumpToSpecialPage({ id, pageType, renovationType }: SpecialPage): void {
  const urlOf = specialPages[Number(pageType || renovationType)] ?? pages.specialPageUrl
  openPage(urlOf({ id }))
}

/** A page or a site; our partners' sites learn who a signed-in user is. */
export async function jumpToLink(url: string, jump: DecorationJumpData = {}): Promise<void> {
  if (mustSignIn(jump)) return
  const isAwaited = beginTap()
  const needsTicket = jump.isLogin && isKnownSite(url)
  const ticket = needsTicket ? await getOpenAuthTicket().catch(() => undefined) : undefined
  if (isAwaited()) navigateToUrl(ticket ? mergeUrlParams(url, { ticket }) : url)
}

export const jumpToGoodsList = ({ decorationId, tabId }: DecorationJumpData) =>
  openPage('/sub/hotel/pages/jump-page/goods-list/index', { decorationId, tabId })

/** The routes on sale: all, or those of a name or a category. */
export const jumpToRouteList = (query?: { name?: string; categoryId?: Id }) =>
  openPage('/sub/road/pages/product-list/index', query)
