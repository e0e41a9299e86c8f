import { pageUrl, type PageAddress } from '@/platform/pages'
import type { DriverQRCodeInfo } from '@/core/apis/driver'
import { DriverQRCodeStatus } from '@/core/enums/driver'

/** The page that the code of a taxi leads to; it depends on the user who has scanned it. */
export function pageOfCode(sceneKey: string, { qrCodeInfo = {}, allowReview, alreadySettled, selfCode }: DriverQRCodeInfo = {}): PageAddress {
  const statistics = '/sub/taxi/pages/comment/index'
  if (qrCodeInfo.status !== DriverQRCodeStatus.normal) {
    return alreadySettled && selfCode ? statistics : pageUrl('/sub/taxi/pages/interceptor/index', { type: 2 })
  }
  if (qrCodeInfo.sceneParam) return allowReview ? pageUrl('/sub/taxi/pages/client/index', { sceneKey }) : statistics
  return alreadySettled ? '/sub/taxi/pages/interceptor/index' : pageUrl('/sub/taxi/pages/add/index', { sceneKey })
}
