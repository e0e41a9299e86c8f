/*
 * Sorts the user's coupons into three tabs and translates between the paging of the shared tabs
 * and that of the coupon service.
 */
import { dataOrReject } from '@/core/apis/answers'
import { queryUserCouponPage, type CouponRecord } from '@/core/apis/coupons'
import { CouponSortType, CouponUseStatus } from '@/core/enums/coupon'
import { useCountedTabs } from './use-counted-tabs'

const { unused, used, expired, lapse } = CouponUseStatus
/**
 * The position of an entry is also its tab index, so label and states must stay together when the
 * order changes.
 */
const kinds = [
  { label: '待使用', states: [unused] },
  { label: '已使用', states: [used] },
  { label: '已失效', states: [expired, lapse] },
]

/** The user's coupons for some lines of business, by what has become of them. */
export const useCouponTabs = (...businesses: number[]) =>
  useCountedTabs<CouponRecord>(
    kinds.map(({ label }) => label),
    async (index, { page: pageNum, size: pageSize }) => {
      const query = { pageNum, pageSize, sortType: CouponSortType.new, useStatusList: kinds[index]?.states, businessIdList: businesses.map(String) }
      // Without a total the count becomes 0 here, rather than staying as it was.
      const answer = dataOrReject(await queryUserCouponPage(query))
      return { records: answer?.recordList, total: answer?.totalCount ?? 0, hasNextPage: Boolean(answer?.hasNextPage) }
    },
  )
