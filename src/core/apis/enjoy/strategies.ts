import { getStorage, LocationKey, StorageDomain } from '@/core/storage'
import { buildObsImageUrl } from '@/core/utils/storage-image'
import { dataOrReject, type Answer, type PagedRecords } from '../answers'
import { send, type Id } from './call'

/** A travel guide or a recommendation beside shows and venues. */
export interface EnjoyStrategy {
  id: Id
  /** A `ContentType`. */
  type?: string
  title?: string
  coverUrl?: string
  headimgurl?: string
  nickname?: string
  /** As it is shown: 368, 1.2万. */
  thumbsUpNumStr?: string
  selfLike?: boolean
  selfCollect?: boolean
}

/** Those of the user's region. */
export async function queryEnjoyStrategies({ page, size }: { page: number; size: number }): Promise<PagedRecords<EnjoyStrategy>> {
  const cityCode = getStorage<string>(LocationKey.regionCode, StorageDomain.location)
  const answer: Answer<EnjoyStrategy[]> & { total?: number } = await send('/smart-travel/es/getStrategy', { page, pageSize: size, cityCode })
  const records = dataOrReject(answer) ?? []
  return {
    records: records.map((item) => ({ ...item, coverUrl: buildObsImageUrl(item.coverUrl ?? '', { w: 320, h: 330 }) })),
    total: answer.total ?? 0,
  }
}
