import { showLoading, showToast } from '@/platform/feedback'
import type { TransferPlace } from '@/core/apis/travel/products'
import { getStorage, LocationKey, StorageDomain } from '@/core/storage'
import { locateDevice } from '@/core/utils/location'
import { pickMapLocation } from '@/core/utils/maps'

const stored = (key: string) => getStorage<number>(key, StorageDomain.location)

/** Where the map begins: at the place that the phone knows, or finds; else where it likes. */
async function findStart() {
  const [lat, lon] = [stored(LocationKey.latitude), stored(LocationKey.longitude)]
  if (lat && lon) return { lat, lon }
  const position = await locateDevice()
    .catch(() => undefined)
    .finally(showLoading('定位中'))
  return position && { lat: position.latitude, lon: position.longitude }
}

/** A place on the phone's map; nothing when the user gives up. */
export async function pickTransferPlace(): Promise<TransferPlace | undefined> {
  const location = await findStart()
  try {
    const { name, address, longitude: lng, latitude: lat } = await pickMapLocation({ location })
    return { name: name || address || '地图上的位置', lng, lat }
  } catch (error) {
    if (!String(error).includes('cancel')) showToast({ title: '暂时无法打开地图，请在App内重试', duration: 3000 })
    return undefined
  }
}
