import { nativePhone } from '@/platform/device/phone'
import { appConstants } from '@/core/config/app-constants'
import { launchWeChatMiniProgram } from './app'
import { followTap } from './follow-tap'

/** For pages that the phone app leaves to its WeChat mini-program; a browser has them itself. */
export function openMiniProgramPage(path: string): Promise<void> {
  const phone = nativePhone()
  return phone && !phone.opensAllPages ? launchWeChatMiniProgram({ wxOriginalId: appConstants.wx.originalId, path }) : followTap(path)
}
