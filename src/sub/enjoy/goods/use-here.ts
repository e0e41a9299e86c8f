import { shallowRef } from 'vue'
import { getCachedLocation } from '@/core/utils/location'

/** Where the user is, or the province's default; nothing until that is known. */
export function useHere() {
  const here = shallowRef<{ latitude: number; longitude: number }>()
  void getCachedLocation().then((position) => (here.value = position))
  return here
}
