import { defineStore } from 'pinia'
import { queryEnjoyInventory, queryEnjoyProductDetail, type EnjoyInventory, type EnjoyProduct } from '@/core/apis/enjoy/activities'
import type { Id } from '@/core/apis/enjoy/call'
import { DeletedFlag, EnjoyInventoryType, GoodsStatus } from '@/core/enums/enjoy'
import { getStorage, setStorage, StorageKey } from '@/core/storage'
import { randomHexId } from '@/core/utils/ids'
import { dayText, rangeText } from '../goods/texts'
import { visitorsOf } from './visitors'

/** A random id for the visitor who looks at goods, until the session ends. */
function touristId(): string {
  const known = getStorage<string>(StorageKey.touristId)
  if (known) return known
  const id = randomHexId()
  setStorage(StorageKey.touristId, id)
  return id
}

/** Goods that are gone for good, and those that nobody can buy just now. */
export function saleOf({ status, deleted }: Pick<EnjoyProduct, 'status' | 'deleted'>, { type, msg }: EnjoyInventory) {
  const isGone = type === EnjoyInventoryType.Withdrawn || status === GoodsStatus.Disabled || deleted === DeletedFlag.Deleted
  return { __isWithdrawn: isGone, __disabled: isGone || type !== EnjoyInventoryType.OnSale, __submitText: msg }
}

export type ActivityDetail = Awaited<ReturnType<typeof loadActivityDetail>>

/** A show with all that its pages tell. */
export async function loadActivityDetail({ id, mchId }: { id: Id; mchId?: Id }) {
  const [product, inventory, visitors] = await Promise.all([
    queryEnjoyProductDetail({ id, mchId, touristId: touristId() }),
    queryEnjoyInventory(id),
    visitorsOf(id, { productId: id }),
  ])
  const { areaName = '', areaAddress = '', longitude, latitude, provinceCode, cityCode, areaCode, ...fields } = product
  const { showStartTime: start, showEndTime: end } = fields
  const mobile = fields.tbShop?.serviceMobile
  return {
    ...fields,
    ...visitors,
    ...saleOf(fields, inventory),
    __name: fields.name,
    __tags: (fields.labels ?? []).flatMap(({ name }) => name ?? []),
    __time: start && end ? rangeText(dayText(start), dayText(end), ' ~ ') : '',
    __desc: fields.picturePlainTextInfo?.trim() ?? '',
    __videos: fields.wonderfulVideoUrl ?? [],
    __scenic: {
      name: areaName.split('/')[0],
      address: areaAddress,
      longitude,
      latitude,
      provinceCode,
      cityCode,
      areaCode,
      phones: mobile ? [mobile] : [],
    },
  }
}

/** The show whose page is open, for the page that orders it. */
export const useEnjoyActivityStore = defineStore('enjoy-activity-store', {
  state: (): { detail?: ActivityDetail } => ({ detail: undefined }),
})
