import { isApp } from '@/platform/device/phone'
import { queryCommonConfig } from '@/core/apis/common-config'
import { deviceHeaders } from '@/core/apis/device-headers'
import { buildEnv } from '@/core/config'
import { CommonConfigCode } from '@/core/enums/common-config'
import { DeviceBrand } from '@/core/enums/platform'
import { provinceTime } from '@/core/utils/date'

interface ActivityGate {
  version?: string
  showActivityBeginTime?: string
}

/** Entries of activities stay hidden in the version that an app store is still looking at. */
export async function canShowActivities(configCode: string = CommonConfigCode.showActivityBeginTime): Promise<boolean> {
  const config = await queryCommonConfig(configCode)
  if (!config) return false
  try {
    const { version, showActivityBeginTime = '' }: ActivityGate = JSON.parse(config)
    if (version !== __APP_VERSION__ || buildEnv.env !== 'prod') return true
    return Date.now() > provinceTime(showActivityBeginTime)
  } catch {
    return true
  }
}

/** One maker's app store looks at each version itself; on all other phones the entries always show. */
export const canShowActivitiesHere = async (): Promise<boolean> =>
  !isApp() ||
  deviceHeaders().brand.toLowerCase() !== DeviceBrand.xiaomi ||
  canShowActivities(CommonConfigCode.showActivityBeginTimeForAppXiaoMi)
