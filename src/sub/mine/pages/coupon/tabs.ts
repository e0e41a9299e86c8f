/*
 * Defines the three tabs of the coupon wallet and how each one gets its records. Every tab's `ask`
 * takes the same page request and choice and gives the same kind of answer, so one paged list can
 * serve them all. Each `ask` reads just the field of the choice that concerns it, and a refused
 * answer is passed through `dataOrReject` first.
 */
import { dataOrReject } from '@/core/apis/answers'
import { queryCanReceiveCouponPage, queryUserCouponPage, type CouponRecord } from '@/core/apis/coupons'
import type { PageAnswer, PageRequest } from '@/core/composables/use-paged-list'
import { CouponActivityStatus, CouponSortType, CouponUseStatus } from '@/core/enums/coupon'
import type { Options } from '@/core/enums/tables'

/**
 * These numbers are the positions in `walletTabs`; reordering one means reordering the other.
 */
export const CouponTab = { waitUse: 0, receive: 1, expired: 2 } as const

export interface CouponChoice {
  /** A `CouponSortType` of the user's own coupons. */
  sortType: number
  /** A `CouponActivityStatus` of those to claim. */
  status: number
}

interface WalletTab {
  label: string
  /** What the chips below the tab choose. */
  chips?: { field: keyof CouponChoice; options: Options }
  /**
   * Gets the whole choice, also the field that its own chips don't set.
   */
  ask: (request: PageRequest, choice: CouponChoice) => Promise<PageAnswer<CouponRecord>>
}

/**
 * Fixes the use states first and returns the `ask` for them, so two tabs share one query.
 */
const ownCoupons =
  (...useStatusList: number[]): WalletTab['ask'] =>
  async ({ page, size }, { sortType }) => {
    const answer = dataOrReject(await queryUserCouponPage({ pageNum: page, pageSize: size, sortType, useStatusList }))
    // An answer without data counts as zero records and no further page, which ends the paging.
    return { records: answer?.recordList, total: answer?.totalCount ?? 0, hasNextPage: Boolean(answer?.hasNextPage) }
  }

/** They come all at once. The tab counts those that are still there. */
async function claimable(_: PageRequest, { status }: CouponChoice): Promise<PageAnswer<CouponRecord>> {
  const records = dataOrReject(await queryCanReceiveCouponPage({ status })) ?? []
  // Sold-out campaigns give no total, as opposed to a total of 0. There is no next page because
  // the request's page and size go unused.
  return { records, total: status === CouponActivityStatus.running ? records.length : undefined, hasNextPage: false }
}

const { unused, expired, lapse } = CouponUseStatus

export const walletTabs: readonly WalletTab[] = [
  {
    label: '待使用',
    chips: {
      field: 'sortType',
      options: [
        { value: CouponSortType.new, label: '新领取' },
        { value: CouponSortType.toExpired, label: '快过期' },
        { value: CouponSortType.amount, label: '面额大到小' },
        { value: CouponSortType.discount, label: '折扣大到小' },
      ],
    },
    ask: ownCoupons(unused),
  },
  {
    label: '可领取',
    chips: {
      field: 'status',
      options: [
        { value: CouponActivityStatus.running, label: '进行中' },
        { value: CouponActivityStatus.finish, label: '已抢完' },
      ],
    },
    ask: claimable,
  },
  { label: '已失效', ask: ownCoupons(expired, lapse) },
]

/**
 * Makes a new object at each call, so a caller may change its choice without touching another's.
 */
export const firstChoice = (): CouponChoice => ({ sortType: CouponSortType.new, status: CouponActivityStatus.running })
