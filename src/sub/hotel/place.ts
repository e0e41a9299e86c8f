import { onHide, onUnload } from '@/platform/pages'
import { province } from '@/core/config/province'
import { getStorage, removeStorage, setStorage, StorageDomain } from '@/core/storage'
import { readRecord } from '@/core/utils/json'

/** A city or county that hotels are looked for in. */
export interface HotelPlace {
  /** As it is shown. */
  city?: string
  regionName?: string
  regionCode?: string
  [field: string]: unknown
}

export const placeName = ({ city, regionName }: HotelPlace) => city || regionName || province.name

/** From a link: a record as JSON text, or the name alone. */
export function readPlace(text = ''): HotelPlace {
  const place = readRecord<HotelPlace>(text)
  return Object.keys(place).length ? place : { city: text }
}

const key = 'hotel-select-location'

/** What was picked on the page above, left for the one below. */
export const leavePickedPlace = (place: HotelPlace) => setStorage(key, JSON.stringify(place), StorageDomain.hotel)

export const forgetPickedPlace = () => removeStorage({ key, domain: StorageDomain.hotel })

/** Asked on each show; what was picked counts until the page is left. */
export function usePickedPlace(): () => HotelPlace | undefined {
  onHide(forgetPickedPlace)
  onUnload(forgetPickedPlace)
  return () => {
    const text = getStorage<string>(key, StorageDomain.hotel)
    return text ? readRecord<HotelPlace>(text) : undefined
  }
}
