import type { EnterpriseRecord } from '@/core/apis/public-services'
import type { Position } from '@/core/stores/location'
import { toGcj02 } from '@/platform/device/gcj02'
import { openLocationOnMap } from '@/core/utils/maps'

/** An enterprise on the map; where its own position isn't known the map opens around the user. */
export function showEnterprise({ latitude, longitude, address }: Partial<EnterpriseRecord>, here?: Position) {
  const around = here && toGcj02(here)
  const [lat, lon] = [latitude || around?.latitude, longitude || around?.longitude]
  if (lat && lon) openLocationOnMap({ location: { lat, lon }, name: address })
}
