/*
 * Fetches a common config when the product's id becomes known, and hands back a function that
 * resolves to the HTML tips if the product's spot is on the configured list, or to nothing. The
 * request is kept as a promise, so a caller that asks before the answer is in simply waits for it.
 */
import { watch } from 'vue'
import { queryCommonConfig } from '@/core/apis/common-config'
import type { ScenicProductDetail } from '@/core/apis/ticket/products'
import { CommonConfigCode } from '@/core/enums/common-config'
import { readRecord } from '@/core/utils/json'

interface WaterCaveTipsConfig {
  /** HTML. */
  tips: string
  scenicID: (string | number)[]
}

/** What visitors of some spots must know before they pay; nothing for all others. */
export function useWaterCaveTips(detail: () => ScenicProductDetail | undefined) {
  let config: Promise<Partial<WaterCaveTipsConfig>> = Promise.resolve({})
  watch(
    () => detail()?.id,
    (id) => {
      // A failed request becomes an empty config, so the caller gets no tips instead of a
      // rejection.
      if (id) config = queryCommonConfig(CommonConfigCode.scenicWateCaveTips).then(readRecord<WaterCaveTipsConfig>, () => ({}))
    },
    { immediate: true },
  )

  return async (): Promise<string | undefined> => {
    const { tips, scenicID } = await config
    // Both sides are compared as text: 12 in the list matches '12' on the product.
    const isConcerned = Array.isArray(scenicID) && scenicID.map(String).includes(String(detail()?.belongScenicId))
    return isConcerned ? tips : undefined
  }
}
