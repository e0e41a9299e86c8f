/*
 * Asks the activity discount service which travellers have a right to an activity, and which goods
 * that right covers. Both queries go through `call`, which adds the page size and rejects when the
 * service refuses; each then reshapes the page it got. The traveller query sets the user's own
 * entry apart, the goods query unpacks fields that arrive as JSON text.
 */
import { apiPrefixes } from '@/core/config'
import type { ActivityBuyStatus, ActivityPermissionStatus } from '@/core/enums/activity-benefits'
import { BusinessType } from '@/core/enums/business-type'
import { readRecord } from '@/core/utils/json'
import { dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** What an activity saves named travellers, and on what. */
export interface ContactPermissionEntry {
  contactId: string
  userName?: string
  /** The user's own entry. */
  userSelf?: boolean
  /** Missing where the traveller has no right to the activity. */
  userPermission?: {
    activityId: string
    permissionId: string
    permissionStatus: ActivityPermissionStatus
    /** Fen saved so far. */
    discountAmount?: number
    startTime?: string
    endTime?: string
  }
}

/** Money is fen. */
export interface BenefitProduct {
  id: string
  name: string
  imageUrl?: string
  price: number
  buyStatus?: ActivityBuyStatus
  mchId?: string
  originalCost?: number
}

export interface BenefitGroup {
  groupId: string
  groupName: string
  productList: BenefitProduct[]
}

const pageSize = 5

/**
 * The query is spread after `pageSize`, so a query with a size of its own would override the 5.
 */
const call = async <T>(path: string, query: object): Promise<T> =>
  dataOrReject(
    await apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/activity/discount/${path}`, data: { pageSize, ...query } }),
  )

export async function queryContactPermissionList(query: { activityId: string; pageNo: number; userName: string }) {
  const page = await call<{ list?: ContactPermissionEntry[]; total?: number; hasNextPage?: boolean }>('queryContactPermissionList', query)
  // A success can come without data; the defaults then give an empty last page.
  const { list = [], total = 0, hasNextPage = false } = page ?? {}
  const userSelf = list.find((entry) => entry.userSelf)
  // The user's own entry is returned separately and must not count twice: with five entries, one
  // of them the user's, and a total of 12, `list` holds four and `total` becomes 11.
  return {
    userSelf,
    list: list.filter((entry) => entry !== userSelf),
    total: Number(total) - (userSelf ? 1 : 0),
    current: Number(query.pageNo),
    noMore: !hasNextPage,
  }
}

type BenefitGroupRecord = Omit<BenefitGroup, 'productList'> & { productList?: (BenefitProduct & { extInfo?: string })[] }

interface DetailQuery {
  activityId: string
  permissionId: string
  groupName: string
  pageNo: number
}

/** The goods by spot; spots without any are left out. */
export async function queryContactPermissionDetail(query: DetailQuery) {
  const page = await call<{ list?: BenefitGroupRecord[]; current?: number; pages?: number; total?: number }>('queryContactPermissionDetail', {
    businessType: BusinessType.Scenic,
    ...query,
  })
  // A missing `productList` drops the group just as an empty one does. The page's other fields
  // pass through as the service sent them.
  const list = (page?.list ?? [])
    .filter(({ productList }) => productList?.length)
    .map(({ productList = [], ...group }): BenefitGroup => ({ ...group, productList: productList.map(withCost) }))
  return { ...page, list }
}

/**
 * Lifts `mchId` and `originalCost` out of the `extInfo` text and leaves the text itself behind.
 * Both are written after the spread, so they replace fields of the same name on the product, even
 * with undefined where the text lacks them.
 */
function withCost({ extInfo, ...product }: BenefitProduct & { extInfo?: string }): BenefitProduct {
  const { mchId, originalCost } = readRecord<Pick<BenefitProduct, 'mchId' | 'originalCost'>>(extInfo)
  return { ...product, mchId, originalCost }
}
