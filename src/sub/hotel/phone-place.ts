import { useLocationStore } from '@/core/stores/location'
import { hasLocationPermission, locateDevice, type PositionRecord } from '@/core/utils/location'

let wasAsked = false

/** For pages that look for the phone unasked: a user who has refused is left alone, and sent to no settings, until he asks himself. */
export async function findPhoneUnasked(): Promise<PositionRecord | undefined> {
  if (wasAsked && !hasLocationPermission()) return undefined
  wasAsked = true
  const position = await locateDevice({ offersSettings: false }).catch(() => undefined)
  if (position) void useLocationStore().setLocation(position)
  return position
}
