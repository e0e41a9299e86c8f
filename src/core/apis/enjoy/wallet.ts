/*
 * Loads one page of a user's wallet and joins its rows with coupon settings and discount
 * activities. The page comes first, because both further queries are built from the ids of its
 * scenic rows. Those two run side by side, and each falls back to an empty list when it fails, so
 * only a failure of the page itself rejects. Ids may be numbers or text and are therefore compared
 * as strings.
 */
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { DiscountActivityStatus } from '@/core/enums/enjoy'
import { readRecord } from '@/core/utils/json'
import { convertField } from '@/core/utils/records'
import { dataOrReject } from '../answers'
import type { CouponPageSetting } from '../pay-success'
import { apiRequest, type CodeEnvelope } from '../request'
import type { Id } from './call'

/** Tickets, visits, shows and films of a user, each as a ticket of paper. */
interface WalletRecord {
  id: string
  orderId?: string
  businessType?: number
  /** An `EnjoyProductType`; of spots "2" has its `scenicId` in `extendInfo`. */
  type?: string
  /** A code of the kind of row. */
  initStatus?: number
  productId?: Id
  /** Of spots: there at all, it is an appointment. */
  isReserve?: unknown
  url?: string
  name?: string
  productName?: string
  num?: number
  visitorCount?: number
  checkinTime?: string
  checkinEndTime?: string
  startTime?: string
  endTime?: string
  playTime?: string
  /** JSON. */
  extendInfo?: string
  orderInfo?: string
}

interface WalletExtension {
  scenicId: Id
  productName4Order: string
  refundNum: number
}

const post = <T>(path: string, data: object) =>
  apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.httpServer + path, method: 'POST', data }).then(dataOrReject)

interface GoodsGroup {
  bizType: number
  goodsIdList: string[]
}

type CouponSetting = CouponPageSetting & { goodsId?: Id }

/**
 * No groups means no request. The answer holds one entry per group of settings, flattened here
 * into a single list to search.
 */
async function queryBizCouponPageSettings(groups: GoodsGroup[]): Promise<CouponSetting[]> {
  if (!groups.length) return []
  const answer = await post<{ configList?: CouponSetting[] }[]>('/ticketEconomy/couponPageSetting/queryBizCouponPageSettingBatch', groups)
  return (answer ?? []).flatMap(({ configList }) => configList ?? [])
}

interface ProductActivity {
  targetId?: Id
  activityLimitVo?: { activityStatus?: number; activityStartTime?: string; activityLink?: string; activityIdentifierUrl?: string }
}

const queryDiscountActivitiesByProducts = async (groups: GoodsGroup[]): Promise<ProductActivity[]> =>
  groups.length ? ((await post<ProductActivity[]>('/activity/discount/queryActivityByProductIds', groups)) ?? []) : []

const withScenicId = '2'
const isScenic = ({ businessType }: WalletRecord) => businessType === BusinessType.Scenic

const extensionOf = ({ extendInfo }: WalletRecord) => readRecord<WalletExtension>(extendInfo)

/** What a setting of coupons belongs to: the spot, else the product. */
const couponKeyOf = (row: WalletRecord) =>
  isScenic(row) && row.type === withScenicId ? String(extensionOf(row).scenicId ?? '') : String(row.productId ?? '')

/** Of several the one that starts first. */
function activityOf({ productId }: WalletRecord, activities: ProductActivity[]) {
  // The sort compares text, so it follows time only while start times share a format that begins
  // with the year. A missing start time counts as empty text and comes first. The result is
  // undefined when no enabled activity with a picture address is left.
  const [first] = activities
    .filter(({ targetId }) => String(targetId) === String(productId))
    .flatMap(({ activityLimitVo }) => activityLimitVo ?? [])
    .filter(({ activityStatus, activityIdentifierUrl }) => activityStatus === DiscountActivityStatus.Enabled && activityIdentifierUrl)
    .sort((a, b) => (a.activityStartTime ?? '').localeCompare(b.activityStartTime ?? ''))
  return first
}

/**
 * Without ids there is no group at all, which lets both queries answer without a request.
 */
const groupOf = (goodsIdList: string[]): GoodsGroup[] => (goodsIdList.length ? [{ bizType: BusinessType.Scenic, goodsIdList }] : [])

/**
 * Derived from the query's result, so a field added to the records there shows up here by itself.
 */
export type EnjoyWalletRow = Awaited<ReturnType<typeof queryEnjoyWalletPage>>['records'][number]

/** A row without its coupons or its banner is still a row. */
export async function queryEnjoyWalletPage({ page, size }: { page: number; size: number }) {
  const answer = await post<{ data?: WalletRecord[]; page?: number; pages?: number; total?: number }>('/ticketOrder/getPage', { page, pageSize: size })
  const { data = [], page: current, pages, total } = answer ?? {}
  // `isScenic` compares strictly with an enum value, so the conversion has to come before the
  // filter and before `couponKeyOf`.
  const rows = data.map((row) => convertField(row, 'businessType', Number))
  const scenicRows = rows.filter((row) => isScenic(row) && row.productId)
  // Each query has its own `catch`; without them one failure would reject `Promise.all` and lose
  // the rows already loaded. Coupons are asked for only for rows of type "2", and empty keys are
  // dropped.
  const [settings, activities] = await Promise.all([
    queryBizCouponPageSettings(groupOf(scenicRows.filter(({ type }) => type === withScenicId).map(couponKeyOf).filter(Boolean))).catch(() => []),
    queryDiscountActivitiesByProducts(groupOf(scenicRows.map(({ productId }) => String(productId)))).catch(() => []),
  ])
  const records = rows.map((row) => {
    const key = couponKeyOf(row)
    // An empty key skips the search, and a row without a setting gets the defaults: no jump and an
    // empty address.
    const { isNeedJump = false, pageUrl = '' } = (key && settings.find(({ goodsId }) => String(goodsId) === key)) || {}
    const { activityLink = '', activityIdentifierUrl = '' } = activityOf(row, activities) ?? {}
    return { ...row, extension: extensionOf(row), isNeedJump, pageUrl, activityLink, activityIdentifierUrl }
  })
  // The requested page stands in when the answer names none. Page 2 of 3 has a next one, page 3 of
  // 3 has not, and a missing `pages` counts as 0 and ends the list.
  return { records, hasNextPage: (current ?? page) < (pages ?? 0), total }
}
