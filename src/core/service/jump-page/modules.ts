import { toastComingSoon } from '@/platform/feedback'
import { BusinessType } from '@/core/enums/business-type'
import { JumpLinkType } from '@/core/enums/decoration'
import { readRecord } from '@/core/utils/json'
import { openOtherMiniProgram, type MiniProgram } from './app'
import { moduleMiniProgramPaths, modulePages, type ModuleJump } from './module-pages'
import { followTap } from './follow-tap'
import { openMiniProgramPage } from './mini-program-pages'

/** Business types come as numbers or as their text; only "2,3" is a text by nature. */
const codeOf = (type: string | number) => (type === BusinessType.HotelAndHomestay ? type : Number(type))

/** Opens the start of a module, a partner's site or a mini-program. */
export async function jumpToModule(businessType: string | number, jump?: ModuleJump): Promise<void> {
  if (jump?.linkType === JumpLinkType.wxMiniProgram) return openOtherMiniProgram(readRecord<MiniProgram>(jump.jumpContent))
  const code = codeOf(businessType)
  if (code === BusinessType.Activity) return toastComingSoon()
  const path = moduleMiniProgramPaths[code]
  if (path) return openMiniProgramPage(path)

  const target = modulePages[code]
  // Asked once the tap is watched: a target that sends a guest to sign in has led on.
  return followTap(typeof target === 'function' ? Promise.resolve(jump).then(target) : target)
}
