import { openPage } from '@/platform/pages'
import { queryQrSceneParams } from '@/core/apis/common-config'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { watchStay } from '@/core/utils/current-page'

const distributionScene = 30001

/** Takes in the scene of an invitation or a sales agent; answers whether there was one. */
export async function applyInviteScene(scene?: string): Promise<boolean> {
  if (!scene) return false
  const stays = watchStay()
  const params = await queryQrSceneParams(scene).catch(() => undefined)
  if (!params) return false
  const store = useQRcodeStore()
  if (params.biz === distributionScene) {
    store.setDistributionKey(scene)
    return true
  }
  store.setInviteCode(params.inviteCode ?? '')
  if (stays()) openPage('/pages/index/index')
  return true
}
