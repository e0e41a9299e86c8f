import { dataOrReject } from '@/core/apis/answers'
import { queryDestinationScenicInfo, type DestinationScenicRecord } from '@/core/apis/destination'
import { queryReservationDetail } from '@/core/apis/ticket/spots'
import type { DestinationInfo, SpotEntry } from '@/core/service/destination-info'

/** What the platform that has the spot tells of it; nothing where there is none. */
export async function loadSpot({ isOld, scenicId, reservationId }: SpotEntry): Promise<DestinationScenicRecord | undefined> {
  const record = isOld ? await queryDestinationScenicInfo(scenicId) : dataOrReject(await queryReservationDetail(reservationId))
  return record?.scenicId ? record : undefined
}

/** A spot as one that the user visits. */
export function visitOf(spot: DestinationScenicRecord, { isOld }: SpotEntry): DestinationInfo {
  const { scenicId, reservationId, cityCode, areaCode, areaName, latitude, longitude } = spot
  return { isOld, scenicId, reservationId, cityCode, areaCode, areaName, latitude, longitude }
}
