import { showLoading } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { ResponseCode } from '@/core/enums/response-code'
import type { BenefitStatus } from '@/core/enums/ticket-wallet'
import { showServerMessage } from '@/core/service/server-message'
import { dataOr, dataOrNone, dataOrReject, isSuccess, ownList, ServerError, type Answer, type PagedRecords } from './answers'
import { deviceHeaders } from './device-headers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'
import { sendFile, type MediaUpload } from './uploads'

/** The ticket-wallet service: stubs of tickets, and the benefits of activities that they unlock. */
const call = <T>(path: string, data?: object, options: Omit<ApiRequest, 'url' | 'data'> = {}): Promise<Answer<T>> =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.ticketWalletServer}/ticket/${path}`, data, ...options })
const post = <T>(path: string, data: object, options: Omit<ApiRequest, 'url' | 'data'> = {}) =>
  call<T>(path, data, { method: 'POST', ...options })

const behind = <T>(title: string, request: Promise<T>, mask = true): Promise<T> => request.finally(showLoading(title, mask))

/** How many benefits of a stub or an activity were granted, weren't, and are under way. */
export interface RightsCounts {
  issuedRightsCount?: number
  failedRightsCount?: number
  pendingRightsCount?: number
}

/** What says when a ticket was good. */
export interface StubTimes {
  /** A value of `ticketRootTypes`. */
  ticketRootType?: number
  /** 1: the time is that of the check. */
  exchangeTimeRule?: number
  orderCheckTime?: string
  orderTripStartTime?: string
  orderTripEndTime?: string
}

export interface StubActivityRecord extends RightsCounts {
  activityId: string
  activityName?: string
  /** A `WalletActivityStatus`. */
  activityStatus?: number
  activityStartTime?: string
  activityEndTime?: string
}

/** A stub in the user's wallet; its order number is its key. */
export interface TicketStubRecord extends RightsCounts, StubTimes {
  orderNumber: string
  /** Its category. */
  ticketRootId: string
  ticketRootName?: string
  ticketProductName?: string
  ticketImageUrl?: string
  purchaserName?: string
  purchaserIdCard?: string
  purchaseChannelName?: string
  /** A `TicketSourceChannel`, also as text. */
  sourceChannel?: number | string
  /** In the detail. */
  activities?: StubActivityRecord[]
}

interface PageQuery {
  pageNo: number
  pageSize: number
}

export const listMyTickets = (page: PageQuery): Promise<PagedRecords<TicketStubRecord>> =>
  call<{ list?: TicketStubRecord[]; total?: number }>('roots/my', page).then(ownList)

interface StubKey {
  orderNumber: string
  ticketRootId: string
}

/** The stub with the activities that it was exchanged for. */
export const queryParticipatedActivities = (stub: StubKey, toast = true) =>
  post<TicketStubRecord>('roots/participated-activities', stub, { toast }).then(dataOrReject)

export interface PlatformBenefit {
  /** The grant. */
  id?: string
  benefitName?: string
  /** What users get who don't meet the condition, and whether this one does; without a word he does. */
  dissatisfyBenefitName?: string
  satisfyFlag?: boolean
  benefitStatus?: BenefitStatus
  failureReason?: string
  /** A `DiscountJumpType`. */
  useDiscountType?: number
  useDiscountUrl?: string
  appletAccountId?: string
  remark?: string
}

export interface DiscountPlatformEntry {
  logoUrl?: string
  discountPlatformName?: string
  detailInfos?: PlatformBenefit[]
}

export interface WalletActivityDetail {
  name?: string
  /** A `WalletActivityStatus`. */
  activityStatus?: number
  activityStartTime?: string
  activityEndTime?: string
  /** HTML. */
  description?: string
  activityDiscountDetails?: DiscountPlatformEntry[]
  /** A page of the app or a site. */
  merchantDisplayUrl?: string
}

export const queryWalletActivityDetail = (activity: StubKey & { activityId: string }) =>
  post<WalletActivityDetail>('roots/activity-detail', activity).then(dataOrReject)

/** Asks again for a benefit that wasn't granted. Answers why where the activity is no longer valid; tells any other refusal. */
export async function grantBenefits(id = ''): Promise<{ result: boolean; msg?: string }> {
  const answer = await post('roots/grant-benefits', { id }, { toast: false })
  if (answer.code === ResponseCode.activityInvalid) return { result: false, msg: answer.msg }
  if (!isSuccess(answer)) showServerMessage(answer.msg)
  dataOrReject(answer)
  return { result: true }
}

/** A kind of stub that can be exchanged now. */
export interface TicketCategoryRecord {
  id: string
  name?: string
  /** A value of `ticketRootTypes`. */
  type?: number
  typeName?: string
  imageUrl?: string
  /** Activities that it can be exchanged for. */
  activityNum?: number
  /** `TicketSourceChannel` values, such as "1,2". */
  channel?: string
  /** An example picture and a hint for users who photograph their stubs. */
  offlineUploadExample?: string
  offlineUploadPrompt?: string
}

export const queryTicketCategories = (query: PageQuery & { type?: number; name?: string }): Promise<PagedRecords<TicketCategoryRecord>> =>
  call<{ list?: TicketCategoryRecord[]; total?: number }>('roots/categories', query, { loading: query.pageNo <= 1 }).then(ownList)

/** Of a printed or shared code; nothing when there is none. Rejects when the service can't say. */
export const queryTicketCategory = (id: string) =>
  call<TicketCategoryRecord>(`roots/category/${encodeURIComponent(id)}`, undefined, { toast: false }).then(dataOrNone)

/** Where the service looks for purchases by itself. */
export interface PurchaseChannelConfig {
  purchaseChannelName?: string
}

export const queryTicketPurchaseChannelConfig = (ticketId: string) =>
  call<PurchaseChannelConfig>('roots/queryTicketPurchaseChannelConfig', { ticketId }).then(dataOr<PurchaseChannelConfig>({}))

export interface ExchangeQuery {
  /** The category. */
  ticketRootId: string
  /** After an upload. */
  channel?: number
  ticketTemplateId?: string
  /** An order that was just paid. */
  orderId?: string
}

export interface ExchangeActivity {
  id: string
  activityName?: string
  activityStartTime?: string
  activityEndTime?: string
  /** The second of two names is what is granted without a driving licence. */
  benefits?: { benefitName?: string; dissatisfyBenefitId?: string; dissatisfyBenefitName?: string }[]
  /** A page of the app or a site that tells more. */
  decorationPageUrl?: string
  /** Why it can't be exchanged. */
  errorMsg?: string
}

export interface ExchangeTicket extends StubTimes {
  orderNumber: string
  ticketRootName?: string
  ticketProductName?: string
  purchaseChannelName?: string
  purchaserName?: string
  purchaserIdCardNumber?: string
  exchangeableActivities?: ExchangeActivity[]
  nonExchangeableActivities?: ExchangeActivity[]
}

/** An order that was found and doesn't fit the rules. */
export interface InvalidOrder {
  orderNumber: string
  productName?: string
  invalidMsg?: string
}

export interface ExchangeListResult {
  /** False: there is nothing to exchange. */
  exchangeFlag?: boolean
  exchangeRule?: PurchaseChannelConfig
  invalidOrderDataList?: InvalidOrder[]
  /** Goes back with the exchange. */
  sessionId?: string
  /** By `CollectionMethod`. */
  collectionMethodTypeActivityList?: Partial<Record<number, ExchangeActivity[]>>
  exchanges?: ExchangeTicket[]
}

/** The user's stubs of a category, and what each can be exchanged for. */
export const queryExchangeList = (query: ExchangeQuery) =>
  behind('票根查询中，请稍等', post<ExchangeListResult>('roots/exchange-list', query, { toast: false })).then(dataOrReject)

export interface ExchangeSubmitBody {
  ticketRootList: { orderNumber: string; activityIds: string[] }[]
  sessionId: string
}

/** Answers the stubs with the activities that failed. */
export const exchangeBenefit = (body: ExchangeSubmitBody) =>
  behind('兑换中...', post<ExchangeTicket[]>('roots/exchange-benefit', body), false)
    .then(dataOrReject)
    .then((tickets) => tickets ?? [])

/** What a photographed ticket looks like. */
export interface TicketTemplate {
  id: string
  templateName?: string
  purchaseChannel?: string
}

export const listTicketTemplates = (ticketId: string) =>
  call<TicketTemplate[]>('offline/listTicketTemplateByTicketId', { ticketId })
    .then(dataOrReject)
    .then((templates) => templates ?? [])

/** Pictures that the user may still send in today. */
export const queryOfflineUploadTimes = () => call<number>('offline/queryOfflineUploadTimes').then(dataOrReject)

export interface OfflineTicketSaveBody {
  ticketImageUrl: string
  ticketTemplateId: string
  /** The category. */
  ticketId: string
  purchaseChannel: string
}

const reviewing = '自动审核中，请稍后~'

/** Rejects with the reviewer's reason, which the page shows. */
export const saveOfflineTicketV2 = (ticket: OfflineTicketSaveBody) =>
  behind(reviewing, post('offline/save/v2', ticket, { toast: false })).then(dataOrReject)

/** Whether the user has sent in a stub already. */
export const hasOfflineTickets = () =>
  call<unknown[]>('offline/list')
    .then(dataOrReject)
    .then((tickets) => Boolean(tickets?.length))

export const saveOfflineTicket = (ticketImageUrl: string) =>
  behind(reviewing, post('offline/save', { ticketImageUrl }, { toast: false })).then(dataOrReject)

/** A picture that the review refuses may have an address all the same. */
export const uploadTicketImage: MediaUpload = async (file, transfer) => {
  const fields = { fileType: 'img', uploadType: 'offline_ticket_stub' }
  const address = `${apiPrefixes.ticketWalletServer}/file/upload`
  const answer: Answer<string> = await sendFile(address, file, { fields, headers: deviceHeaders(), toast: false, ...transfer })
  if (isSuccess(answer) && answer.data) return { url: answer.data }
  const isIndecent = answer.code === ResponseCode.contentreviewFailed
  throw new ServerError(isIndecent ? '您上传的图片涉及敏感信息，上传失败！' : answer.msg || '上传失败', answer.code)
}
