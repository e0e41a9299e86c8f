import { shallowRef } from 'vue'
import { getCachedLocation } from '@/core/utils/location'

/**
 * Where the user is, asked once; without the permission the province's default, and `located` is false.
 * Nothing until that is known.
 */
export function useHere() {
  const here = shallowRef<Awaited<ReturnType<typeof getCachedLocation>>>()
  void getCachedLocation().then((position) => (here.value = position))
  return here
}
