import { hasLocationPermission } from '@/core/utils/location'

let wasAsked = false

/** Whether a page may look for the phone unasked: who has refused is left alone until he asks himself. */
export function mayLocatePhone(): boolean {
  const may = !wasAsked || hasLocationPermission()
  wasAsked = true
  return may
}
