import dayjs from 'dayjs'
import { parsePageUrl } from '@/platform/pages'
import type { MessageRecord } from '@/core/apis/messages'
import { InteractionType } from '@/core/enums/content'
import { followTap } from '@/core/service/jump-page/follow-tap'
import { jumpToOrderDetail, jumpToProductDetail } from '@/core/service/jump-page/products'
import { resolveLegacyPath } from '@/core/service/links/legacy-paths'
import { readRecord } from '@/core/utils/json'

export interface MessageRow {
  itemName: string
  itemValue: string
}

/** A message as it is shown: what its content said stands beside its own fields. */
export interface ShownMessage extends MessageRecord {
  text: string
  rows: MessageRow[]
}

type Content = Omit<MessageRecord, 'content'> & { content: string | MessageRow[] }

export function shownMessage(record: MessageRecord): ShownMessage {
  const { told } = readRecord<{ told: Partial<Content> }>(`{"told":${record.content ?? '""'}}`)
  // A plain text is no record.
  const { content = '', ...more } = typeof told === 'object' ? told : { content: record.content }
  return {
    ...record,
    ...more,
    text: Array.isArray(content) ? '' : String(content),
    rows: Array.isArray(content) ? content : [],
  }
}

export const messageTime = (time?: string) => (time ? dayjs(time).format('YYYY年MM月DD日 HH:mm') : '')

/** Targets are pages of this app, or orders under the paths of the former one. */
export function openMessage({ target = '' }: MessageRecord): Promise<void> {
  const { page, businessType, subBizType } = resolveLegacyPath(target)
  if (page) return followTap(page)
  const { orderId, id, orderNo, appointId } = parsePageUrl(target).query
  return jumpToOrderDetail(orderId || id || orderNo || appointId || '', businessType, subBizType)
}

/** The content that somebody liked, kept or commented on; at its comments where it was about one. */
export function openSubject({ subjectUrl = '', module, ext }: MessageRecord): Promise<void> {
  const { page, businessType } = resolveLegacyPath(subjectUrl)
  if (page) return followTap(page)
  const isAboutComment = module === InteractionType.comment || (module === InteractionType.like && ext === 'comment')
  const moreParameter = isAboutComment ? '&isJumpToComment=true' : ''
  return jumpToProductDetail(parsePageUrl(subjectUrl).query.id ?? '', businessType, '', { moreParameter })
}
