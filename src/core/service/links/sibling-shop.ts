/*
 * Builds addresses of the sibling shop and the parameters that let a user in. The page functions
 * at the end only wrap a shop address for the web view; `bazmoquSiteUrl` later adds the subsite
 * and, for a signed-in user, a ticket that it requests anew on each call.
 */
import { dataOrNothing } from '@/core/apis/answers'
import { request, type CodeEnvelope } from '@/core/apis/request'
import { apiPrefixes } from '@/core/config'
import { appConstants } from '@/core/config/app-constants'
import { setting } from '@/core/config/settings'
import { BusinessType } from '@/core/enums/business-type'
import { isLoggedIn } from '@/core/service/auth/auth'
import { matchesPrefix, mergeUrlParams } from '@/core/utils/url'
import { businessWebViewUrl } from './web-view'

/** Addresses of the sibling shopping site. */
type Id = string | number

const { domain, subsiteId } = apiPrefixes.bazmoqu

export const queryBazmoquTicket = () =>
  request<CodeEnvelope<{ ticket?: string }>>(`${apiPrefixes.httpServer}/sso/platIndex`, 'GET', {
    appKey: appConstants.bazmoqu.appKey,
    endpoint: appConstants.bazmoqu.endpointCode,
  })
    .then(dataOrNothing)
    .then((data) => data?.ticket)

/** Without a ticket the site opens for a guest. */
export async function bazmoquBaseParams() {
  // A guest causes no request, and a failed one counts as no ticket, so the shop still opens.
  const ticket = isLoggedIn() ? await queryBazmoquTicket().catch(() => undefined) : undefined
  return { subsiteId, ticket: ticket && encodeURIComponent(ticket) }
}

/** An address of the site; its root leads to our part of the shop, with all that the address carried. */
export async function bazmoquSiteUrl(url: string) {
  // Takes the text from the first `?` up to a `#` or the end. The domain with
  // `?location=26.6,106.7` thus becomes `pages/subsite/index?location=26.6,106.7` on that domain,
  // while an address already under `pages/` keeps its page.
  const [query = ''] = /\?[^#]*/.exec(url) ?? []
  return mergeUrlParams(matchesPrefix(url, `${domain}pages/`) ? url : `${domain}pages/subsite/index${query}`, await bazmoquBaseParams())
}

/**
 * No ticket goes in here, so these addresses can be made without waiting.
 */
const shopPage = (path: string, params: Record<string, Id | undefined>) =>
  businessWebViewUrl({ url: mergeUrlParams(domain + path, params), businessLine: BusinessType.Bazmoqu })

export const bazmoquGoodsUrl = (itemId?: Id, skuId?: Id) => shopPage('pages/commodity-detail/index', { itemId, skuId })
export const rafflePrizeUrl = () => bazmoquGoodsUrl(setting('RAFFLE_PRIZE'))
export const bazmoquShopUrl = (shopId?: Id) => shopPage('pages/shop/index', { shopId })
export const bazmoquOrderUrl = (orderId: Id) => shopPage('pages/order/detail/index', { orderId })
export const bazmoquRefundUrl = (refundId: Id) => shopPage('pages/order/refund-detail/index', { refundId })
