import { pageUrl } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { ImageProcessMode } from '@/core/enums/media'
import { readRecord } from '@/core/utils/json'
import { isHttpUrl, plainAddress, trimTrailingSlash } from '@/core/utils/url'

/** What a site says about its page for a share; `shareUrl` is a path of the site. */
export interface ShareParams {
  title?: string
  shareUrl?: string
  imageUrl?: string
  businessType?: number | string
}

export type SiteRequest =
  | { type: 'pay'; url: string; orderId?: string }
  /** A page of the app, such as the form for seats that were picked there. */
  | { type: 'navigateTo'; url: string }
  | { type: 'share' }
  | { type: 'shareParam'; share: ShareParams }

interface Posted extends ShareParams {
  type?: string
  params?: { url?: unknown; orderId?: unknown; data?: unknown }
}

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined)

/** Reads what a site posted: one message, or all of its messages so far, of which the last counts. */
export function readSiteRequest(posted: unknown): SiteRequest | undefined {
  const message = readRecord<Posted>(Array.isArray(posted) ? posted[posted.length - 1] : posted)
  const params = readRecord<NonNullable<Posted['params']>>(message.params)
  switch (message.type) {
    case 'pay':
      return { type: 'pay', url: plainAddress(textOf(params.url) ?? ''), orderId: textOf(params.orderId) }
    case 'navigateTo':
      return { type: 'navigateTo', url: textOf(params.url) ?? '' }
    case 'share':
      return { type: 'share' }
    case 'shareParam':
    case undefined:
      return readShare(readRecord<ShareParams>(params.data ?? message))
  }
  return undefined
}

/** Sites and their tools post other things as well. */
function readShare(record: ShareParams): SiteRequest | undefined {
  const [title, shareUrl, imageUrl] = [record.title, record.shareUrl, record.imageUrl].map(textOf)
  if (!title && !shareUrl) return undefined
  return { type: 'shareParam', share: normaliseShareParams({ title, shareUrl, imageUrl, businessType: record.businessType }) }
}

const shareImageSuffix = `${ImageProcessMode.m_fill},h_400,w_500`

/** Whole addresses in place of a site's own paths; `shareUrl` becomes a page of the app. */
export function normaliseShareParams({ title, shareUrl = '', imageUrl, businessType }: ShareParams): ShareParams {
  const page = (url: string) => pageUrl('/pages/web-view/index', { url, title })
  switch (Number(businessType)) {
    case BusinessType.Foods: {
      const picture = imageUrl && isHttpUrl(imageUrl) ? imageUrl : apiPrefixes.foodObsUrl + (imageUrl ?? '')
      return { title, shareUrl: page(trimTrailingSlash(apiPrefixes.foodDomain) + shareUrl), imageUrl: picture + shareImageSuffix }
    }
    case BusinessType.Bazmoqu:
      return { title, shareUrl: page(trimTrailingSlash(apiPrefixes.bazmoqu.domain) + shareUrl), imageUrl }
  }
  return { title, shareUrl: page(shareUrl), imageUrl: imageUrl && imageUrl + shareImageSuffix }
}
