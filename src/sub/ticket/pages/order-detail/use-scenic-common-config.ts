/*
 * Asks for one configuration text when it is set up and returns at once a ref that the parsed
 * record fills later.
 */
import { shallowRef } from 'vue'
import { queryCommonConfig } from '@/core/apis/common-config'
import { CommonConfigCode } from '@/core/enums/common-config'
import { readRecord } from '@/core/utils/json'

/** The operator's spending money activity. */
interface ScenicCommonConfig {
  /** HTML. */
  xfjWords: string
  pzlAppID: string
  pzlOriginalID: string
  pzlPath: string
}

export function useScenicCommonConfig() {
  // Empty until the answer comes, and still empty if the request fails, so readers must cope with
  // missing fields.
  const scenicCommonConfig = shallowRef<Partial<ScenicCommonConfig>>({})
  queryCommonConfig(CommonConfigCode.scenicCommonConfig).then(
    (text) => (scenicCommonConfig.value = readRecord<ScenicCommonConfig>(text)),
    () => undefined,
  )
  return scenicCommonConfig
}
